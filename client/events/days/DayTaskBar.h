#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "engine/prelude.h"

class DayTask;
class DropItem;

/// The parts of a task's row in the 7-day and the 15-day event.
class DayTaskBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtTime;  // the progress
    CHILD Ref<Node> btnDo;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnFinish;
    CHILDREN(4) RefList<DropItem> drops = NewList();

    void OnStart() override;
    /// Claims the task.
    void ClickBtn(Ref<Node> clicked);

protected:
    void ShowTask(Ref<DayTask> shown);

    Ref<DayTask> task;

private:
    OpenRequest claiming;
};
