/*
 * Leads a challenge from arranging the teams to its score. Before the start, events edit the
 * working teams: IconClick remembers a slot, BuZhenShangZhen puts a hero there and BuZhenMove
 * handles a dragged one. StartChallenge locks this and sends the teams and the request; BattleData
 * keeps the answer in `fight`. PlayOn and AddBattlePlayIndex then take turns: one plays battle
 * `battleIndex`, the other clears it away when its result closes and steps on, until no battle is
 * left and the score opens.
 */
#include "client/planewar/challenge/WeiMianZhanTiaoZhanPanel.h"

#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/WeiMianZhanTiaoZhanCell.h"
#include "client/battle/BattlePanel.h"
#include "client/battle/replay/BattleRound.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/challenge/WeiMianZhanProcessResultPanel.h"
#include "client/planewar/challenge/WeiMianZhanResultPanel.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanZhengRongChangePanel.h"
#include "client/planewar/teams/Lineup.h"
#include "client/planewar/teams/WorkingTeams.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"

namespace {
using Panel = WeiMianZhanTiaoZhanPanel;
using Slot = WeiMianZhanTiaoZhanCellIcon;

constexpr const char* PairingTitles[WarTeams::Count] = {"dishiwupi0136", "dishiwupi0137", "dishiwupi0138"};
constexpr int FigureDepths[] = {11, 13, 15, 12, 14, 16};  // by slot: who stands lower is drawn in front
constexpr int SpeedStage = 10;

// Battles are numbered from 1. Null, for a number outside 1 to 3 or a battle that the fight lacks,
// is what ends the replay in PlayOn.
Ref<BattleModel> BattleOf(const Ref<WeiMianZhanBattleVo>& fight, int number) {
    return number == 1 ? fight->battle1 : number == 2 ? fight->battle2 : number == 3 ? fight->battle3 : nullptr;
}
}

/// The teams are sent at the end even of a panel that never started, so they must not be another screen's draft.
void WeiMianZhanTiaoZhanPanel::SuperAwake() { WorkingTeams::Load(); }

void WeiMianZhanTiaoZhanPanel::Create(Ref<WeiMianZhanRoleVo> vo) {
    weiMianZhanRoleVo = vo;
    // Scores are looked up by this place, here before the challenge and in the result panel after
    // it.
    index = PlaneWar::Own()->roles->IndexOf(vo);
}

void WeiMianZhanTiaoZhanPanel::OnStart() {
    OnClick(Bind(this, &Panel::BtnClick), btnBefore, btnNext, btnStart, btnSkip, btnSkipAll, txtBattleSpeed,
            btnTiaoZhen);
    // The order panel listens to the same events while this panel stays open, so both move
    // handlers here stand aside while `changePanelIsOpen` is set.
    listening.Add(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &Panel::BuZhenShangZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &Panel::BuZhenMove));
    listening.Add(GameEventTypeDefine::WeiMianZhanBuZhenCellIcon, Bind(this, &Panel::IconClick));
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_DATA, Bind(this, &Panel::UpdateBuZhen));
    listening.Add(GameEventTypeDefine::ShowBattleRound, Bind(this, &Panel::ShowRound));
    listening.Add(Opcodes::RESPONSE_WEIMIANZHAN_BATTLE, Bind(this, &Panel::BattleData));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &Panel::AddBattlePlayIndex));
    listening.Add(GameEventTypeDefine::ChangePanelClose, Bind(this, &Panel::OnCloseChangePanel));
    OfferSkipping(false);
    labInfo->Active(false);
    UpdateBuZhen({});
    maxSpeed = StageRules::MaxScreenSpeed();
    // A reborn player gets the speed button at any stage, others from stage 10.
    txtBattleSpeed->GetNode()->Active(StageRules::Reborn() || StageRules::Stage() >= SpeedStage);
    txtBattleSpeed->SetText(std::to_string(Data().uiData->nowBattleSpeed));
}

