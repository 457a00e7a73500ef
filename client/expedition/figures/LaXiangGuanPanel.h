#pragma once

#include "client/core/ListeningComponent.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class LaXiangVo;
class SelectGroup;
class StaticHeroVo;
class StaticLaXiangVo;

/// The tile of one figure in the hall; a tap opens it.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangCell") LaXiangCell : public ListeningComponent {
public:
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgColorBg;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Sprite> imgJiaCheng;  // an extra bonus is earned
    CHILD Ref<Node> imgKeJiHuo;     // can be activated
    CHILD Ref<Node> imgPt;
    Ref<StaticLaXiangVo> staticVo;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<LaXiangVo> laxiangVo;

    /// None hides the tile.
    void Create(Ref<StaticLaXiangVo> row);
    /// A message about another figure changes nothing.
    void Show(Value message);
    void BtnClick(Ref<Node>);

    void OnStart() override;

private:
    void ShowState();
};

/// Three tiles.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangBar") LaXiangBar : public EndlessScrollerBar {
public:
    CHILDREN(3) RefList<LaXiangCell> cells;
    Value arr;

    void Create(Value rows) override;
};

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
