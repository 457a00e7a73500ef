/*
 * Joins the player's own attack record with the event's running time and the boss's hit points,
 * each updated apart.
 */
#pragma once

#include "client/model/BossMeData.h"

/// The event boss.
class BossHuoDongModel : public BossMeData {
public:
    KEY("startTime") int64_t startTime = 0;
    KEY("endTime") int64_t endTime = 0;
    KEY("nowHp") int64_t nowHp = 0;
    KEY("initHp") int64_t initHp = 0;

    READS_KEYS void UpdateBossData(Ref<Json> message);
    void UpdateMeData(Ref<Json> message);
};
