#pragma once

#include "client/config/StaticPool.h"

/// One purchase of gold.
class StaticBuyGoldVo : public Object {
public:
    COLUMN(0) int time = 0;  // the how manieth of the day, from 1
    COLUMN(1) int gold = 0;
    COLUMN(2) int rmb = 0;  // in diamonds
    COLUMN(3) int critRate = 0;
};

/// The prices of gold.
class StaticBuyGoldPool : public TablePool<StaticBuyGoldVo> {
public:
    Ref<StaticBuyGoldVo> GetStaticDataVo(int time);
};
