/*
 * Draws the task page of the 15-day event on top of DayTaskPanel. Begin and every message lead to
 * ShowView, which lets the shared drawing run only for a chosen day within the fifteen; ShowEvent
 * then fills the list, the chests and the points bar. Dots for the pack pages come from
 * FifteenDays and are set apart from that drawing.
 */
#include "client/events/fifteen/Active15Panel.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/SeenToday.h"
#include "client/events/days/DayTask.h"
#include "client/events/fifteen/FifteenDays.h"
#include "client/model/Active15Model.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
constexpr int TaskDays = 15, HeroChest = 210102;
// Today's tab stays the fourth in view, until the strip's end comes near.
constexpr int TabPitch = 116, TabsBeforeToday = 4, FirstDayAtEnd = 12, StripEnd = 1020;
}

void Active15Bar::Create(Value data) {
    staticVo = data.As<StaticActive15Vo>();
    Show();
}

void Active15Bar::Show() { ShowTask(DayTask::OfFifteenDays(staticVo)); }

void Active15Box::Create(Ref<StaticActive15Vo> row) {
    staticVo = row;
    Show();
}

void Active15Box::Show() {
    vo = Data().active15Model->GetActive(staticVo->id);
    ShowChest(DayTask::OfFifteenDays(staticVo));
}

void Active15Box::Preview() {
    // A touch on any other chest that cannot be claimed opens nothing, though a claimed one still
    // gives its tip.
    if (staticVo->id == HeroChest) Shortcuts::OpenHero(dropItem->itemId);
}

void Active15Panel::OnStart() {
    Begin(DayEvent::Fifteen);
    // Day 6 gives 116 * (6 - 4) = 232, and day 2 gives -232, which MoveStrip raises to 0. From day
    // 12 the offset is 1020, cut to the real end of the strip if that comes sooner.
    MoveStrip(nowDay >= FirstDayAtEnd ? StripEnd : TabPitch * (nowDay - TabsBeforeToday), TaskDays);
    UpdateBoxPt();
    MarkSeenToday(FifteenDays::TasksSeen);
}

void Active15Panel::ShowView(Value message) {
    // For a later day neither the tasks nor the tabs are redrawn, and nowDay keeps its value.
    if (nowSelect <= TaskDays) DayTaskPanel::ShowView(message);
}

void Active15Panel::radioChangeHandler(int day) {
    // The base stores the day before it calls ShowView, so the override above already tests the
    // new one.
    DayTaskPanel::radioChangeHandler(day);
    if (day <= TaskDays) kaiFuPt->Active(false);
}

void Active15Panel::ShowEvent() {
    Ref<StaticActive15Pool> table = Tables().staticActive15Pool;
    objBox->Active(true);
    myScroller->GetNode()->Active(true);
    // The two lists take turns on the page: showing tasks hides the packs.
    myScrollerLiBao->GetNode()->Active(false);
    txtEndTime->SetText(FifteenDays::TimeText(Data().active15Model->EndTime()));
    RefList<StaticActive15Vo> rows = table->GetStaticDataArrayByDay(nowSelect);
    rows->Sort([this](const auto& a, const auto& b) { return Sort(a, b); });
    ShowEndless(myScroller, "UI/ActivePanel/Active15Panel/Active15Bar", rows);
    ShowChests(boxes, table->GetStaticDataArrayByType(DayTask::Chest), DayTask::OfFifteenDays, selfProgressBar,
               txtProgressBar);
}

int Active15Panel::Sort(Ref<StaticActive15Vo> a, Ref<StaticActive15Vo> b) {
    Ref<DayTask> first = DayTask::OfFifteenDays(a), second = DayTask::OfFifteenDays(b);
    // Progress picks `param` or `num` by kind, just as the row's buttons do. A task of kind 17
    // with target 10, `num` 0 and `param` 12 is thus sorted as claimable, and its row offers the
    // claim.
    return first->SortKey(first->Progress()) - second->SortKey(second->Progress());
}

void Active15Panel::UpdateBoxPt() { FifteenDays::ShowPackDots(meiRiPt, kaiFuPt); }

void Active15Panel::UpdateFanLiPt() { fanLiPt->Active(FifteenDays::HasRebate()); }
