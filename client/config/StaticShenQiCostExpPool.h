#pragma once

#include "client/config/StaticPool.h"

/// The experience that an artifact needs at a level.
class StaticShenQiCostExpVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int needExp = 0;
};

/// The experience of the artifacts' levels.
class StaticShenQiCostExpPool : public TablePool<StaticShenQiCostExpVo> {
public:
    Ref<StaticShenQiCostExpVo> GetStaticDataVo(int level);
};
