#pragma once

#include "client/config/StaticPool.h"

/// The rewards for 1, 3 and 5 won bets on simulated battles.
class StaticMoNiZhanRewardVo : public Object {
public:
    COLUMN(0) std::string reward1;
    COLUMN(1) std::string reward3;
    COLUMN(2) std::string reward5;
};

/// The rewards of the simulated battles; one row holds them all.
class StaticMoNiZhanRewardPool : public TablePool<StaticMoNiZhanRewardVo> {
public:
    Ref<StaticMoNiZhanRewardVo> GetStaticDataVo();
};
