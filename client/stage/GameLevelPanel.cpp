/*
 * Turns touches, server messages and game events into steps of the walk along the stage map. A
 * touch on the boss button stops the map, sends the request and keeps it open until ReplayOnMap
 * gets the boss log, or until ResumeWalk gives up and lets the map go on. StartMove clears the
 * replay away at its end, and ShowTitle takes over the stage that was reached. While
 * inBossOrFuBenBattle is set, a series sends no second request and banners may be held back;
 * OnFrame releases them and rolls the income labels.
 */
#include "client/stage/GameLevelPanel.h"

#include "client/battle/BattlePanel.h"
#include "client/battle/BattlePanel2.h"
#include "client/battle/BattleResultPanel.h"
#include "client/battle/replay/BattleRound.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "client/config/StaticTargetRewardPool.h"
#include "client/core/Notch.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/localStorage.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatMaxPanel.h"
#include "client/social/chat/ChatPanel.h"
#include "client/stage/BossBtnState.h"
#include "client/stage/BossSeries.h"
#include "client/stage/LevelUpAnimPanel.h"
#include "client/stage/Rolling.h"
#include "client/stage/StageRules.h"
#include "client/stage/StoryViewer.h"
#include "client/stage/map/GameLevelMap.h"
#include "client/stage/targets/TargetReward.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/Refusal.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
using Event = GameEventTypeDefine;

constexpr int GuidePanelId = static_cast<int>(PANEL_ID::MainPanel);
constexpr int FirstTargetStage = 8;
}

Ref<GameLevelPanel> GameLevelPanel::instance;
Ref<List<std::string>> GameLevelPanel::rewardFuBenDrop = NewList();

void GameLevelPanel::SuperAwake() { instance = this; }

void GameLevelPanel::OnStart() {
    OnClick(Bind(this, &GameLevelPanel::BtnClick), btnAttack, btnQuickBattle, btnTip, btnChatMax);
    GuideManager::Instance()->AddGuideBtns(GuidePanelId, btnAttack->GetNode());
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &GameLevelPanel::BattleData));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &GameLevelPanel::UpdateRoleInfo));
    listening.Add({Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_ZHUANSHEN}, Bind(this, &GameLevelPanel::ShowRebirth));
    listening.Add({Opcodes::RESPONSE_HERO_PIFU, Opcodes::RESPONSE_TIANFU, Opcodes::RESPONSE_LAOQU_REWARD},
                  Bind(this, &GameLevelPanel::OnIncomeBonus));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &GameLevelPanel::OnResult));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &GameLevelPanel::OnLoggedIn));
    listening.Add(Event::GameLevelMap_Start, Bind(this, &GameLevelPanel::StartMove));
    listening.Add(Event::LianXuTiaoZhan, Bind(this, &GameLevelPanel::AwaitBossFight));
    listening.Add(Event::ResetGameLevelMap, Bind(this, &GameLevelPanel::ResetMap));
    listening.Add(Event::ShowNextLevelTitle, Bind(this, &GameLevelPanel::OnNextLevel));
    listening.Add(Event::ShowBattleRound, Bind(this, &GameLevelPanel::ShowRound));
    listening.Add(Event::ShowLevelUp, Bind(this, &GameLevelPanel::ShowLevelUp));
    listening.Add(Event::ChangeLianXuState, Bind(this, &GameLevelPanel::ChangeLianXuState));
    listening.Add(Event::OnNotichChange, Bind(this, &GameLevelPanel::OnNotichChange));
    listening.Add({Event::MainDownTipActive, Event::GuideEvent}, Bind(this, &GameLevelPanel::OnMainDownTipActive));
    listening.Add(Event::PnClose, Bind(this, &GameLevelPanel::PnClose));

    nowGameLevelVo = StageRules::BossRow(StageRules::Stage());
    rewardFuBenDrop = NewList();
    // Eight entries, from 6|10000010|1 to 6|10000017|1. The list is made anew above, so a second
    // start does not double them.
    for (int piece = 10000010; piece <= 10000017; ++piece) rewardFuBenDrop->Add("6|" + Number::ToText(piece) + "|1");
    ShowView(true);
    ShowTitle({});
    map->StartMap(renderQ + 50);
    ShowGuideTip();
    if (StageRules::Known()) UpdateRoleInfo({});
}

