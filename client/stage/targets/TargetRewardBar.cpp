/*
 * Fills one list row from a target record, sharing the reward display with
 * TargetReward::ShowReward. Create must store the record before Show reads it.
 */
#include "client/stage/targets/TargetRewardBar.h"

#include "client/config/StaticTargetRewardPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/stage/targets/TargetReward.h"

void TargetRewardBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &TargetRewardBar::BtnClick), weiwancheng);
}

void TargetRewardBar::Create(Value target) {
    EndlessScrollerBar::Create(target);
    rewardVo = target.As<StaticTargetRewardVo>();
    Show();
}

void TargetRewardBar::Show() {
    TargetReward::ShowReward(rewardVo->reward, drop, imgSpeed, txtSpeed, txtSpeedInfo);
    txtLevel->SetText(StageRules::StageLabel(rewardVo->level));
    // The stage the player is on still counts as ahead: at stage 10, level 9 is reached and level
    // 10 is not.
    bool reached = rewardVo->level < StageRules::Stage();
    yiwancheng->Active(reached);
    weiwancheng->Active(!reached);
}

void TargetRewardBar::BtnClick(Ref<Node> clicked) {
    constexpr int StagePage = 2;
    EndlessScrollerBar::BtnClick(clicked);
    Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, StagePage);
}
