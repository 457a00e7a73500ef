/*
 * Draws the seven-day event from its static table, joined with the player's progress through
 * DayTask. OnStart takes the event's length from the table and hands over to Begin, which calls
 * back into ShowEvent now and for each later message. ShowEvent then refills the list with the
 * chosen day's rows and the bar with the chests.
 */
#include "client/events/days/Active7Panel.h"

#include "client/config/StaticActive7Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/events/EventTool.h"
#include "client/events/days/DayTask.h"
#include "client/events/days/DayTaskRow.h"
#include "client/model/Active7Model.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
// Today's tab stays the fourth in view, until the strip's end comes near.
constexpr int TabPitch = 110, TabsBeforeToday = 4, StripEnd = 930;
}

void Active7Bar::Create(Value data) {
    staticVo = data.As<StaticActive7Vo>();
    Show();
}

void Active7Bar::Show() {
    ShowTask(DayTask::OfSevenDays(staticVo));
    // The icon sizes go by the item types in `drops`, so ShowTask has to fill in the rewards
    // first.
    ShrinkDecorations(drops);
}

void Active7Box::Create(Ref<StaticActive7Vo> row) {
    staticVo = row;
    Show();
}

void Active7Box::Show() {
    vo = Data().active7Model->GetActive(staticVo->id);
    ShowChest(DayTask::OfSevenDays(staticVo));
}

void Active7Panel::OnStart() {
    RefList<StaticActive7Vo> rows = Tables().staticActive7Pool->datapool;
    // Relies on the last row having the latest day. An empty table leaves the default length.
    if (!rows->IsEmpty()) activeType = rows->Last()->openDay;
    for (const Ref<SelectBtn>& tab : *radioGroup->selects) tab->GetNode()->Active(tab->index <= activeType);
    Begin(DayEvent::Seven);
    // Begin has set nowDay by now. With 10 days, day 5 gives 110 * (5 - 4) = 110 and day 6 jumps
    // to the end; day 2 gives -220, which MoveStrip raises to 0.
    MoveStrip(nowDay >= activeType - TabsBeforeToday ? StripEnd : TabPitch * (nowDay - TabsBeforeToday), activeType);
}

void Active7Panel::ShowEvent() {
    Ref<StaticActive7Pool> table = Tables().staticActive7Pool;
    txtEndTime->SetText(EventTool::Days(Data().active7Model->startTime, Data().active7Model->endTime));
    RefList<StaticActive7Vo> rows = table->GetStaticDataArrayByDay(nowSelect);
    rows->Sort([this](const auto& a, const auto& b) { return Sort(a, b); });
    ShowEndless(myScroller, "UI/ActivePanel/Active7Panel/Active7Bar", rows);
    ShowChests(boxes, table->GetStaticDataArrayByType(DayTask::Chest), DayTask::OfSevenDays, progress, txtProgressBar);
}

/// Unlike the rows themselves, the order goes by `num` for every kind.
int Active7Panel::Sort(Ref<StaticActive7Vo> a, Ref<StaticActive7Vo> b) {
    Ref<DayTask> first = DayTask::OfSevenDays(a), second = DayTask::OfSevenDays(b);
    return first->SortKey(first->num) - second->SortKey(second->num);
}
