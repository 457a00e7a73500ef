/*
 * Runs the tabs, the red dots and the redrawing for the day-task pages. SuperAwake collects the
 * tabs, then a subclass calls Begin from its OnStart to choose the event. From then on, messages
 * and tab changes both pass through ShowView, which calls the subclass's ShowEvent and then
 * updates the tabs. Begin must come before anything that uses `event`, which is null until then.
 */
#include "client/events/days/DayTaskPanel.h"

#include "client/core/Any.h"
#include "client/events/days/DayTask.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

void DayTaskPanel::SuperAwake() {
    radioGroup->selects = radioGroup->GetNode()->GetBelow<SelectBtn>();
    radioGroup->callBack = Bind(this, &DayTaskPanel::radioChangeHandler);
    radioGroup->callBackDisable = Bind(this, &DayTaskPanel::HuiClick);
    for (const Ref<SelectBtn>& tab : *radioGroup->selects) {
        // `pts` runs parallel to the tabs; ShowDays uses one index for both.
        pts->Add(tab->GetNode()->Find("pt"));
        for (const Ref<Label>& caption : *tab->GetNode()->GetBelow<Label>())
            caption->SetText(Tr("qiandao0003", tab->index));
    }
}

void DayTaskPanel::Begin(const DayEvent& shown) {
    event = &shown;
    nowSelect = event->today();
    radioGroup->SetIndex(nowSelect);
    ShowView({});
    listening.Add(event->message, Bind(this, &DayTaskPanel::ShowView));
    // The page is already drawn with what the model holds. The listener is in place before the
    // request, so the answer redraws it.
    event->send(0);
}

void DayTaskPanel::MoveStrip(int offset, int days) {
    const int pitch = radioGroup->selects->First()->GetNode()->Get<Widget>()->Width();
    const float x =
        static_cast<float>(std::max(std::min(offset, days * pitch - Number::ToInt(barScroller->Width())), 0));
    barScroller->ClipOffset({x, 0});
    // The node moves left by as much as the clip moves right, so the visible window stays in
    // place.
    barScroller->GetNode()->Position({-x, barScroller->GetNode()->Position().y});
}

void DayTaskPanel::ShowView(Value) {
    // Only the current day is read again; nowSelect stays, so a message does not change the chosen
    // tab.
    nowDay = event->today();
    ShowEvent();
    ShowDays();
}

void DayTaskPanel::ShowDays() {
    for (int i = 0; i < pts->Count(); ++i) {
        // Positions start at 0 and days at 1: on day 3, positions 0 to 2 are open, and position 2
        // asks for the tasks of day 3.
        const bool come = i < nowDay;
        radioGroup->selects->At(i)->Enable(come);
        pts->At(i)->Active(come && Any(event->tasksOf(i + 1), [](const Ref<DayTask>& task) { return task->tip; }));
    }
}

void DayTaskPanel::ShowEndless(Ref<EndlessScrollView> list, std::string rowTemplate, Ref<ListBase> rows) {
    ListTool::Refill(list, ifScroll ? Scroll::ToStart : Scroll::KeepPosition, rowTemplate, rows);
}

void DayTaskPanel::radioChangeHandler(int day) {
    nowSelect = day;
    // Set only while this redraw runs, so a message that arrives later keeps the list's position.
    ifScroll = true;
    ShowView({});
    ifScroll = false;
}

void DayTaskPanel::HuiClick(int day) { Tip(Tr("diqipi0086", day)); }

void DayTaskPanel::ShowEvent() {}
