#pragma once

#include "client/config/StaticPool.h"

/// The stakes on a match in the finals of the plane war.
class StaticWeiMianZhanYaZhuVo : public Object {
public:
    COLUMN(0) int rank = 0;  // the match
    COLUMN(1) std::string huiZhanReward;
    COLUMN(2) std::string jueZhanReward;
    COLUMN(3) int yaZhuType = 0;  // the currency, a kind of reward
    COLUMN(4) int price1 = 0;
    COLUMN(5) int price2 = 0;
    COLUMN(6) int price3 = 0;
    COLUMN(7) std::string juezhanLoseReward;
};

/// The bets of the plane war.
class StaticWeiMianZhanYaZhuPool : public TablePool<StaticWeiMianZhanYaZhuVo> {
public:
    Ref<StaticWeiMianZhanYaZhuVo> GetStaticDataVo(int rank);
};