void WeiMianZhanTiaoZhanPanel::Remove() {
    // The listeners go first, so that the PnClose posted next does not come back to this panel's
    // own AddBattlePlayIndex.
    listening.RemoveAll();
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
    // Leaving sends the teams too, so moves made without starting a challenge are not lost.
    SendHeroData();
}

void WeiMianZhanTiaoZhanPanel::BtnClick(Ref<Node> clicked) {
    // The order of the branches matters: skipping and speed are tested before `isInChallenge` and
    // so work during the replay, while the buttons below that test do nothing until the challenge
    // is unlocked.
    if (clicked == btnSkip && battlePanel) battlePanel->TiaoGuo();
    else if (clicked == btnSkipAll && battlePanel) SkipAll();
    else if (clicked == txtBattleSpeed->GetNode()) NextSpeed();
    else if (isInChallenge) return;
    else if (clicked == btnNext) Browse(1);
    else if (clicked == btnBefore) Browse(-1);
    else if (clicked == btnStart) StartChallenge();
    else if (clicked == btnTiaoZhen) OpenOrder();
}

// ---- the pairings

void WeiMianZhanTiaoZhanPanel::UpdateBuZhen(Value) {
    WorkingTeams::Load();
    ShowView({});
}

void WeiMianZhanTiaoZhanPanel::ShowPairing(int team, RefList<WeiMianZhanTiaoZhanCellIcon> own,
                                           RefList<WeiMianZhanTiaoZhanCellIcon> enemy,
                                           Ref<WeiMianZhanRoleVo> opponent) {
    Ref<UIDataModel::Formation> heroes = WarTeams::PlaneWar()->Team(team);
    // A slot that the team lacks belongs to no team, and so takes no hero.
    for (int slot = 0; slot < own->Count(); ++slot)
        own->At(slot)->Create(heroes->Has(slot) ? team : -1, slot, heroes->Get(slot));
    // A missing opponent is replaced by a fresh role, so Lineup::Of has one to read.
    Ref<Lineup> opposing = Lineup::Of(opponent ? opponent : New<WeiMianZhanRoleVo>());
    for (int slot = 0; slot < enemy->Count(); ++slot) {
        Ref<HeroVo> hero = opposing->Hero(team, slot);
        // Enemy slots get a real team number just as the player's do, so this index on the hero is
        // what marks him as the opponent's. It has to be set before the slot takes him.
        if (hero) hero->index = Slot::OpponentIndex;
        enemy->At(slot)->Create(team, slot, hero);
    }
}

void WeiMianZhanTiaoZhanPanel::ShowView(Value) {
    if (zhenRongIndex < 1 || zhenRongIndex > WarTeams::Count) return;
    // The title is set ahead of the return below, so it still follows the battles during the
    // replay.
    txtTitle->SetText(Tr(PairingTitles[zhenRongIndex - 1]));
    // Once the replay has begun, nobody sees the pairing again.
    if (!herosGroup->Active()) return;
    ShowPairing(zhenRongIndex, herosFirstLst, herosEnemyLst, weiMianZhanRoleVo);
    auto showFigures = [this](const RefList<Slot>& slots, const RefList<Node>& places) {
        // An empty slot is passed on with id 0 rather than left out, because the figure of the
        // pairing shown before may still stand in its place.
        for (const Ref<Slot>& slot : *slots)
            ShowZhenShangHero(slot->index, slot->nowHero ? slot->nowHero->templateId : 0, places);
    };
    showFigures(herosFirstLst, group1);
    showFigures(herosEnemyLst, group2);
}

void WeiMianZhanTiaoZhanPanel::ShowZhenShangHero(int i, int heroId, RefList<Node> group) {
    if (i >= 0 && i < std::ssize(FigureDepths)) Lineup::ShowFigure(group->At(i), heroId, FigureDepths[i]);
}

