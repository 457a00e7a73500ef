/*
 * Turns table rows and the player's entries into DayTask objects that the panels can treat alike.
 * Each DayEvent constant bundles the functions that differ between events: which message to await,
 * what day it is, which tasks a day has and how to send a request. A task keeps a pointer to its
 * event, and Claim goes back through that event's `send`.
 */
#include "client/events/days/DayTask.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticActive7Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/model/Active15Model.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"

namespace {
// The row always gives the id, kind, target, reward and text. Only an entry in the model sets
// `known` and the counts, so a task without one keeps the zeros and false flags of its defaults.
template <class Row, class Model>
Ref<DayTask> Join(const DayEvent& event, const Ref<Row>& row, const Ref<Model>& model) {
    // The task stores the address of `event`, so this has to be a constant that outlives it, not a
    // temporary.
    Ref<DayTask> task = New<DayTask>(event);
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

template <class Table, class Row>
RefList<DayTask> TasksOf(const Ref<Table>& table, int day, Ref<DayTask> (*taskOf)(Ref<Row>)) {
    RefList<DayTask> tasks = NewList();
    for (const Ref<Row>& row : *table->GetStaticDataArrayByDay(day)) tasks->Add(taskOf(row));
    return tasks;
}

// Gives the same list as TasksOf, but logs the tasks that lack an entry. This runs for each tab
// that has come whenever the red dots are drawn.
RefList<DayTask> WordTasks(int day) {
    RefList<DayTask> tasks = TasksOf(Tables().staticJiZiTaskPool, day, DayTask::OfWords);
    for (const Ref<DayTask>& task : *tasks)
        if (!task->known) Log::Info("the word event has no progress for task " + Number::ToText(task->id));
    return tasks;
}

/// The requests of 7, 15 and 30 days have the same keys.
template <class Packet>
void SendDays(int id) {
    enum { Claim, Query };
    // Id 0 is the query and goes out with key 1; any other id is a claim with key 0. A task with
    // id 0 could therefore not be claimed this way.
    Send<Packet>(id, id == 0 ? Query : Claim);
}
}

// The lambdas read the model when they are called, not when the constant is built, so the day and
// the tasks are current each time.
const DayEvent DayEvent::Seven = {
    Opcodes::RESPONSE_ACTIVE7, [] { return Data().active7Model->OverDay(); },
    [](int day) { return TasksOf(Tables().staticActive7Pool, day, DayTask::OfSevenDays); }, SendDays<Active7Packet>};

const DayEvent DayEvent::Fifteen = {
    Opcodes::RESPONSE_ACTIVE15, [] { return Data().active15Model->OverDay(); },
    [](int day) { return TasksOf(Tables().staticActive15Pool, day, DayTask::OfFifteenDays); },
    SendDays<Active15Packet>};

/// Its tasks go by groups, not by days.
const DayEvent DayEvent::Thirty = {Opcodes::RESPONSE_ACTIVE30, nullptr, nullptr, SendDays<Active30Packet>};

const DayEvent DayEvent::Words = {Opcodes::RESPONSE_JIZI, [] { return Data().jiziModel->OverDay(); }, WordTasks,
                                  [](int id) { Send<JiZiPacket>(JiZiPacket::TASK, id); }};

Ref<DayTask> DayTask::OfSevenDays(Ref<StaticActive7Vo> row) { return Join(DayEvent::Seven, row, Data().active7Model); }

Ref<DayTask> DayTask::OfFifteenDays(Ref<StaticActive15Vo> row) {
    return Join(DayEvent::Fifteen, row, Data().active15Model);
}

// The event of these tasks has neither `today` nor `tasksOf`, so it must not be given to
// DayTaskPanel::Begin, which calls the first at once.
Ref<DayTask> DayTask::OfThirtyDays(Ref<StaticActive15Vo> row) {
    return Join(DayEvent::Thirty, row, Data().active30Model);
}

Ref<DayTask> DayTask::OfWords(Ref<StaticActive15Vo> row) { return Join(DayEvent::Words, row, Data().jiziModel); }

void DayTask::Claim() { event->send(id); }

int DayTask::Progress() { return kind == 17 || kind == 19 || kind == 28 ? param : num; }

// Without the test of `known`, a task with no entry and a target of 0 would count as reached,
// since 0 >= 0.
bool DayTask::Reached() { return known && num >= target; }

int DayTask::SortKey(int progress) {
    // The values are the order in the list, lowest first; callers subtract two of them to compare.
    enum { Unknown, Claimable, Unfinished, Claimed };
    if (!known) return Unknown;
    if (claimed) return Claimed;
    // With a target of 10, a progress of 10 gives 1 and a progress of 9 gives 2, so the finished
    // task stands higher.
    return progress >= target ? Claimable : Unfinished;
}
