#pragma once

#include "client/config/StaticPool.h"

/// A level of a farm plot.
class StaticJiaYuanNongTianVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int64_t needExp = 0;
    COLUMN(2) int64_t needGold = 0;
    COLUMN(3) std::string reward;
    COLUMN(4) int fleshGold = 0;  // the price of another crop
    COLUMN(5) int fleshTime = 0;  // how often the crop can be changed
    COLUMN(6) int getExp = 0;
    // What the worker adds for each level, grade and colour.
    COLUMN(7) float levelAdd = 0;
    COLUMN(8) float jieAdd = 0;
    COLUMN(9) float colorAdd = 0;
    COLUMN(10) std::string icon;
    COLUMN(11) int heroNum = 0;
};

/// The levels of the farm plots.
class StaticJiaYuanNongTianPool : public TablePool<StaticJiaYuanNongTianVo> {
public:
    Ref<StaticJiaYuanNongTianVo> GetStaticDataVo(int level);
    /// The level from which so many heroes may work; 50 for a number that no level has.
    int GetLevelByWorkNum(int workNum);
};
