/*
 * Handles the boss challenges of the stage panel, from the touch to the point where a fight is
 * given up. Attack sends the request and AwaitBossFight starts a timer; a refusal seen by
 * OnResult, or the timer itself, leads to ResumeWalk, which ends the series and lets the map go
 * on. awaitingBoss and the timer are set and cleared together.
 */
#include "client/config/StaticGameLevelPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/BossBtnState.h"
#include "client/stage/BossSeries.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/StageRules.h"
#include "client/stage/map/GameLevelMap.h"
#include "client/ui/Refusal.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int LastStageWithoutSeries = 50;
/// After so many seconds a boss request counts as lost.
constexpr float BossPatience = 15;
}

bool GameLevelPanel::CheckChallengeLimit() {
    if (Data().fubenModel->attackTime <= StageRules::ChallengeLimit) return true;
    Tip(Tr("diqipi0050"));
    Tip(Tr("diqipi0051"));
    return false;
}

void GameLevelPanel::AttackClick() {
    if (!nowGameLevelVo || !CheckChallengeLimit()) return;
    AudioManager::instance->PlayYinXiao("26_ContinuousBattle");
    BossSeries::End();
    map->StopMove({});
    Attack();
    Events().CallEvent(GameEventTypeDefine::UpDateDangCi, StageRules::BossWave);
    btnAttack->ChangeState(BossBtnState::Series);
}

void GameLevelPanel::LianXuTiaoZhan() {
    if (!StageRules::Passed(LastStageWithoutSeries)) return Tip(Tr("diqipi0049"));
    if (!nowGameLevelVo || !CheckChallengeLimit()) return;
    map->StopMove({});
    if (!inBossOrFuBenBattle) Attack();
    btnAttack->ChangeState(BossBtnState::Cancel);
    AudioManager::instance->PlayYinXiao("26_ContinuousBattle");
    BossSeries::Start(std::min(maxAttackTime, StageRules::ChallengeLimit - Data().fubenModel->attackTime));
    Tip(Tr("dibapi0015", BossSeries::Left()));
    numLianXu->SetText(Number::ToText(BossSeries::Left()));
    map->UpdateEnemy();
}

void GameLevelPanel::LianXuTiaoZhanCancel() {
    Tip(Tr("diqipi0057"));
    BossSeries::Cancel();
    map->UpdateEnemy();
    if (inBossOrFuBenBattle) btnAttack->ChangeState(BossBtnState::Series);
    else btnAttack->SetState(BossBtnState::Single);
}

void GameLevelPanel::Attack() {
    GameLevelMap::SendBossFight(nowGameLevelVo->id, nowGameLevelVo->name);
    inBossOrFuBenBattle = true;
    AwaitBossFight({});
}

void GameLevelPanel::AwaitBossFight(Value) {
    // The old timer goes first: one left from an earlier request would otherwise cut short the
    // wait for this fight, which gets its full 15 seconds.
    StopAwaiting();
    awaitingBoss = true;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &GameLevelPanel::ResumeWalk), BossPatience, {}, GetNode());
}

void GameLevelPanel::StopAwaiting() {
    awaitingBoss = false;
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &GameLevelPanel::ResumeWalk));
}

/// Quick battles are refused under the same request; then no fight is awaited.
void GameLevelPanel::OnResult(Value) {
    // While a fight is awaited its refusal counts even if an older replay is still on screen.
    if (WasRefused(Opcodes::REQUEST_FUBEN_WIN) && (awaitingBoss || (!battlePanel && !map->mv))) ResumeWalk({});
}

/// The fight that was asked for will not come. That ends a continuous challenge too.
void GameLevelPanel::ResumeWalk(Value) {
    // When a refusal leads here the timer is still running, and without this it would call the
    // method again later.
    StopAwaiting();
    BossSeries::End();
    // Must be clear before the event is sent, because its listeners choose the button and the
    // target display by these values.
    inBossOrFuBenBattle = Data().inBossBattle = false;
    HeroFirstGetManager::Instance()->delayStart = false;
    Events().CallEvent(GameEventTypeDefine::ShowNextLevelTitle, Value());
    if (!battlePanel) map->StartMove({});
}
