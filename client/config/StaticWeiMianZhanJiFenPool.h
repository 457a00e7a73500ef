#pragma once

#include "client/config/StaticPool.h"

/// The daily chests while the plane war selects its fighters.
class StaticWeiMianZhanJiFenVo : public Object {
public:
    COLUMN(8) std::string dailyReward1;
    COLUMN(9) std::string dailyReward3;
    COLUMN(10) std::string dailyReward5;
};

/// The selection chests of the plane war.
class StaticWeiMianZhanJiFenPool : public TablePool<StaticWeiMianZhanJiFenVo> {
public:
    Ref<StaticWeiMianZhanJiFenVo> vo;  // the first row, the only one that counts

    void AddData(Ref<List<std::string>> lines) override;
};
