/*
 * Lets the player choose up to fifteen spare heroes, or take all common ones at once, and asks the
 * server to turn them into bond points. The choice lives in the shared uiData, and each change to
 * it is announced by ShengJiSelectHero, which brings SelectHero to redraw the seats and the
 * expected gain. Extract asks its questions and ends in ConfirmOk, which sends the request;
 * RESPONSE_HERO_REMOVE then leads to LianHuaSucccess, which empties the choice and redraws. The
 * one-key way sends its own requests and leaves the choice alone.
 */
#include "client/collection/bonds/HeroTiQuJiBanPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/hero/Wardrobe.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/model/UIDataModel.h"
#include "client/net/EquipPackets.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

#include <cmath>

namespace {
constexpr int MostChosen = 15, MostInRequest = 100;
constexpr int Columns = 5, LeastRows = 5;
constexpr int OneKeyStage = 1300;

// Returns a reference, so assigning to Chosen() replaces the list in uiData itself.
RefList<HeroVo>& Chosen() { return Data().uiData->shengjiSelectHeros; }

// The points of all chosen heroes, raised by the talent percentage and rounded down once at the
// end: 125 points at 10 percent make 137.5, so 137. A hero without a template adds nothing.
int Gain() {
    int points = 0;
    for (const Ref<HeroVo>& hero : *Chosen())
        if (Ref<StaticHeroVo> row = hero->GetTemplate()) points += row->jibanzhi;
    float factor = 1 + static_cast<float>(Data().tianfuModel->tiqujiban_percent) / 100;
    return Number::ToInt(std::floor(factor * static_cast<float>(points)));
}
}

void HeroTiQuJiBanPanel::SuperAwake() {
    ::OnClick(Bind(this, &HeroTiQuJiBanPanel::OnClick), btnShengJi, btnFangRu, btnYiJian);
    listening.Add(Opcodes::RESPONSE_HERO_REMOVE, Bind(this, &HeroTiQuJiBanPanel::LianHuaSucccess));
    listening.Add(GameEventTypeDefine::ShengJiSelectHero, Bind(this, &HeroTiQuJiBanPanel::SelectHero));
    listening.Add({Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_ROLE_INFO},
                  Bind(this, &HeroTiQuJiBanPanel::ShowView));
    // The list is shared through uiData, so a choice left there earlier must not show up here.
    Chosen() = NewList();
    Data().uiData->shengjiSelectMaxNum = MostChosen;
    AITool::SetImgGrey(btnYiJian, !StageRules::Passed(OneKeyStage));
    // While nowHero is null no hero is held back from the list; Create draws again once it is
    // known.
    ShowView({});
}

void HeroTiQuJiBanPanel::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    ShowView({});
}

void HeroTiQuJiBanPanel::ShowView(Value) {
    if (Data().heroModel->cells->IsEmpty()) return;  // after a relink they come behind the role
    ShengJiSelectHero::ChooseAgain(cells);
    txtJiBan->SetText(std::to_string(Data().roleVo->jiban));
    SelectHero({});
    ListTool::Refill(myscroller, [&] {
        GridRows::Add(myscroller, "UI/HeroPanel/shengjiPanel/ShengJiPackageHeroBar", SortedSpare(), Columns, LeastRows);
    });
}

void HeroTiQuJiBanPanel::SelectHero(Value) {
    for (int i = 0; i < cells->Count(); ++i) {
        // Every seat is emptied first, so seats beyond the end of the choice do not keep an old
        // hero. showEft is true only during the redraw that LianHuaSucccess starts.
        cells->At(i)->Create(nullptr, showEft);
        if (i < Chosen()->Count()) cells->At(i)->Create(Chosen()->At(i), false);
    }
    txtAdd->SetText("+" + std::to_string(Gain()));
    txtAdd->GetNode()->Active(!Chosen()->IsEmpty());
    Vector3 place = txtJiBan->GetNode()->Position();
    // The gain follows the total, so its place depends on the width of the text that ShowView sets
    // beforehand.
    place.x += static_cast<float>(txtJiBan->Width());
    txtAdd->GetNode()->Position(place);
}

RefList<HeroVo> HeroTiQuJiBanPanel::Spare() {
    RefList<HeroVo> spare = Data().heroModel->GetFreeHeroes(HeroUse::GiveUp);
    // Looked up by index, so that the model's own object is removed rather than the one handed
    // over at opening.
    if (nowHero) spare->Remove(Data().heroModel->GetHero(nowHero->index));
    return spare;
}

RefList<HeroVo> HeroTiQuJiBanPanel::SortedSpare() {
    RefList<HeroVo> spare = Spare();
    spare->Sort([this](const Ref<HeroVo>& a, const Ref<HeroVo>& b) { return SortHero2(a, b); });
    return spare;
}

