/*
 * Lets the player arrange three teams and sign up with them, or rearrange them for the final.
 * UpdateBuZhen loads the shared working teams and adapts them to his state, and ShowView draws
 * them. A click on a slot remembers it, a chosen hero is put there, and a drag goes through Drop;
 * these edits change the working teams and redraw without loading again. Sending takes two steps,
 * a check in AskToSend and the packet in ConfirmBaoMing. Create only stores isFinal and redraws
 * nothing, so it has to come before OnStart for the first drawing to use it.
 */
#include "client/planewar/teams/WeiMianZhanBuZhenPanel.h"

#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/WeiMianZhanBuZhenCell.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/teams/WeiMianZhanHeroSelectPanel.h"
#include "client/planewar/teams/WorkingTeams.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
/// The player's own hero who can stand for one of an earlier war: the last of the roster who is as good.
Ref<HeroVo> OwnedLike(const Ref<HeroVo>& registered) {
    // Each match overwrites the one before, so the last wins even if an earlier hero is stronger.
    // Grade and star must both reach the registered ones: for grade 4 and star 3, a hero with
    // grade 5 and star 2 does not count. Null means no match.
    Ref<HeroVo> found;
    for (const Ref<HeroVo>& hero : *Data().heroModel->cells)
        if (hero->templateId == registered->templateId && hero->pinjie >= registered->pinjie &&
            hero->star >= registered->star && WeiMianZhanHeroSelectPanel::MayFight(hero))
            found = hero;
    return found;
}
}

bool WeiMianZhanBuZhenPanel::ifModify = false;

void WeiMianZhanBuZhenPanel::Create(int value) { isFinal = value == 1; }

void WeiMianZhanBuZhenPanel::OnStart() {
    // The flag is static and outlives the panel, so each opening starts without the changes mode
    // of the last.
    ifModify = false;
    OnClick(Bind(this, &WeiMianZhanBuZhenPanel::BtnClick), BtnBaoMing, btnChongXinBuZhen);
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &WeiMianZhanBuZhenPanel::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &WeiMianZhanBuZhenPanel::BuZhenMove));
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_DATA, Bind(this, &WeiMianZhanBuZhenPanel::BaoMing));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &WeiMianZhanBuZhenPanel::GoOn));
    listening.Add(GameEventTypeDefine::WeiMianZhanBuZhenCellIcon, Bind(this, &WeiMianZhanBuZhenPanel::IconClick));
    UpdateBuZhen({});
}

void WeiMianZhanBuZhenPanel::BaoMing(Value) {
    // Data that arrives while the client is still loading must not close the panel. Afterwards the
    // response closes it together with the hero selection.
    if (!Data().loadfinished) return;
    Panels().Destroy(PANEL_ID::WeiMianZhanHeroSelectPanel);
    Panels().Destroy(PANEL_ID::WeiMianZhanBuZhenPanel);
}

void WeiMianZhanBuZhenPanel::GoOn(Value) {
    // Works from the slots on screen, then redraws. UpdateBuZhen is not used here, because it
    // would load the teams again.
    WarTeams::PlaneWar()->TakeBack(Slots());
    ShowView({});
}

void WeiMianZhanBuZhenPanel::UpdateBuZhen(Value) {
    WorkingTeams::Load();
    bool signedUp = PlaneWar::Own()->baoming;
    // The final keeps the loaded teams as they are, so the loop does not run for it.
    for (int team = 1; !isFinal && team <= WarTeams::Count; ++team) {
        RefList<HeroVo> heroes = WarTeams::PlaneWar()->Team(team)->value;
        for (int slot = 0; slot < heroes->Count(); ++slot) {
            // A reference into the working team, so the assignments below change the team itself.
            Ref<HeroVo>& hero = heroes->At(slot);
            // Before signing up, each hero of the loaded teams is replaced by one the player owns
            // now, or the slot falls empty. After signing up the teams stay as sent, unless he
            // starts over, which empties all slots.
            if (hero && !signedUp) hero = OwnedLike(hero);
            else if (ifModify) hero = nullptr;
        }
    }
    ShowView({});
}

