/*
 * Draws the daily tasks and the chests of the word event. JiZiTaskPanel::ShowEvent takes the rows
 * of the chosen day from the static table, sorts them and fills the scroll list, then shows the
 * chests, which are rows of the same table under the Chest type. Bars and boxes keep their static
 * row and wrap it anew with DayTask::OfWords on each use.
 */
#include "client/events/words/JiZiTaskPanel.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/events/days/DayTask.h"
#include "client/events/days/DayTaskRow.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/prelude.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"
#include "client/ui/popups/BuyPanel.h"

void JiZiBar::OnStart() { OnClick(Bind(this, &JiZiBar::ClickBtn), btnLingQu); }

void JiZiBar::Create(Value data) {
    // New data ends the wait for a claim, so the button works again after a redraw.
    claiming.Close();
    staticVo = data.As<StaticActive15Vo>();
    Show();
}

void JiZiBar::Show() {
    ShowDayTask(*this, DayTask::OfWords(staticVo));
    ShrinkDecorations(drops);
}

void JiZiBar::ClickBtn(Ref<Node>) {
    if (claiming.TryOpen()) DayTask::OfWords(staticVo)->Claim();
}

void ActiveJiZiBox::Create(Ref<StaticActive15Vo> row) {
    // Show reads staticVo, so the row must be stored first.
    staticVo = row;
    Show();
}

void ActiveJiZiBox::Show() {
    vo = Data().jiziModel->GetActive(staticVo->id);
    ShowChest(DayTask::OfWords(staticVo));
}

void ActiveJiZiBox::TrimItemPopup(Ref<BuyPanel> popup) {
    if (popup->btnUse) popup->btnUse->Active(false);
}

void JiZiTaskPanel::OnStart() { Begin(DayEvent::Words); }

void JiZiTaskPanel::ShowEvent() {
    constexpr int64_t Length = 18 * ServerTime::Day;
    Ref<StaticActive15Pool> table = Tables().staticJiZiTaskPool;
    // A start on 1 May at 00:00 gives 19 May 00:00.
    txtEndTime->SetText(TimeText::Date(Data().jiziModel->startTime + Length, "YYYY/M/D hh:mm"));
    RefList<StaticActive15Vo> rows = table->GetStaticDataArrayByDay(nowSelect);
    rows->Sort([this](const auto& a, const auto& b) { return Sort(a, b); });
    auto fill = ifScroll ? ListTool::FillRows : ListTool::RefillRows;
    fill(myScroller, "UI/JiZiPanel/JiZiBar", rows);
    Ref<DayTask> last = ShowChests(boxes, table->GetStaticDataArrayByType(DayTask::Chest), DayTask::OfWords,
                                   selfProgressBar, txtProgressBar);
    if (last) txtProgressBar->SetText(OutOf(last->num, last->target));
}

int JiZiTaskPanel::Sort(Ref<StaticActive15Vo> a, Ref<StaticActive15Vo> b) {
    // Keys 2 and 5 give -3: the result is negative when a has the smaller key.
    Ref<DayTask> first = DayTask::OfWords(a), second = DayTask::OfWords(b);
    return first->SortKey(first->Progress()) - second->SortKey(second->Progress());
}
