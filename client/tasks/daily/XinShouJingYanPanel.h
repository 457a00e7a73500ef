#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/DrawerPanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class EndlessScrollView;
class StaticXinShouJingYanVo;

/// The ladder of rewards for a new player's levels.
class PANEL(XinShouJingYanPanel, "UI/XinShouJingYanPanel/XinShouJingYanPanel") XinShouJingYanPanel
    : public DrawerPanel {
public:
    CHILD Ref<EndlessScrollView> scrollView;

    void OnStart() override;
    void ShowView(Value message);
    /// Claimed rewards come last, else the lower level first.
    int Sort(Ref<StaticXinShouJingYanVo> a, Ref<StaticXinShouJingYanVo> b);
};

/// The reward of one level.
class TEMPLATE("UI/XinShouJingYanPanel/XinShouJingYanBar") XinShouJingYanBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Node> btnFinish;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> objWeiWanCheng;
    CHILDREN(3) RefList<DropItem> drops = NewList();
    Ref<StaticXinShouJingYanVo> staticVo;

    void OnStart() override;
    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;

private:
    OpenRequest claiming;
};
