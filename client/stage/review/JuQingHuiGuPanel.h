#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticGuanKaJuQingVo;
class StaticMiaoShuVo;
class TouchArea;

/// A section of a chapter in the review, with a button that plays its stories again.
class TEMPLATE("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuBar") JuQingHuiGuBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtInfo;
    CHILD Ref<Node> btnJuQing;
    Ref<StaticMiaoShuVo> staticVo;
    RefList<StaticGuanKaJuQingVo> guanQiaVo;  // those of the stages that were cleared

    void Create(Value section) override;
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;
};

/// The story so far, a chapter at a time.
class PANEL(JuQingHuiGuPanel, "UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuPanel") JuQingHuiGuPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;
    CHILD Ref<Node> objEmpty;
    CHILD Ref<Node> btnMenu;
    CHILD Ref<Node> btnBefore;
    CHILD Ref<Node> btnNext;
    CHILD Ref<Label> txtPage;
    CHILD Ref<Label> txtTitle;
    Ref<TouchArea> boxBefore;
    Ref<TouchArea> boxNext;
    int nowCharpter = 1;
    int maxCharpter = 1;  // that of the current stage

    void Show() override;
    void Show(Value chapter);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
