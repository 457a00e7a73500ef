#pragma once

#include "client/config/StaticPool.h"

/// What the player's next talent point costs.
class StaticHeroTianFuDianVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int maxNum = 0;
    COLUMN(2) int buyTimes = 0;  // the purchase with this price
    COLUMN(3) int gold = 0;
};

/// The prices of talent points.
class StaticTianFuDianPool : public TablePool<StaticHeroTianFuDianVo> {
public:
    Ref<StaticHeroTianFuDianVo> GetStaticDataVo(int level);
    Ref<StaticHeroTianFuDianVo> getStaticDataPriceVo(int buyTimes);
};