void GameLevelPanel::Remove() {
    // The count and the flag below live in the shared data and would outlast the panel, so they
    // are reset by hand.
    BossSeries::End();
    Data().inBossBattle = false;
    map->DestroyActive();
    GuideManager::Instance()->RemoveGuideBtns(GuidePanelId, btnAttack->GetNode());
}

void GameLevelPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnChatMax) {
        OpenChat();
    } else if (clicked == btnTip) {
        Tip(Tr("battle0008"));
    } else if (clicked == btnQuickBattle) {
        if (!StageRules::QuickBattlesOpen()) Tip(StageRules::LockedText(StageRules::QuickBattleStage));
        else Panels().Create(PANEL_ID::QuickBattleConfirmPanel);
    } else if (clicked == btnAttack->GetNode()) {
        if (btnAttack->NowState == BossBtnState::Single) AttackClick();
        else if (btnAttack->NowState == BossBtnState::Series) LianXuTiaoZhan();
        else if (btnAttack->NowState == BossBtnState::Cancel) LianXuTiaoZhanCancel();
    }
}

/// After a relink the map starts anew, and the renewed model has forgotten which features are open.
void GameLevelPanel::OnLoggedIn(Value) {
    bossFight.Close();
    DestroyBattle();
    inBossOrFuBenBattle = false;
    // With a count of 1 the only fight was the one under way, which has just been dropped; the
    // series goes on only from 2 up.
    Data().inBossBattle = BossSeries::Left() > 1;
    nowGameLevelVo = StageRules::BossRow(StageRules::Stage());
    ShowView(true);
    OnNextLevel({});
}

// ---- challenges

bool GameLevelPanel::CheckChallengeLimit() {
    if (Data().fubenModel->attackTime <= StageRules::ChallengeLimit) return true;
    Tip(Tr("diqipi0050"));
    Tip(Tr("diqipi0051"));
    return false;
}

void GameLevelPanel::AttackClick() {
    if (!nowGameLevelVo || !CheckChallengeLimit()) return;
    AudioManager::instance->PlayYinXiao("26_ContinuousBattle");
    // Ends a running series first, so that this fight stands alone.
    BossSeries::End();
    map->StopMove({});
    Attack();
    Events().CallEvent(GameEventTypeDefine::UpDateDangCi, StageRules::BossWave);
    // Offers a series while the single fight is still on; LianXuTiaoZhan then builds on that
    // fight.
    btnAttack->ChangeState(BossBtnState::Series);
}

void GameLevelPanel::LianXuTiaoZhan() {
    if (!StageRules::Passed(StageRules::SeriesStage)) return Tip(Tr("diqipi0049"));
    if (!nowGameLevelVo || !CheckChallengeLimit()) return;
    map->StopMove({});
    // A boss fight that is already asked for or being replayed becomes the first of the series;
    // only without one is a new request sent.
    if (!inBossOrFuBenBattle) Attack();
    btnAttack->ChangeState(BossBtnState::Cancel);
    AudioManager::instance->PlayYinXiao("26_ContinuousBattle");
    // The series is cut to what the limit leaves: with maxAttackTime at 10 and 4 challenges left
    // it counts 4 fights.
    BossSeries::Start(std::min(maxAttackTime, StageRules::ChallengeLimit - Data().fubenModel->attackTime));
    Tip(Tr("dibapi0015", BossSeries::Left()));
    numLianXu->SetText(Number::ToText(BossSeries::Left()));
    map->UpdateEnemy();
}

void GameLevelPanel::LianXuTiaoZhanCancel() {
    Tip(Tr("diqipi0057"));
    BossSeries::Cancel();
    map->UpdateEnemy();
    // The fight that is on runs to its end, so a series can be taken up again from it. Without one
    // the button returns to the single challenge at once.
    if (inBossOrFuBenBattle) btnAttack->ChangeState(BossBtnState::Series);
    else btnAttack->SetState(BossBtnState::Single);
}

void GameLevelPanel::Attack() {
    GameLevelMap::SendBossFight(nowGameLevelVo->id, nowGameLevelVo->name);
    inBossOrFuBenBattle = true;
    AwaitBossFight({});
}

// The LianXuTiaoZhan event leads here too, so the fights that the map asks for are awaited like
// the first. ReplayOnMap closes the request when the boss log is there.
void GameLevelPanel::AwaitBossFight(Value) { bossFight.Open(Bind(this, &GameLevelPanel::ResumeWalk)); }

