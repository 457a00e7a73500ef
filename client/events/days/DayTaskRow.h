#pragma once

#include "client/core/constants/ResourceType.h"
#include "client/core/forms/OutOf.h"
#include "client/events/EventTool.h"
#include "client/events/days/DayTask.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"
#include "engine/prelude.h"

/// Draws a task into a row. The rows of the events have the same parts, but belong to different kinds of list.
template <class Row>
void ShowDayTask(Row& row, const Ref<DayTask>& task) {
    const bool open = task->known && !task->claimed, reached = task->Progress() >= task->target;
    row.txtTitle->SetText(task->desc);
    RewardText::Show(row.drops, task->reward);
    row.txtTime->SetText(task->known ? OutOf(task->Progress(), task->target) : "");
    row.btnDo->Active(open && !reached);
    row.btnLingQu->Active(open && reached);
    row.btnFinish->Active(task->claimed);
}

/// Decorations of the home fill their pictures to the edge, and get smaller icons than other rewards.
inline void ShrinkDecorations(const RefList<DropItem>& drops) {
    constexpr int DecorationSize = 60, UsualSize = 84;
    for (const Ref<DropItem>& drop : *drops) {
        const int size = drop->itemType == ResourceType::DROP_ZHUANGBAN ? DecorationSize : UsualSize;
        drop->icon->Size(size, size);
    }
}
