#include "client/hero/growth/HeroGrowthPage.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/Wardrobe.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

RefList<HeroVo> HeroGrowthPage::Chosen() { return Data().uiData->shengjiSelectHeros; }

Ref<List<int>> HeroGrowthPage::ChosenIndexes() {
    Ref<List<int>> indexes = NewList();
    for (const Ref<HeroVo>& hero : *Chosen()) indexes->Add(hero->index);
    return indexes;
}

void HeroGrowthPage::ClearChosen() { Data().uiData->shengjiSelectHeros = New<List<Ref<HeroVo>>>(); }

void HeroGrowthPage::BeginChoosing(int most) {
    ClearChosen();
    Data().uiData->shengjiSelectMaxNum = most;
}

void HeroGrowthPage::FillSlots(RefList<ShengJiSelectHero> slots) {
    for (int i = 0; i < slots->Count(); ++i)
        slots->At(i)->Create(i < Chosen()->Count() ? Chosen()->At(i) : nullptr, false);
}

bool HeroGrowthPage::AskToUndress() {
    Ref<HeroVo> dressed = Chosen()->Find([](const Ref<HeroVo>& hero) { return !hero->equips->IsEmpty(); });
    if (!dressed) return false;
    Ref<StaticHeroVo> row = dressed->GetTemplate();
    Confirm(Tr("diqipi0143", row ? row->heroName : ""), Bind(this, &HeroGrowthPage::OnUndress), dressed);
    return true;
}

void HeroGrowthPage::OnUndress(Value hero) { DropAllEquip(hero.As<HeroVo>()); }

void HeroGrowthPage::DropAllEquip(Ref<HeroVo> hero) { Wardrobe::TakeAllOff(hero); }

void HeroGrowthPage::OnResult(Value) { request.Close(); }

void HeroGrowthPage::ShowGrowth(int kind, std::string sound) {
    AudioManager::instance->PlayYinXiao(sound);
    if (cb) cb(kind);
}
