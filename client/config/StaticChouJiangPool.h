#pragma once

#include "client/config/StaticPool.h"

/// What recruiting costs.
class StaticChouJiangVo : public Object {
public:
    COLUMN(0) int id = 0;  // 1: a single pull, 2: ten pulls
    COLUMN(1) int huobiType = 0;
    COLUMN(2) int times = 0;
    COLUMN(3) int price = 0;  // in diamonds
};

/// The prices of recruiting.
class StaticChouJiangPool : public TablePool<StaticChouJiangVo> {
public:
    Ref<StaticChouJiangVo> GetStaticDataVo(int id);
};
