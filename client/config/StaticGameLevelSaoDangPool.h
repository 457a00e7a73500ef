#pragma once

#include "client/config/StaticPool.h"

/// What the quick battles of a day cost.
class StaticGameLevelSaoDangVo : public Object {
public:
    COLUMN(0) int time = 0;  // the how manieth of the day, from 1
    COLUMN(1) int times = 0;
    COLUMN(2) int rmb = 0;
};

/// The prices of quick battles.
class StaticGameLevelSaoDangPool : public TablePool<StaticGameLevelSaoDangVo> {
public:
    /// None when no further battle is sold that day.
    Ref<StaticGameLevelSaoDangVo> GetStaticDataVo(int id);
};
