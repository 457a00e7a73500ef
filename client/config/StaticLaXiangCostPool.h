#pragma once

#include "client/config/StaticPool.h"

/// What the next level of a figure costs.
class StaticLaXiangCostVo : public Object {
public:
    COLUMN(0) int id = 0;  // the figure's `levelUpId`
    COLUMN(1) int level = 0;
    COLUMN(2) int gold = 0;
    COLUMN(3) int jiban = 0;
};

/// The prices of the figures' levels.
class StaticLaXiangCostPool : public TablePool<StaticLaXiangCostVo> {
public:
    Ref<StaticLaXiangCostVo> GetStaticDataVo(int id, int level);
};
