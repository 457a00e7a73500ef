#pragma once

#include "engine/prelude.h"

/// What old servers get: a sign-in, and more experience.
class LaoQuVo : public Object {
public:
    KEY("a") int rewardTimes = 0;
    KEY("b") bool reward = false;  // today's was claimed
    KEY("c") bool openLaoQuReward = false;
    KEY("d") bool openLaoQuExp = false;
    KEY("e") int attackTimes = 0;  // battles today
    int addExp = 0;                // in percent

    void Update(Ref<Json> message);
};
