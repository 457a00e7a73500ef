/*
 * Reads the battle pass from a message and then derives the dates of the current round from them.
 */
#include "client/model/ZhanLingModel.h"

#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

void ZhanLingModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    GetTime();
}

Ref<ZhanLingVo> ZhanLingModel::GetActive(int id) {
    return cells->Find([&](auto& step) { return step->id == id; });
}

void ZhanLingModel::GetTime() {
    const int64_t round = 30 * ServerTime::Day;
    // Whole division drops the unfinished round: 65 days after startTime, 65 / 30 * 30 gives day
    // 60.
    nowStartTime = startTime + (Data().GetServerTime() - startTime) / round * round;
    nowEndTime = nowStartTime + 20 * ServerTime::Day;
    nowDisapearTime = nowStartTime + 250 * ServerTime::Day;
}
