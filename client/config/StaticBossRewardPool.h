#pragma once

#include "client/config/StaticPool.h"

/// The reward of a place in the ranking of one boss.
class StaticBossRewardVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int rank = 0;
    COLUMN(2) std::string reward;
};

/// Boss rewards by place. No file fills it.
class StaticBossRewardPool : public TablePool<StaticBossRewardVo> {
public:
    Ref<StaticBossRewardVo> GetStaticDataVo(int id, int rank);
};