// Stops at either end instead of wrapping. After the third battle AddBattlePlayIndex asks for
// pairing 4, and the title simply stays.
void WeiMianZhanTiaoZhanPanel::Browse(int step) {
    int pairing = zhenRongIndex + step;
    if (pairing < 1 || pairing > WarTeams::Count) return;
    zhenRongIndex = pairing;
    ShowView({});
}

// ---- moving heroes

void WeiMianZhanTiaoZhanPanel::IconClick(Value icon) {
    if (auto slot = icon.As<Slot>()) currentCellIcon = slot;
}

void WeiMianZhanTiaoZhanPanel::BuZhenMove(Value icon) {
    if (changePanelIsOpen) return;
    if (WarTeams::PlaneWar()->Drop(icon.As<Slot>(), WarTeams::AllSlots(herosFirstLst))) ShowView({});
}

void WeiMianZhanTiaoZhanPanel::BuZhenShangZhen(Value hero) {
    // A hero can only be placed after a slot was tapped, since the event carries the hero alone.
    if (changePanelIsOpen || !currentCellIcon || !hero.As<HeroVo>()) return;
    currentHeroVo = hero.As<HeroVo>();
    // The same six slots serve all three pairings, so the team is the one on the screen and not
    // something the slot was tapped with.
    WorkingTeams::Replace(zhenRongIndex, currentCellIcon, currentHeroVo);
    ShowView({});
    Panels().Destroy(PANEL_ID::WeiMianZhanTiaoZhanHeroSelectPanel);
}

void WeiMianZhanTiaoZhanPanel::OpenOrder() {
    auto order = Panels().Open<WeiMianZhanTiaoZhanZhengRongChangePanel>();
    if (!order) return;
    // Set only when the panel did open. Otherwise no closing would follow to clear the flag, and
    // moves here would stay ignored.
    changePanelIsOpen = true;
    order->Create(weiMianZhanRoleVo);
}

/// Another feature posts the same event, and the scene may be ending.
void WeiMianZhanTiaoZhanPanel::OnCloseChangePanel(Value) {
    // While the order panel is still found, the event did not come from its closing, and moves
    // here must stay off.
    if (!PlaneWar::StillOpen(this) || Panels().GetPanelById(PANEL_ID::WeiMianZhanTiaoZhanZhengRongChangePanel)) return;
    changePanelIsOpen = false;
    ShowView({});
}

void WeiMianZhanTiaoZhanPanel::SendHeroData() { WorkingTeams::SendOrder(); }

// ---- the challenge

void WeiMianZhanTiaoZhanPanel::StartChallenge() {
    if (!weiMianZhanRoleVo) return;
    Lock(true);
    // Back to the first pairing, so that the title keeps step with the battles: Browse moves it on
    // after each.
    zhenRongIndex = 1;
    // The teams go out before the request, so that the challenge is fought with what the player
    // sees.
    SendHeroData();
    // Read before the request is sent, because the result panel compares the new best with this
    // old one.
    scoreHighestToday = PlaneWar::ScoreAgainst(index);
    Send<WeiMianZhanChallengePacket>(WeiMianZhanChallengePacket::CHALLENGE, 0, weiMianZhanRoleVo->roleId);
    challenging.Open(Bind(this, &Panel::StopWaiting));
}

void WeiMianZhanTiaoZhanPanel::Lock(bool locked) {
    isInChallenge = locked;
    BoxColliderEnable();
    btnStart->Active(!locked);
    btnTiaoZhen->Active(!locked);
    labInfo->Active(locked);
}

void WeiMianZhanTiaoZhanPanel::BoxColliderEnable() {
    for (const RefList<Slot>& slots : {herosFirstLst, herosEnemyLst})
        for (const Ref<Slot>& slot : *slots) WidgetTool::SetTappable(slot->GetNode(), !isInChallenge);
}

