#pragma once

#include "client/ui/DrawerPanel.h"

class EndlessScrollView;

/// The rewards for the recharge total: the tiers of the current grade that are reached, and the next two.
class PANEL(LeiChongPanel, "UI/ChongZhiPanel/LeiChongPanel") LeiChongPanel : public DrawerPanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;
    bool ifScroll = true;  // the next redraw keeps the scroll position

    void ShowView(Value message);
    /// A grade is complete: the next one is shown from its top.
    void UpdateLeichong(Value);

    void OnStart() override;
};
