/*
 * Lets a row send one claim for its task; drawing the row again through ShowTask closes that
 * request and permits another.
 */
#include "client/events/days/DayTaskBar.h"

#include "client/events/days/DayTaskRow.h"
#include "client/prelude.h"

void DayTaskBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &DayTaskBar::ClickBtn), btnLingQu);
}

void DayTaskBar::ShowTask(Ref<DayTask> shown) {
    claiming.Close();
    task = shown;
    ShowDayTask(*this, task);
}

void DayTaskBar::ClickBtn(Ref<Node>) {
    if (claiming.TryOpen()) task->Claim();
}
