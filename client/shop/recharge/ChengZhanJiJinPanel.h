#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticActiveVo;
class StaticChongZhiVo;
class TouchArea;

/// The growth fund: bought once, it pays at once and then at fixed levels of the player.
class PANEL(ChengZhanJiJin, "UI/ChengZhanJiJinPanel/ChengZhanJiJinPanel") ChengZhanJiJinPanel : public BasePanel {
public:
    /// The level of the step that is paid at once.
    static constexpr int AtOnce = 1;

    CHILD Ref<Node> BtnTouZi;
    CHILD Ref<Node> BtnYiTouZi;
    CHILD Ref<Node> btnLiJiLingQu;
    Ref<TouchArea> btnLiJiLingQuBox;
    CHILD Ref<Node> btnYiLingQu;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD_OR_NONE Ref<Node> TopPoint;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<EndlessScrollView> myScroller;
    Ref<StaticChongZhiVo> staticShopVo;
    bool ifScroll = false;  // every redraw scrolls to the top

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void SetBtnLiJiLingQu(bool usable);
    int Sort(Ref<StaticActiveVo> a, Ref<StaticActiveVo> b);

    void OnStart() override;

private:
    void ShowSteps();

    OpenRequest claiming;
};
