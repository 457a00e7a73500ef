#pragma once

#include "client/config/StaticPool.h"

/// What strengthening to a level costs.
class StaticStrengPriceVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int needGold = 0;
    COLUMN(2) OPTIONAL int xilianRmb = 0;  // of reforging, in diamonds
};

/// The prices of strengthening.
class StaticEquipStrengPool : public TablePool<StaticStrengPriceVo> {
public:
    /// None above the highest level.
    Ref<StaticStrengPriceVo> GetStaticDataVo(int level);
};
