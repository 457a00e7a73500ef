#include "client/model/BossModel.h"

#include "engine/reflect/Records.h"

namespace {
constexpr int MAX_LEVEL = 350;  // the last row of the boss table
}

void BossModel::UpdateBossData(Ref<Json> message) {
    ReadKeys(this, message);
    level = std::min(level, MAX_LEVEL);
}

void BossModel::UpdateMeData(Ref<Json> message) {
    ReadKeys<BossMeData>(this, message);
    ReadHeros(message);
}
