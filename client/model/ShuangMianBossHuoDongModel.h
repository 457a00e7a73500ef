#pragma once

#include "client/model/BossMeData.h"

/// The event boss with two faces. Its hit points never run out.
class ShuangMianBossHuoDongModel : public BossMeData {
public:
    KEY("startTime") int64_t startTime = 0;
    KEY("endTime") int64_t endTime = 0;
    KEY("day") int day = 0;  // the boss is another from day 4 on
    int64_t nowHp = 0;
    int64_t initHp = 0;
    int64_t nowBossDamage2 = 0;  // to the second face

    void UpdateBossData(Ref<Json> message);
    void UpdateMeData(Ref<Json> message);
};
