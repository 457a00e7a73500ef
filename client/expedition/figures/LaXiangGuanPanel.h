#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class SelectGroup;
class StaticLaXiangVo;

/// The figure hall: every figure there is, what the active ones give together, and the ways to draw, dungeon and tasks.
class PANEL(LaXiangGuanPanel, "UI/LaXiangGuanPanel/LaXiangGuanPanel") LaXiangGuanPanel : public BasePanel {
public:
    CHILD Ref<Label> txtCoin;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Widget> scrollBg;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    CHILD Ref<Node> imgPtLaXiang;
    CHILD Ref<Node> imgPtFuben;
    CHILD Ref<Node> imgPtTask;
    CHILD Ref<Label> txtWuGong;
    CHILD Ref<Label> txtFaGong;
    CHILD Ref<Label> txtWuFang;
    CHILD Ref<Label> txtFaFang;
    CHILD Ref<Label> txtSuDu;
    CHILD Ref<Label> txtShengMing;
    float wugong = 0;
    float fagong = 0;
    float wufang = 0;
    float fafang = 0;
    float sudu = 0;
    float shengming = 0;
    CHILD Ref<Node> btnChouJiang;
    CHILD Ref<Node> btnKaoYan;
    CHILD Ref<Node> btnRenWu;
    Ref<Node> btnClose;
    CHILD Ref<Node> btnClose2;
    // The tabs of hall and feeding.
    CHILD Ref<Node> btnS2;
    CHILD Ref<SelectGroup> radioGroup;

    void Show(Value);
    void UpdatePt(Value);
    /// Sorts the figure table itself: feeding walks it in this order.
    void UpdateDataGroup();
    /// Those that can be activated, then the active ones, then the rest.
    static int SortLaXiang(Ref<StaticLaXiangVo> a, Ref<StaticLaXiangVo> b);
    void ClickBtn(Ref<Node> clicked);
    void BtnClose(Ref<Node>);
    void ChangePage(int page);
    /// A tab that is still locked.
    void HuiClick(int page);

    void OnStart() override;

private:
    void SetUpTabs();
};
