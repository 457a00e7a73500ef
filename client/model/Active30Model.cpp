/*
 * Keeps the state of the 30-day event, whose tasks are the same type as those of the 15-day one.
 */
#include "client/model/Active30Model.h"

#include "client/config/StaticDataPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

void Active30Model::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // Only the tasks of the first day call for attention.
    cells = Active15Vo::ReadAll(message, 1, Tables().staticActive30Pool);
}

Ref<Active15Vo> Active30Model::GetActive(int id) {
    return cells->Find([&](const Ref<Active15Vo>& task) { return task->id == id; });
}

// The division is done in whole numbers before the cast, so two and a half days give 2, and the
// first day gives 0.
float Active30Model::OverDay() { return static_cast<float>((Data().GetServerTime() - startTime) / ServerTime::Day); }
