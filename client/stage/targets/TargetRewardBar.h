#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class StaticTargetRewardVo;

/// One target of the list. A touch leads back to the stage map.
class TEMPLATE("UI/GameLevelPanel/TargetRewardBar") TargetRewardBar : public EndlessScrollerBar {
public:
    CHILD Ref<Node> imgSpeed;
    CHILD Ref<Label> txtSpeed;
    CHILD Ref<Label> txtSpeedInfo;
    CHILD Ref<DropItem> drop;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> weiwancheng;  // not reached
    CHILD Ref<Node> yiwancheng;   // reached
    Ref<StaticTargetRewardVo> rewardVo;

    void Create(Value target) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};
