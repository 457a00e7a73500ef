#pragma once

#include "engine/prelude.h"

/// The player's own attacks on a boss. The three boss modes are told alike.
class BossMeData : public Object {
public:
    KEY("canAttackTime") int canAttackTime = -1;  // attacks left today
    KEY("buyTimes") int buyTimes = 0;
    KEY("todayReward") bool todayReward = false;  // the day's chest was claimed
    KEY("totalDamage") int64_t totalDamage = 0;
    KEY("todayDamage") int64_t todayDamage = 0;
    KEY("todayAttackTimes") int todayAttackTimes = 0;
    KEY("nowBossDamage") int64_t nowBossDamage = 0;

    // What each hero did, side by side.
    Ref<List<int>> heroIds = NewList();  // templates
    Ref<List<int64_t>> damages = NewList();
    Ref<List<int64_t>> recovers = NewList();

    /// The day's chest was earned by three attacks and waits.
    bool ChestDue();

protected:
    void ReadHeros(Ref<Json> message);
};
