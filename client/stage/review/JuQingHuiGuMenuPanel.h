#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;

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