int HeroTiQuJiBanPanel::SortHero(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::MostStarsFirst(a, b); }

int HeroTiQuJiBanPanel::SortHero2(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::LeastGrownFirst(a, b); }

void HeroTiQuJiBanPanel::OnClick(Ref<Node> clicked) {
    if (clicked == btnShengJi) Extract();
    else if (clicked == btnFangRu) FillChoice();
    else if (clicked == btnYiJian) AskOneKey();
}

void HeroTiQuJiBanPanel::Extract() {
    if (Chosen()->IsEmpty()) return;
    // Finds one dressed hero at a time. Agreeing only takes that hero's equipment off; the
    // extraction needs another tap, and a second dressed hero brings the question again.
    if (Ref<HeroVo> dressed = Chosen()->Find([](const Ref<HeroVo>& hero) { return !hero->equips->IsEmpty(); })) {
        Ref<StaticHeroVo> row = dressed->GetTemplate();
        return Confirm(Tr("diqipi0143", row ? row->heroName : ""), Bind(this, &HeroTiQuJiBanPanel::DropAllEquip),
                       dressed);
    }
    // A single chosen hero above ColorA is enough to ask for a confirmation.
    ifRareS = Any(Chosen(), [](const Ref<HeroVo>& hero) { return HeroLook::ColorOf(hero) > HeroDefine::ColorA; });
    if (ifRareS) Confirm(Tr("diqipi0144"), Bind(this, &HeroTiQuJiBanPanel::ConfirmOk));
    else ConfirmOk({});
}

void HeroTiQuJiBanPanel::ConfirmOk(Value) {
    // The choice may have changed while the question was open, so it is checked again. TryOpen
    // comes last, so that an empty choice does not open a request; LianHuaSucccess closes it.
    if (Chosen()->IsEmpty() || !extracting.TryOpen()) return;
    Ref<List<int>> indexes = NewList();
    for (const Ref<HeroVo>& hero : *Chosen()) indexes->Add(hero->index);
    AudioManager::instance->PlayYinXiao("14_ExtractJiBan");
    Send<HeroTiQuJiBanPacket>(indexes);
}

void HeroTiQuJiBanPanel::DropAllEquip(Value hero) { Wardrobe::TakeAllOff(hero.As<HeroVo>()); }

void HeroTiQuJiBanPanel::FillChoice() {
    Chosen() = NewList();
    // Takes the first fifteen in the order of SortedSpare, leaving out those above ColorSS. With
    // 40 suitable heroes 25 stay behind, and anything chosen by hand before is dropped.
    for (const Ref<HeroVo>& hero : *SortedSpare())
        if (Chosen()->Count() < MostChosen && HeroLook::ColorOf(hero) <= HeroDefine::ColorSS) Chosen()->Add(hero);
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectHero, Value());
}

void HeroTiQuJiBanPanel::AskOneKey() {
    // The grey of the button is set once in SuperAwake, so the stage is checked again at the tap.
    if (!StageRules::Passed(OneKeyStage)) Tip(StageRules::LockedText(OneKeyStage));
    else Confirm(Tr("fenhang0322"), Bind(this, &HeroTiQuJiBanPanel::ExtractAllCommon));
}

void HeroTiQuJiBanPanel::ExtractAllCommon(Value) {
    Ref<List<int>> indexes = NewList();
    for (const Ref<HeroVo>& hero : *Spare()) {
        if (HeroLook::ColorOf(hero) > HeroDefine::ColorA) continue;
        // The equipment comes off before the hero's index joins a request, so this packet is sent
        // ahead of the one that gives the hero away.
        if (!hero->equips->IsEmpty()) Send<HeroYiJianEquipPacket>(hero->index, HeroYiJianEquipPacket::DOWN_EQUIP);
        // A full list is sent before the next hero is added, and exchange leaves a new one in its
        // place. 250 heroes go out as 100, 100 and, after the loop, 50.
        if (indexes->Count() == MostInRequest) Send<HeroTiQuJiBanPacket>(std::exchange(indexes, New<List<int>>()));
        indexes->Add(hero->index);
    }
    if (!indexes->IsEmpty()) Send<HeroTiQuJiBanPacket>(indexes);
}

void HeroTiQuJiBanPanel::LianHuaSucccess(Value) {
    extracting.Close();
    // The choice is emptied before the redraw, so that the seats and the gain do not show heroes
    // already given away.
    Chosen() = NewList();
    showEft = true;
    ShowView({});
    // Reset at once, or every later change of the choice would pass the effect flag to the seats
    // again.
    showEft = false;
}
