#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class SelectGroup;

/// The team's logs, newest first: who came and went, and who dealt damage.
class PANEL(ZuDuiInfoPanel, "UI/ZuDuiZhanPanel/ZuDuiInfoPanel") ZuDuiInfoPanel : public BasePanel {
public:
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> objEmpty;
    int nowType = 0;        // the tab
    bool ifScroll = false;  // the redraw starts the list at its top

    void OnStart() override;
    void ShowView(Value);
    void OnSelectChange(int index);
};

/// One entry of a log.
class TEMPLATE("UI/ZuDuiZhanPanel/ZuDuiInfoBar") ZuDuiInfoBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtInfo;

    /// "kind#time#name", "3#time#expelled#by whom", or "time#name#damage#map". What is missing stays blank.
    void Create(Value entry) override;
};