/// Idle fights are refused under the same request as the boss and quick battles.
void GameLevelPanel::OnResult(Value) {
    if (WasRefused(Opcodes::REQUEST_FUBEN_WIN) && !battlePanel && !map->mv) ResumeWalk({});
}

/// The fight that was asked for will not come. That ends a continuous challenge too.
void GameLevelPanel::ResumeWalk(Value) {
    // Count and flags are reset ahead of the event, since OnNextLevel answers it: ShowTitle picks
    // the button by the count, and GetNextReward hides the target while inBossBattle is set.
    bossFight.Close();
    BossSeries::End();
    inBossOrFuBenBattle = Data().inBossBattle = false;
    HeroFirstGetManager::Instance()->Release();
    Events().CallEvent(GameEventTypeDefine::ShowNextLevelTitle, Value());
    if (!battlePanel) map->StartMove({});
}

// ---- battles

/// Simulated battles wait in the queue for their own panel.
void GameLevelPanel::BattleData(Value) {
    Ref<BattleModel> battle = Data().battleModels->Find(
        [](const Ref<BattleModel>& queued) { return queued->battleType != BattleTypeDefine::MONIZHAN; });
    if (!battle) return;
    Data().battleModels->Remove(battle);
    if (battle->battleType == BattleTypeDefine::FUBEN) ReplayOnMap(battle);
    else if (Ref<BattlePanel2> hud = Panels().Open<BattlePanel2>()) hud->Create(battle);
}

void GameLevelPanel::ReplayOnMap(Ref<BattleModel> battle) {
    map->StopMove({});
    bool boss = battle->operate == FuBenPacket::Operate_Boss;
    if (boss) bossFight.Close();
    inBossOrFuBenBattle = boss;
    // Unlike the flag above, this one stays set through the idle fights of a series: with 2 left
    // and an idle log it is true.
    Data().inBossBattle = boss || BossSeries::Left() >= 1;
    if (boss && std::exchange(blShowTargetReward, false)) twJianTou->PlayReverse();

    DestroyBattle();
    battlePanel = Make<BattlePanel>("UI/BattlePanel/BattlePanel", battlePanelTs->GetNode());
    battlePanel->SetRanderQ(battlePanelTs->GetNode());
    battlePanel->SetBattleModel(battle);
    // A cancelled series counts 0 and still updates the label; -1 stands for none and leaves it as
    // it is.
    if (BossSeries::Left() >= 0) numLianXu->SetText(Number::ToText(BossSeries::Left()));
}

void GameLevelPanel::DestroyBattle() {
    if (battlePanel) battlePanel->GetNode()->Destroy();
    battlePanel = nullptr;
}

// The end of another battle type must not clear the map's replay. Resetting the flag also lets
// Congratulate show what was kept.
void GameLevelPanel::StartMove(Value battleType) {
    if (battleType != Value(BattleTypeDefine::FUBEN)) return;
    DestroyBattle();
    inBossOrFuBenBattle = false;
}

void GameLevelPanel::ShowRound(Value round) {
    if (!GetNode()->ActiveInTree()) return;
    const int number = BattleRound::Of(round, BattleTypeDefine::FUBEN);
    if (number == 0) return;
    Tools::ClearTransFormChild(groupRound);
    BattleRound::ShowBanner(groupRound, number);
}

/// The replay posts this event too, with itself.
void GameLevelPanel::ShowLevelUp(Value ifMain) {
    // Compares with true instead of converting, because the payload may be the replay itself; that
    // counts as a rise of others.
    const bool main = ifMain == Value(true);
    if (WatchesBoss()) {
        // A set of bool holds two entries at most: if five other heroes rise in one fight, a
        // single banner tells of them.
        levelUps.insert(main);
        return;
    }
    Ref<LevelUpAnimPanel> banner = Make<LevelUpAnimPanel>(GetNode());
    banner->CreateLevelUp(main);
    banner->GetNode()->Get<ClipPanel>()->Depth(1000);
}

bool GameLevelPanel::WatchesBoss() const {
    return inBossOrFuBenBattle && MainDownPanel::instance && MainDownPanel::instance->IsOnRoad();
}

// Gains add up until Congratulate takes them: 300 and 120 are told once, as 420.
bool GameLevelPanel::KeepsForLater(int power) {
    if (!WatchesBoss()) return false;
    gainedPower += power;
    return true;
}

