#include "client/model/ZhanLingModel.h"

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
    const int64_t day = 24 * 3600 * 1000;
    const int64_t round = 30 * day;
    nowStartTime = startTime + (Data().GetServerTime() - startTime) / round * round;
    nowEndTime = nowStartTime + 20 * day;
    nowDisapearTime = nowStartTime + 250 * day;
}
