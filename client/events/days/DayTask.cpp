#include "client/events/days/DayTask.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticActive7Pool.h"
#include "client/model/Active15Model.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/prelude.h"

namespace {
template <class Row, class Model>
Ref<DayTask> Join(const Ref<Row>& row, const Ref<Model>& model) {
    Ref<DayTask> task = New<DayTask>();
    task->id = row->id;
    task->kind = row->activeType;
    task->target = row->targetNum;
    task->reward = row->reward;
    task->desc = row->desc;
    if (auto entry = model->GetActive(row->id)) {
        task->known = true;
        task->num = entry->num;
        task->param = entry->param;
        task->claimed = entry->hadGetReward;
        task->tip = entry->tip;
    }
    return task;
}
}

Ref<DayTask> DayTask::OfSevenDays(Ref<StaticActive7Vo> row) { return Join(row, Data().active7Model); }

Ref<DayTask> DayTask::OfFifteenDays(Ref<StaticActive15Vo> row) { return Join(row, Data().active15Model); }

Ref<DayTask> DayTask::OfThirtyDays(Ref<StaticActive15Vo> row) { return Join(row, Data().active30Model); }

Ref<DayTask> DayTask::OfWords(Ref<StaticActive15Vo> row) { return Join(row, Data().jiziModel); }

int DayTask::Progress() { return kind == 17 || kind == 19 || kind == 28 ? param : num; }

bool DayTask::Reached() { return known && num >= target; }

int DayTask::SortKey(int progress) {
    enum { Unknown, Claimable, Unfinished, Claimed };
    if (!known) return Unknown;
    if (claimed) return Claimed;
    return progress >= target ? Claimable : Unfinished;
}
