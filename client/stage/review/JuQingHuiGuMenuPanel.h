#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;

/// A chapter in the review's menu.
class TEMPLATE("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuMenuBar") JuQingHuiGuMenuBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtCharpter;
    int charpterId = 0;
    Callback<void(Value)> func;

    /// Gets a list of the chapter and the callback that is to hear of it.
    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};

/// The chapters that the review can jump to.
class PANEL(JuQingHuiGuMenuPanel, "UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuMenuPanel") JuQingHuiGuMenuPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    Callback<void(Value)> cb;  // gets the chosen chapter
    int maxCharpter = 1;

    void Create(Callback<void(Value)> cb, int maxCharpter);
    void ShowMenu();
};