void GameLevelPanel::Congratulate() {
    // Runs each frame, so it leaves early when nothing waits. The news also stays kept while the
    // main bar is missing or the road is out of sight.
    if ((levelUps.empty() && gainedPower == 0) || inBossOrFuBenBattle || !MainDownPanel::instance ||
        !MainDownPanel::instance->IsRoadInSight())
        return;
    // The set is emptied before the loop starts. ShowLevelUp cannot queue a banner again, as the
    // fight flag is known to be clear here; false sorts before true, so the others come first.
    for (bool main : std::exchange(levelUps, {})) ShowLevelUp(main);
    const int power = std::exchange(gainedPower, 0);
    if (Ref<LevelUpAnimPanel> gain = power > 0 ? Panels().Open<LevelUpAnimPanel>() : nullptr)
        gain->StartTotalZhanLi(power);
}

// ---- progress

void GameLevelPanel::UpdateRoleInfo(Value) {
    nowGameLevelVo = StageRules::BossRow(StageRules::Stage());
    // Runs for the first stage message only. The preference is read first, because ShowTitle asks
    // Offer, which depends on it.
    if (std::exchange(firstTitle, false)) {
        ChangeLianXuState({});
        ShowGuideTip();
        ShowTitle({});
    }
    ShowView(false);
}

/// A rebirth leads back to an earlier stage, and no replay ends that would tell of it. Stage and count come in any
/// order.
void GameLevelPanel::ShowRebirth(Value) {
    int rebirths = Data().zhuanShenModel->zhuanshen;
    // The count is stored before the load check, so one that comes during loading is not taken for
    // a new rebirth later.
    bool reborn = std::exchange(shownRebirths, rebirths) != rebirths;
    // Either sign is enough: a changed count, or a stage below the one shown, such as 1 after 120.
    // The first event below makes ShowTitle store the stage, so a repeated message stops here.
    if (!Data().loadfinished || (!reborn && StageRules::Stage() >= Data().fubenModel->nowGuaJiLevel)) return;
    nowGameLevelVo = StageRules::BossRow(StageRules::Stage());
    ShowView(true);
    for (int change : {Event::ShowNextLevelTitle, Event::ShowGuanQia, Event::ShowGuanQiaMiaoShu})
        Events().CallEvent(change, Value());
}

void GameLevelPanel::OnNextLevel(Value) {
    ShowTitle({});
    ShowGuideTip();
}

void GameLevelPanel::ResetMap(Value) { map->Reset({}); }

/// The player can prefer series before they are open to him.
int GameLevelPanel::Offer() const {
    return ifLianXu && StageRules::Passed(StageRules::SeriesStage) ? BossBtnState::Series : BossBtnState::Single;
}

void GameLevelPanel::ShowTitle(Value) {
    Data().fubenModel->nowGuaJiLevel = StageRules::Stage();
    // The count still includes the fight just over: at 3 the button offers Cancel and the label
    // reads 2, at 1 the usual offer returns and the label reads 0.
    btnAttack->SetState(BossSeries::Left() > 1 ? BossBtnState::Cancel : Offer());
    if (BossSeries::Left() >= 1) numLianXu->SetText(Number::ToText(BossSeries::Left() - 1));
}

void GameLevelPanel::ChangeLianXuState(Value) {
    std::string stored = localStorage::getItem(Data().roleVo->roleId + "lianxutiaozhan");
    ifLianXu = !stored.empty() && stored != "false";
    if (!inBossOrFuBenBattle) btnAttack->SetState(Offer());
}

void GameLevelPanel::ShowGuideTip() {
    Ref<StaticSystemOpenVo> next = Tables().staticSystemOpenPool->GetStaticDataVoByLevel(StageRules::Stage());
    groupGuide->Active(next && !StageRules::Reborn());
    if (groupGuide->Active()) {
        txtGuide->SetText(StageRules::LockedText(next->openLevel, next->desc));
        // Needs the new text in place, since the background follows its height: 40 gives 52.
        imgGuideDi->Height(txtGuide->Height() + 12);
    }
    GetNextReward();
}

