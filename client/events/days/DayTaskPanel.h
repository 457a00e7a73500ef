#pragma once

#include "client/ui/DrawerPanel.h"

struct DayEvent;
class EndlessScrollView;
class SelectGroup;

/// What the task pages of the 7-day, the 15-day and the word event share: a tab for each day that has come, the chosen
/// day's tasks, chests on a points bar, and a red dot on each day with a reward to claim.
class DayTaskPanel : public DrawerPanel {
public:
    CHILD Ref<SelectGroup> radioGroup;  // a tab's index is its day
    CHILD Ref<ClipPanel> barScroller;
    CHILD Ref<Label> txtProgressBar;
    CHILD Ref<Label> txtEndTime;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    RefList<Node> pts = NewList();
    int nowDay = 0;
    int nowSelect = 0;
    bool ifScroll = false;  // a change of tab is being drawn: the list starts at its top

    void SuperAwake() override;
    virtual void ShowView(Value message);
    virtual void radioChangeHandler(int day);
    /// A day that has not come yet was touched.
    void HuiClick(int day);

protected:
    /// Shows today, and again whenever the event's message arrives. Asks for one.
    NOT_FOR_SCRIPTS void Begin(const DayEvent& shown);
    /// Scrolls the tabs, never beyond the last of `days`.
    void MoveStrip(int offset, int days);

    /// The dates, the chosen day's tasks and the chests.
    virtual void ShowEvent();
    void ShowEndless(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> rows);

private:
    void ShowDays();

    const DayEvent* event = nullptr;
};
