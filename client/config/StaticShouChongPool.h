#pragma once

#include "client/config/StaticPool.h"

/// One day of a gift pack.
class StaticShouChongVo : public Object {
public:
    COLUMN(0) int day = 0;
    COLUMN(1) std::string dropItem;
};

/// A gift pack that is handed out day by day: the one for the first recharge, or the one for seven days.
class StaticShouChongPool : public TablePool<StaticShouChongVo> {
public:
    Ref<StaticShouChongVo> GetStaticDataVo(int day);
};
