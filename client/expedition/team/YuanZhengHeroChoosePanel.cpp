/*
 * Lets the player pick the heroes for the expedition and sends them as the team. The pick is a
 * list in the shared `uiData`, which the slots, the offered heroes and this panel all change; the
 * event `ShengJiSelectHero` then makes `ShowChosen` redraw the slots. Nothing reaches the server
 * before `SendTeam`, which also closes the panel.
 */
#include "client/expedition/team/YuanZhengHeroChoosePanel.h"

#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/expedition/team/TeamPickCells.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/HeroOrder.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int Columns = 5, LeastRows = 5;

// Returns the reference held in `uiData`, so an assignment to it replaces the list for everybody
// who reads it there.
RefList<HeroVo>& Chosen() { return Data().uiData->shengjiSelectHeros; }
}

void YuanZhengHeroChoosePanel::OnStart() {
    OnClick(Bind(this, &YuanZhengHeroChoosePanel::BtnClick), btnShengJi, btnXuanZe);
    listening.Add(GameEventTypeDefine::ShengJiSelectHero, Bind(this, &YuanZhengHeroChoosePanel::ShowChosen));
    listening.Add({Opcodes::RESPONSE_YUANZHENG_BUZHEN, Opcodes::RESPONSE_ROLE_HERO_INFO},
                  Bind(this, &YuanZhengHeroChoosePanel::OnTeam));
    Reload();
}

/// A relink empties the pick, which the slots still show.
void YuanZhengHeroChoosePanel::OnTeam(Value) {
    // A pick with heroes in it is the player's work and is left alone.
    if (!Chosen()->IsEmpty()) return;
    // The slots are read before anything redraws them. Each hero is looked up again by index, and
    // one who no longer exists is dropped.
    for (const Ref<ShengJiSelectHeroNew>& slot : *cells)
        if (Ref<HeroVo> hero = slot->heroVo ? Data().heroModel->GetHero(slot->heroVo->index) : nullptr)
            Chosen()->Add(hero);
    // If the slots gave nobody either, the pick starts again from the saved team.
    if (Chosen()->IsEmpty()) Reload();
    else ShowView();
}

void YuanZhengHeroChoosePanel::Reload() {
    Chosen() = NewList();
    // The offered heroes read this limit when they are tapped, so it has to be set before the
    // player can pick.
    Data().uiData->shengjiSelectMaxNum = ExpeditionTeam::Size;
    for (int index : *Data().yuanzhengModel->heroIndexs)
        if (Ref<HeroVo> hero = Data().heroModel->GetHero(index)) Chosen()->Add(hero);
    ShowView();
}

void YuanZhengHeroChoosePanel::Remove() {
    // `Chosen` reads through the data pool, which may already be gone when the panel is taken
    // down.
    if (DataPool::instance) Chosen() = NewList();
}

void YuanZhengHeroChoosePanel::ShowView() {
    ShowChosen({});
    RefList<HeroVo> offered = NewList();
    for (const Ref<HeroVo>& hero : *Data().heroModel->GetFreeHeroes(HeroUse::Fight))
        if (hero->templateId != HeroDefine::Material) offered->Add(hero);
    offered->Sort(HeroOrder::BestFirst);

    ListTool::Refill(scroller, [&] {
        GridRows::Add(scroller, "UI/YuanZhengPanel/YuanZhengHeroChoosePanel/ShengJiPackageHeroBar", offered, Columns,
                      LeastRows);
    });
}

void YuanZhengHeroChoosePanel::ShowChosen(Value) {
    // Slots beyond the end of the pick are emptied, so a removed hero lets the later ones move up.
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(i < Chosen()->Count() ? Chosen()->At(i) : nullptr, 0);
}

void YuanZhengHeroChoosePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnXuanZe) PickStrongest();
    else if (clicked == btnShengJi) SendTeam();
}

int YuanZhengHeroChoosePanel::SortZhanLi(Ref<HeroVo> a, Ref<HeroVo> b) { return HeroOrder::StrongestFirst(a, b); }

// Takes the main role first, whatever his power, then the strongest free heroes until 18 are
// chosen. Of several with one template only the strongest gets in, and the main role is not added
// twice.
void YuanZhengHeroChoosePanel::PickStrongest() {
    Chosen()->Clear();
    if (Ref<HeroVo> main = Data().heroModel->GetMainRole()) Chosen()->Add(main);
    RefList<HeroVo> heroes = Data().heroModel->GetFreeHeroes(HeroUse::Fight);
    heroes->Sort(SortZhanLi);
    for (const Ref<HeroVo>& hero : *heroes) {
        if (Chosen()->Count() >= ExpeditionTeam::Size) break;
        bool hasTwin = Any(Chosen(), [&](auto& other) { return other->templateId == hero->templateId; });
        if (!hasTwin) Chosen()->Add(hero);
    }
    // The list alone redraws nothing; the event brings the slots up to date.
    Events().CallEvent(GameEventTypeDefine::ShengJiSelectHero, {});
}

void YuanZhengHeroChoosePanel::SendTeam() {
    // A team without the main role is refused, and the panel stays open with the pick unchanged.
    if (!Any(Chosen(), [](auto& hero) { return hero->isMainRole; })) return Tip(Tr("dishiwupi0117"));
    Ref<YuanZhengBuZhenPacket> packet = New<YuanZhengBuZhenPacket>();
    packet->operate = YuanZhengBuZhenPacket::OPERATE_HEROS;
    for (const Ref<HeroVo>& hero : *Chosen()) packet->heroIndexs->Add(hero->index);
    GameMain::instance->Send(packet);
    Tip(Tr("dishisanpi0015"));
    // A smaller team is sent all the same. With 17 heroes the player gets this second tip after
    // the first.
    if (Chosen()->Count() != ExpeditionTeam::Size) Tip(Tr("dishisanpi0014"));
    Panels().Destroy(panelId);
}
