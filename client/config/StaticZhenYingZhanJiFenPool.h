#pragma once

#include "client/config/StaticPool.h"

/// The points and rewards of camp-war fights.
class StaticZhenYingZhanJiFenVo : public Object {
public:
    COLUMN(0) int battleJiFen = 0;
    COLUMN(1) int winJiFen = 0;
    COLUMN(2) int lianShengJiFen = 0;
    COLUMN(3) int zhuGongJiFen = 0;
    COLUMN(4) int zhuGongLianShengJiFen = 0;
    COLUMN(5) int zhongJieLianShengXiShu = 0;
    COLUMN(6) std::string luXianWinReward;
    COLUMN(7) std::string luXianLoseReward;
    COLUMN(8) std::string huiZhanWinReward;
    COLUMN(9) std::string huiZhanLoseReward;
    COLUMN(10) int jueZhanJiFen = 0;
    COLUMN(11) int jueZhanJiFenXiShu = 0;
    COLUMN(12) std::string jueZhanWinReward;
    COLUMN(13) std::string jueZhanLoseReward;
};

/// The points of the camp war.
class StaticZhenYingZhanJiFenPool : public TablePool<StaticZhenYingZhanJiFenVo> {
public:
    Ref<StaticZhenYingZhanJiFenVo> vo;  // the first row, the only one that counts

    void AddData(Ref<List<std::string>> lines) override;
};
