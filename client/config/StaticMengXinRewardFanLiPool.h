#pragma once

#include "client/config/StaticPool.h"

/// What a newcomer gets back for spending.
class StaticMengXinRewardFanLiVo : public Object {
public:
    COLUMN(0) int cost = 0;  // the amount spent; it names the row
    COLUMN(1) std::string reward;
};

/// The rebates for newcomers.
class StaticMengXinRewardFanLiPool : public TablePool<StaticMengXinRewardFanLiVo> {
public:
    Ref<StaticMengXinRewardFanLiVo> GetStaticDataVo(int cost);
};
