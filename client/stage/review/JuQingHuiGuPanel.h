#pragma once

#include "client/ui/DrawerPanel.h"

class EndlessScrollView;
class TouchArea;

/// The story so far, a chapter at a time.
class PANEL(JuQingHuiGuPanel, "UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuPanel") JuQingHuiGuPanel
    : public DrawerPanel {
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
