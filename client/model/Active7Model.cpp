/*
 * Finds tasks of the seven-day event and tells its current day from the server clock.
 */
#include "client/model/Active7Model.h"

#include "client/config/StaticActive7Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

Ref<Active7Vo> Active7Model::GetActive(int id) {
    return cells->Find([&](const Ref<Active7Vo>& task) { return task->id == id; });
}

int Active7Model::OverDay() {
    Ref<StaticDataPool> tables = StaticDataPool::instance;
    if (!tables || !tables->staticActive7Pool || tables->staticActive7Pool->datapool->IsEmpty()) return 0;
    // One is added so that the first day is 1. With 9 whole days gone and a last row that opens on
    // day 7, 10 is cut to 7; this relies on the last row having the highest openDay.
    int64_t day = (Data().GetServerTime() - startTime) / ServerTime::Day + 1;
    return static_cast<int>(std::min<int64_t>(day, tables->staticActive7Pool->datapool->Last()->openDay));
}
