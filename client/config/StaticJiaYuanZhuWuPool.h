#pragma once

#include "client/config/StaticPool.h"

/// A level of the home's main house.
class StaticJiaYuanZhuWuVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int64_t needExp = 0;   // for the next level
    COLUMN(2) int64_t needGold = 0;  // likewise
    COLUMN(3) int heroNum = 0;       // how many heroes may work in the house
    COLUMN(4) int nongtianNum = 0;   // and on the farm
    COLUMN(5) int zhuwulevelAdd = 0;
    // What a worker adds for each level, grade and colour.
    COLUMN(6) float levelAdd = 0;
    COLUMN(7) float jieAdd = 0;
    COLUMN(8) float colorAdd = 0;
    COLUMN(9) std::string icon;
};

/// The levels of the main house.
class StaticJiaYuanZhuWuPool : public TablePool<StaticJiaYuanZhuWuVo> {
public:
    Ref<StaticJiaYuanZhuWuVo> GetStaticDataVo(int level);
    /// The level from which so many heroes may work in the house; 50 for a number that no level has.
    int GetLevelByWorkNum(int workNum);
    /// The same for the farm.
    int GetLevelByNongTianNum(int workNum);
};
