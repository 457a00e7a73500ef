/*
 * Keeps the state of the 15-day event and works out its tasks from each message.
 */
#include "client/model/Active15Model.h"

#include "client/config/StaticDataPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/Active7Vo.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

void Active15Model::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // The keys are read first because nowDay decides which tasks get a tip.
    cells = Active15Vo::ReadAll(message, nowDay, Tables().staticActive15Pool);
}

Ref<Active15Vo> Active15Model::GetActive(int id) {
    return cells->Find([&](const Ref<Active15Vo>& task) { return task->id == id; });
}

// The cap is also stored: a nowDay of 17 becomes 15 for later readers.
int Active15Model::OverDay() { return nowDay = std::min(nowDay, 15); }

int64_t Active15Model::EndTime() { return startTime + 18 * ServerTime::Day; }
