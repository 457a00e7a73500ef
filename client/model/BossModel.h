#pragma once

#include "client/model/BossMeData.h"

/// The world boss.
class BossModel : public BossMeData {
public:
    KEY("bossAttackTime") int64_t bossAttackTime = 0;  // until then nobody can attack
    KEY("level") int level = 0;
    KEY("nowHp") int64_t nowHp = 0;

    void UpdateBossData(Ref<Json> message);
    void UpdateMeData(Ref<Json> message);
};
