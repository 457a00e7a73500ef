/*
 * Keeps the selection of heroes to feed and the slots that show it, for the growth pages built on
 * it. The selection lives in the shared UI data, so the pages and the hero grid see the same list.
 * A derived page opens `request` when it sends a feed, and LianHuaSucccess() closes it once the
 * heroes are reported removed.
 */
#include "client/hero/growth/HeroGrowthPage.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/Wardrobe.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

void HeroGrowthPage::OnCreate() {
    cells = GetNode()->GetBelow<ShengJiSelectHero>();
    BeginChoosing();
}

void HeroGrowthPage::OnStart() {
    listening.Add(Opcodes::RESPONSE_HERO_REMOVE, Bind(this, &HeroGrowthPage::LianHuaSucccess));
    listening.Add(GameEventTypeDefine::ShengJiSelectHero, Bind(this, &HeroGrowthPage::SelectHero));
}

RefList<HeroVo> HeroGrowthPage::Chosen() { return Data().uiData->shengjiSelectHeros; }

Ref<List<int>> HeroGrowthPage::ChosenIndexes() {
    Ref<List<int>> indexes = NewList();
    for (const Ref<HeroVo>& hero : *Chosen()) indexes->Add(hero->index);
    return indexes;
}

void HeroGrowthPage::ClearChosen() { Data().uiData->shengjiSelectHeros = New<List<Ref<HeroVo>>>(); }

void HeroGrowthPage::BeginChoosing() {
    ClearChosen();
    // The limit is the number of slots, so `cells` must be collected before this runs.
    Data().uiData->shengjiSelectMaxNum = cells->Count();
}

void HeroGrowthPage::FillSlots() {
    for (int i = 0; i < cells->Count(); ++i)
        cells->At(i)->Create(i < Chosen()->Count() ? Chosen()->At(i) : nullptr, false);
}

void HeroGrowthPage::SelectHero(Value) {
    // A hidden page hears the event too, but has no need to redraw.
    if (GetNode()->Active()) FillSlots();
}

void HeroGrowthPage::LianHuaSucccess(Value) {
    request.Close();
    ClearChosen();
    SelectHero({});
}

bool HeroGrowthPage::AskToUndress() {
    // One dressed hero is handled per press; with two of them, the player is asked twice before
    // the feed goes out.
    Ref<HeroVo> dressed = Chosen()->Find([](const Ref<HeroVo>& hero) { return !hero->equips->IsEmpty(); });
    if (!dressed) return false;
    Ref<StaticHeroVo> row = dressed->GetTemplate();
    Confirm(Tr("diqipi0143", row ? row->heroName : ""), Bind(this, &HeroGrowthPage::OnUndress), dressed);
    return true;
}

void HeroGrowthPage::OnUndress(Value hero) { DropAllEquip(hero.As<HeroVo>()); }

void HeroGrowthPage::DropAllEquip(Ref<HeroVo> hero) { Wardrobe::TakeAllOff(hero); }

void HeroGrowthPage::ShowGrowth(int kind, std::string sound) {
    AudioManager::instance->PlayYinXiao(sound);
    if (cb) cb(kind);
}
