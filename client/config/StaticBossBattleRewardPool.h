#pragma once

#include "client/config/StaticPool.h"

/// What a place in the boss ranking adds to the reward.
class StaticBossBattleRewardVo : public Object {
public:
    COLUMN(0) int rank = 0;
    COLUMN(1) int addPercent = 0;
};

/// The bonuses of the boss ranking.
class StaticBossBattleRewardPool : public TablePool<StaticBossBattleRewardVo> {
public:
    Ref<StaticBossBattleRewardVo> GetStaticDataVo(int rank);
};
