#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class EndlessScrollView;
class SelfCheckBox;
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

/// All stages that bring a reward. The server grants them by itself.
class PANEL(TargetRewardPanel, "UI/GameLevelPanel/TargetRewardPanel") TargetRewardPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<SelfCheckBox> selfCheckBox;

    void ShowView();
    /// Those that lie ahead first.
    int Sort(Ref<StaticTargetRewardVo> a, Ref<StaticTargetRewardVo> b);
    void Select(int);

    void OnStart() override;
};
