#pragma once

#include "client/config/StaticPool.h"

/// What a point of combat power earns in an hour of exploration.
class StaticTanSuoVo : public Object {
public:
    COLUMN(0) float exp = 0;
    COLUMN(1) float gold = 0;
};

/// The yield of explorations; one row holds it.
class StaticTanSuoPool : public TablePool<StaticTanSuoVo> {
public:
    Ref<StaticTanSuoVo> GetStaticDataVo();
};
