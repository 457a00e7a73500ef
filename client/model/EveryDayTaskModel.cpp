/*
 * Holds the daily tasks and works out after each message whether one has reached the count its
 * table row asks for.
 */
#include "client/model/EveryDayTaskModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEveryDayTaskPool.h"
#include "client/model/TaskVo.h"
#include "client/prelude.h"

void EveryDayTaskModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // Reset first, because the loop returns at the first task that is done.
    tip = false;
    for (auto& task : *cells) {
        auto row = Tables().staticEveryDayTaskPool->GetStaticDataVo(task->taskId);
        // Tasks that the table lacks cannot raise the tip.
        if (!row || task->complateTimes < row->needTimes) continue;
        tip = true;
        return;
    }
}

RefList<EveryDayTaskVo> EveryDayTaskModel::GetTask() {
    // Ids decide: 199 is still a task, 200 is not.
    const int lastTask = 199;  // the chests come after it
    RefList<EveryDayTaskVo> tasks = NewList();
    for (auto& task : *cells)
        if (task->taskId <= lastTask) tasks->Add(task);
    return tasks;
}

Ref<EveryDayTaskVo> EveryDayTaskModel::GetTaskById(int id) {
    return cells->Find([&](auto& task) { return task->taskId == id; });
}