void GameLevelPanel::GetNextReward() {
    // Find returns the first match, so the pool must be sorted by level for this to be the nearest
    // target. With targets at 10 and 20, stage 10 gets the first and stage 11 the second.
    Ref<StaticTargetRewardVo> next = Tables().staticTargetRewardPool->datapool->Find(
        [](const Ref<StaticTargetRewardVo>& target) { return target->level >= StageRules::Stage(); });
    groupJianTou->Active(next && !StageRules::Reborn() && StageRules::Stage() >= FirstTargetStage &&
                         !Data().inBossBattle);
    if (!groupJianTou->Active()) return;
    targetReward->Create(next->level, next->reward);
    if (!std::exchange(blShowTargetReward, true)) twJianTou->PlayForward();
}

void GameLevelPanel::OnMainDownTipActive(Value) {
    bool barTip = MainDownPanel::instance && MainDownPanel::instance->blDownTipActive;
    targetReward->GetNode()->Active(!barTip && !GuideManager::Instance()->nowGuideVo);
}

void GameLevelPanel::OnNotichChange(Value height) { Notch::Choose(height); }

// ---- the hourly income

/// Skins and talents raise it, and so does a return after a long time.
void GameLevelPanel::OnIncomeBonus(Value) { ShowView(true); }

void GameLevelPanel::ShowView(bool show) {
    if (!nowGameLevelVo) return;
    maxAttackTime = StageRules::SeriesLength();
    newShowGold = StageRules::GoldPerHour(nowGameLevelVo);
    newShowExp = StageRules::ExpPerHour(nowGameLevelVo);
    if (show) ShowIncome(nowShowGold = newShowGold, nowShowExp = newShowExp);
    WidgetTool::Lock(btnQuickBattle, !StageRules::QuickBattlesOpen());
    // An opening stage of 30 would show this from stage 32 on, and only while saodangNum is 0.
    quickBattlePt->Active(StageRules::Stage() > StageRules::QuickBattleStage + 1 && Data().fubenModel->saodangNum == 0);
}

void GameLevelPanel::ShowIncome(int64_t gold, int64_t exp) {
    txtGold->SetText(AITool::ZipNumber(gold) + "/h");
    txtExp->SetText(AITool::ZipNumber(exp) + "/h");
}

void GameLevelPanel::PnClose(Value panel) {
    if (!panel.Is<BattleResultPanel>() || ifFLyNum || (nowShowGold == newShowGold && nowShowExp == newShowExp)) return;
    TimeLineCall start = Bind(this, &GameLevelPanel::StartUpdateLabel);
    // Drops a start that is still pending, so two results closed within the delay cause one roll.
    TimeLine::GetInstance()->RemoveTimeEvent(start);
    TimeLine::GetInstance()->AddTimeEvent(start, yanChiTiaoZi, {}, GetNode());
}

void GameLevelPanel::StartUpdateLabel(Value) {
    ifFLyNum = true;
    tweenGold->PlayForward();
    tweenExp->PlayForward();
}

void GameLevelPanel::OnFrame() {
    if (ifFLyNum) UpdateLabel();
    Congratulate();
}

void GameLevelPanel::UpdateLabel() {
    // Shows random figures for one second, then the real ones. The new income is read again at the
    // end, so a change during the roll is taken in, and the counter goes back to 0 for the next
    // roll.
    nowSpeedIndex += Clock::Delta();
    if (nowSpeedIndex < 1) return ShowIncome(RandomLike(newShowGold), RandomLike(newShowExp));
    ShowIncome(nowShowGold = newShowGold, nowShowExp = newShowExp);
    nowSpeedIndex = 0;
    ifFLyNum = false;
    tweenGold->PlayReverse();
    tweenExp->PlayReverse();
}

// ---- the large chat

/// The chapter's name stays to be seen above it.
void GameLevelPanel::OpenChat() {
    // A second opening would save the raised depth as the original, and OnChatClosed could no
    // longer restore it.
    if (Panels().GetPanelById(PANEL_ID::ChatMaxPanel)) return;
    Ref<ChatMaxPanel> chat = Panels().Open<ChatMaxPanel>();
    if (!chat) return;
    chat->Create(Bind(this, &GameLevelPanel::OnChatClosed));
    storyViewerDepth = storyViewer->panel->Depth();
    storyViewer->panel->Depth(chat->chatPn->myScroller->panel->Depth() + 1);
}

void GameLevelPanel::OnChatClosed() { storyViewer->panel->Depth(storyViewerDepth); }
