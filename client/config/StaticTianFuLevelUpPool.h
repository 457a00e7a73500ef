#pragma once

#include "client/config/StaticPool.h"

/// What a talent's next level costs.
class StaticHeroTianFuLevelUpVo : public Object {
public:
    COLUMN(0) int id = 0;     // a talent's `levelUpId`
    COLUMN(1) int level = 0;  // the level that it has, 0 before it is learned
    COLUMN(2) int num = 0;    // in talent points
};

/// The prices of talent levels.
class StaticTianFuLevelUpPool : public TablePool<StaticHeroTianFuLevelUpVo> {
public:
    Ref<StaticHeroTianFuLevelUpVo> GetStaticDataVo(int id, int level);
};
