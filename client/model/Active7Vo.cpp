/*
 * Reads event tasks from messages and decides by their table rows whether a reward can be claimed.
 * Both kinds of task ask for an open day, an unclaimed reward and a count that reaches the target.
 */
#include "client/model/Active7Vo.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticActive7Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/model/Active7Model.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

void Active7Vo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    UpdateTip();
}

void Active7Vo::UpdateTip() {
    Ref<StaticActive7Pool> table = Tables().staticActive7Pool;
    Ref<StaticActive7Vo> row = table ? table->GetStaticDataVo(id) : nullptr;
    // The day comes from the clock, so a tip can change without a new message. Without a row the
    // former tip stays.
    if (row) tip = Data().active7Model->OverDay() >= row->openDay && !hadGetReward && num >= row->targetNum;
}

void Active7Vo::UpdateJueXing(Ref<Json> message) {
    JsonReader in(message);
    in.Read("a", id);
    in.Read("b", num);
    in.Read("c", param);
}

void Active15Vo::Update(Ref<Json> message, int day, Ref<StaticActive15Pool> table) {
    constexpr int LAST_DAY = 15;
    ReadKeys(this, message);
    Ref<StaticActive15Vo> row = table ? table->GetStaticDataVo(id) : nullptr;
    // The row is looked up by the id just read; without one the tip is not touched.
    if (!row) return;
    bool countsParam = row->activeType == 17 || row->activeType == 19 || row->activeType == 28;
    // Types 17, 19 and 28 compare param: with num 3, param 5 and target 5 they get a tip, other
    // types do not. From day 16 on there are no tips.
    tip = day <= LAST_DAY && day >= row->openDay && !hadGetReward && (countsParam ? param : num) >= row->targetNum;
}

RefList<Active15Vo> Active15Vo::ReadAll(Ref<Json> message, int day, Ref<StaticActive15Pool> table) {
    RefList<Json> items;
    JsonReader(message).Read("als", items);
    RefList<Active15Vo> tasks = NewList();
    for (const Ref<Json>& item : *items) {
        Ref<Active15Vo> task = New<Active15Vo>();
        task->Update(item, day, table);
        tasks->Add(task);
    }
    return tasks;
}
