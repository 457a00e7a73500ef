/*
 * Builds the daily tasks tab out of the player's entries and the static table that tasks and
 * chests share. The chests and the list are refilled together, at the start and on
 * RESPONSE_EVERYDAYTASK, so both show the same state of the model. Sorting and filtering work on a
 * new list and leave the model's own list as it is.
 */
#include "client/tasks/daily/EverydayTaskPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEveryDayTaskPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/EveryDayTaskModel.h"
#include "client/model/TaskVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/daily/EverydayTaskBar.h"
#include "client/tasks/daily/EverydayTaskBox.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
// The chest ids have no gaps: the box at index i takes row 1001 + i, so the fourth box ends at
// 1004.
constexpr int FirstChest = 1001, LastChest = 1004;
constexpr float FullActivity = 100;

Ref<StaticEveryDayTaskVo> RowOf(int id) { return Tables().staticEveryDayTaskPool->GetStaticDataVo(id); }

bool IsComplete(const Ref<EveryDayTaskVo>& task) {
    Ref<StaticEveryDayTaskVo> row = RowOf(task->taskId);
    // A task without a table row counts as not complete.
    return row && task->complateTimes >= row->needTimes;
}
}

void EverydayTaskPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_EVERYDAYTASK, Bind(this, &EverydayTaskPanel::ShowView));
    ShowView({});
}

void EverydayTaskPanel::OnDestroy() {
    Events().CallEvent(GameEventTypeDefine::CloseMainBtns, this);
    ListeningComponent::OnDestroy();
}

void EverydayTaskPanel::ShowView(Value) {
    ShowChests();
    ShowTasks();
}

/// Every chest carries the day's points, and the last one is there the longest.
void EverydayTaskPanel::ShowChests() {
    for (int i = 0; i < box->Count(); ++i) box->At(i)->Create(RowOf(FirstChest + i));
    Ref<EveryDayTaskVo> last = Data().everyDayTaskModel->GetTaskById(LastChest);
    // 60 points fill 0.6 of the bar, and 130 are capped at 1. Without an entry the last chest is
    // already claimed, so the bar stays full instead of falling to 0.
    progress->FillAmount(last ? std::min(1.0f, static_cast<float>(last->complateTimes) / FullActivity) : 1);
}

void EverydayTaskPanel::ShowTasks() {
    RefList<EveryDayTaskVo> listed = NewList(), tasks = Data().everyDayTaskModel->GetTask();
    for (const Ref<EveryDayTaskVo>& task : *tasks) {
        // A task without a row is left out, because its bar would read the row as soon as it is
        // created.
        if (!RowOf(task->taskId)) Log::Warning("there is no daily task " + Number::ToText(task->taskId));
        else if (EverydayTaskBar::IsOffered(task->taskId)) listed->Add(task);
    }
    listed->Sort([this](const auto& a, const auto& b) { return SortTask(a, b); });
    ListTool::Refill(scroller, "UI/RiChangPanel/EverydayTaskBar", listed);
    if (objEmpty) objEmpty->Active(listed->IsEmpty());
}

int EverydayTaskPanel::SortTask(Ref<EveryDayTaskVo> a, Ref<EveryDayTaskVo> b) {
    const bool first = IsComplete(a), second = IsComplete(b);
    // The bools subtract as 0 and 1: if only a is complete, 0 - 1 = -1 puts it first. Complete
    // tasks 4 and 9 give -5. Two incomplete tasks give 0, so their order rests on a sort that
    // keeps ties in place.
    return first && second ? a->taskId - b->taskId : second - first;
}
