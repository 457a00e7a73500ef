#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticActiveVo;
class StaticMengXinRewardFanLiVo;

/// A tier of either rebate; the class of its data tells which.
class TEMPLATE("UI/ActivePanel/XiaoFeiFanLiPanel/XiaoFeiFanLiBar") XiaoFeiFanLiBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Widget> container;
    CHILD Ref<Node> btnGetReward;
    CHILD Ref<Node> btnProgressing;
    CHILD Ref<Node> btnYiLingQu;
    Ref<StaticActiveVo> staticActiveVo;
    Ref<StaticMengXinRewardFanLiVo> staticMengXinRewardFanLiVo;
    std::string reward;
    bool payEnough = false;
    bool hadGetReward = false;

    void OnStart() override;
    void Create(Value data) override;
    void ShowActive();
    void ShowMengXinReward();
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

private:
    OpenRequest claiming;
};

/// Rewards for the diamonds that were spent during an event.
class PANEL(XiaoFeiFanLiPanel, "UI/ActivePanel/XiaoFeiFanLiPanel/XiaoFeiFanLiPanel") XiaoFeiFanLiPanel
    : public BasePanel {
public:
    static constexpr int Accumulated = 0;
    static constexpr int Newcomer = 1;

    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Label> txtTime;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    int type = Accumulated;

    /// To be called before the panel starts.
    void Create(int kind);
    void OnStart() override;
    void ShowView(Value message);
    // The unclaimed first, then by threshold.
    int SortActive(Ref<StaticActiveVo> a, Ref<StaticActiveVo> b);
    int SortMengXin(Ref<StaticMengXinRewardFanLiVo> a, Ref<StaticMengXinRewardFanLiVo> b);
};
