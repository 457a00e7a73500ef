#pragma once

#include "client/config/StaticPool.h"

/// A level of the home's monument.
class StaticJiaYuanFeiQiuVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int64_t needExp = 0;
    COLUMN(2) int64_t needGold = 0;
    COLUMN(3) int heroNum = 0;
    // What a worker adds for each level, grade and colour.
    COLUMN(4) float levelAdd = 0;
    COLUMN(5) float jieAdd = 0;
    COLUMN(6) float colorAdd = 0;
    COLUMN(7) int64_t hp = 0;
    COLUMN(8) std::string reward;
    COLUMN(9) std::string icon;
};

/// The levels of the monument.
class StaticJiaYuanFeiQiuPool : public TablePool<StaticJiaYuanFeiQiuVo> {
public:
    Ref<StaticJiaYuanFeiQiuVo> GetStaticDataVo(int level);
    /// The level from which so many heroes may work; 50 for a number that no level has.
    int GetLevelByWorkNum(int workNum);
};