/// A refused challenge brings a result and no battles, one that was lost with the link nothing: both may be started
/// again.
void WeiMianZhanTiaoZhanPanel::StopWaiting(Value) {
    // Once `fight` is set the replay is under way, and the end of the wait must not unlock the
    // slots below it.
    if (fight || !isInChallenge) return;
    Lock(false);
    ShowView({});
}

void WeiMianZhanTiaoZhanPanel::BattleData(Value) {
    // Only the first answer counts; another one would exchange the fight in the middle of its
    // replay.
    if (fight || !PlaneWar::StillOpen(this)) return;
    fight = PlaneWar::Model()->weiMianBattle;
    challenging.Close();
    // Locks again although StartChallenge did, since StopWaiting may have unlocked everything
    // before a late answer came.
    Lock(true);
    herosGroup->Active(false);
    btnCloseBg->Active(false);
    PlayOn();
}

void WeiMianZhanTiaoZhanPanel::PlayOn() {
    // Battles 1 to 3 are played in turn. After the third `battleIndex` is 4, BattleOf gives null
    // and the score follows.
    if (Ref<BattleModel> battle = BattleOf(fight, battleIndex)) {
        battlePanel = Make<BattlePanel>(battleContainer);
        battlePanel->zhenYingZhanRound = battleIndex;
        battlePanel->SetRanderQ(battleContainer);
        return battlePanel->SetBattleModel(battle);
    }
    battleIndex = 1;
    labInfo->Active(false);
    // The score is read from the model, which a relink during the replay has emptied.
    PlaneWar::Model()->weiMianBattle = fight;
    if (auto score = Panels().Open<WeiMianZhanResultPanel>()) score->Create(scoreHighestToday, index, 0);
}

void WeiMianZhanTiaoZhanPanel::ShowRound(Value round) {
    const int number = BattleRound::Of(round, BattleTypeDefine::WeiMianZhan);
    if (number == 0) return;
    BattleRound::ShowBanner(groupRound, number);
    labInfo->Active(number == 1);
    // Skipping is offered from round 2 on. AddBattlePlayIndex withdraws it between battles, so the
    // first round of the next one hides it again.
    OfferSkipping(number > 1);
}

void WeiMianZhanTiaoZhanPanel::OfferSkipping(bool offered) {
    btnSkip->Active(offered);
    btnSkipAll->Active(offered);
}

void WeiMianZhanTiaoZhanPanel::AddBattlePlayIndex(Value closed) {
    // Other panels post PnClose as well, this one among them. Only the closed result of a battle
    // counts, and only while a battle is on the stage; otherwise one closing too many would pass
    // over a battle.
    if (!closed.Is<WeiMianZhanProcessResultPanel>() || !battlePanel || !PlaneWar::StillOpen(this)) return;
    Browse(1);
    battlePanel->Clear();
    // The field is emptied before the node is destroyed, so a click or a repeated event meanwhile
    // finds no battle instead of a dying one.
    std::exchange(battlePanel, nullptr)->GetNode()->Destroy();
    OfferSkipping(false);
    ++battleIndex;
    PlayOn();
}

/// The skip opens the battle's result, whose closing then finds no battle left.
void WeiMianZhanTiaoZhanPanel::SkipAll() {
    battlePanel->TiaoGuo();
    // Must be set before the result closes: AddBattlePlayIndex then raises the last number, 3, to
    // 4, and PlayOn goes straight to the score.
    battleIndex = WarTeams::Count;
    Panels().Destroy(PANEL_ID::WeiMianZhanProcessResultPanel);
}

void WeiMianZhanTiaoZhanPanel::NextSpeed() {
    Data().uiData->StepBattleSpeed(maxSpeed);
    // The speed is kept in the shared UI data, not in this panel, so the label is read from there
    // after the step.
    txtBattleSpeed->SetText(std::to_string(Data().uiData->nowBattleSpeed));
}
