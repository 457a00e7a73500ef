#pragma once

#include "client/config/StaticPool.h"

/// The reward of a band of ranks in the plane war.
class StaticWeiMianZhanRankRewardVo : public Object {
public:
    COLUMN(0) int rankStart = 0;
    COLUMN(1) int rankEnd = 0;  // inclusive
    COLUMN(2) std::string reward;
};

/// The rank rewards of the plane war.
class StaticWeiMianZhanRankRewardPool : public TablePool<StaticWeiMianZhanRankRewardVo> {
public:
    /// Ranks above 1000 are asked for as 1001.
    Ref<StaticWeiMianZhanRankRewardVo> GetStaticDataVo(int rank);
};