RefList<WarSlotIcon> WeiMianZhanBuZhenPanel::Slots() {
    return WarTeams::AllSlots(herosFirstLst, herosSecondLst, herosThirdLst);
}

void WeiMianZhanBuZhenPanel::ShowView(Value) {
    bool signedUp = PlaneWar::Own()->baoming;
    sp1SignUp->Active(!signedUp);
    sp2Modify->Active(signedUp);
    int team = 0;
    for (const auto& row : {herosFirstLst, herosSecondLst, herosThirdLst}) {
        Ref<UIDataModel::Formation> heroes = WarTeams::PlaneWar()->Team(++team);
        for (int slot = 0; slot < row->Count(); ++slot) {
            row->At(slot)->GetNode()->Active(heroes->Has(slot));
            if (heroes->Has(slot)) row->At(slot)->Create(team, slot, heroes->Get(slot), isFinal);
        }
    }
    // Someone signed up sees his teams locked, with only the button to start over. Setting
    // ifModify or playing the final brings the send button back.
    bool locked = !isFinal && signedUp && !ifModify;
    btnChongXinBuZhen->Active(locked);
    BtnBaoMing->Active(!locked);
    txtHint->SetText(Tr(isFinal ? "weimian0022" : locked ? "weimian0021" : "weimian0020"));
}

void WeiMianZhanBuZhenPanel::IconClick(Value icon) {
    // Another kind of value leaves the remembered slot unchanged.
    if (auto slot = icon.As<WeiMianZhanBuZhenCellIcon>()) currentCellIcon = slot;
}

void WeiMianZhanBuZhenPanel::BuZhenShangZhen(Value hero) {
    currentHeroVo = hero.As<HeroVo>();
    // A hero can only be placed once a slot was clicked, since the event carries the hero alone.
    if (!currentHeroVo || !currentCellIcon) return;
    WarTeams::PlaneWar()->Put(currentCellIcon, currentHeroVo);
    ShowView({});
    Panels().Destroy(PANEL_ID::WeiMianZhanHeroSelectPanel);
}

void WeiMianZhanBuZhenPanel::BuZhenMove(Value icon) {
    // Redraws only if Drop reports success.
    if (WarTeams::PlaneWar()->Drop(icon.As<WeiMianZhanBuZhenCellIcon>(), Slots())) ShowView({});
}

void WeiMianZhanBuZhenPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == BtnBaoMing) AskToSend();
    else if (clicked == btnChongXinBuZhen) Confirm(Tr("dishiwupi0127"), Bind(this, &WeiMianZhanBuZhenPanel::StartOver));
}

void WeiMianZhanBuZhenPanel::AskToSend() {
    Ref<WarTeams> teams = WarTeams::PlaneWar();
    // Starts from whether the teams are loaded, then requires each to be full: five heroes in a
    // team with six places are refused with a tip.
    isEnough = WorkingTeams::Loaded();
    for (int team = 1; team <= WarTeams::Count; ++team)
        if (teams->HeroCount(team) < teams->Team(team)->Count()) isEnough = false;
    if (!isEnough) return Tip(Tr("dishiwupi0125"));
    Confirm(Tr(PlaneWar::Own()->baoming ? "dishiwupi0126" : "weimian0023"),
            Bind(this, &WeiMianZhanBuZhenPanel::ConfirmBaoMing));
}

void WeiMianZhanBuZhenPanel::StartOver(Value) {
    // Must be set before the update, which reads it to empty the slots.
    ifModify = true;
    UpdateBuZhen({});
}

void WeiMianZhanBuZhenPanel::ConfirmBaoMing(Value) {
    Ref<WarTeams> teams = WarTeams::PlaneWar();
    // The final sends only a new order, and otherwise the sign-up goes out with the indexes of all
    // three teams and the own server. Loading is checked again because the answer to the question
    // comes later than the check in AskToSend.
    if (isFinal) WorkingTeams::SendOrder();
    else if (WorkingTeams::Loaded())
        Send<WeiMianZhanBaoMingPacket>(teams->Indexes(1), teams->Indexes(2), teams->Indexes(3),
                                       PlaneWar::OwnServerId());
}
