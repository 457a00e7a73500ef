#pragma once

#include "engine/prelude.h"

/// The endless tower.
class WuJingModel : public Object {
public:
    KEY("level") int level = 0;  // the highest floor cleared
    KEY("times") int times = 0;
    KEY("buyTimes") int buyTimes = 0;
    KEY("saodangTime") int saodangTime = 0;  // sweeps left
    KEY("attackTime") int attackTime = 0;    // challenges of one floor today
    KEY("jianBuff") int jianBuff = 0;

    /// Message 1080.
    READS_KEYS void Update(Ref<Json> message);
};
