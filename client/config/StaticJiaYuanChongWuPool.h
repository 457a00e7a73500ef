#pragma once

#include "client/config/StaticPool.h"

/// A level of the home's pet.
class StaticJiaYuanChongWuVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int64_t needExp = 0;
    COLUMN(2) int64_t needGold = 0;
    COLUMN(3) int64_t feedNeedGold = 0;
    COLUMN(4) int64_t feedNeedExp = 0;
    COLUMN(5) int64_t feedTime = 0;
    // What a worker adds for each level, grade and colour.
    COLUMN(6) float levelAdd = 0;
    COLUMN(7) float jieAdd = 0;
    COLUMN(8) float colorAdd = 0;
    COLUMN(9) int icon = 0;
    COLUMN(10) std::string wanderReward;  // what it brings home from an outing
    COLUMN(13) int heroNum = 0;
    COLUMN(14) int farmNum = 0;
    COLUMN(15) int farmUpPercent = 0;
    COLUMN(16) int renamePrice = 0;
};

/// The levels of the pet.
class StaticJiaYuanChongWuPool : public TablePool<StaticJiaYuanChongWuVo> {
public:
    Ref<StaticJiaYuanChongWuVo> GetStaticDataVo(int level);
    /// The level from which so many heroes may work; 50 for a number that no level has.
    int GetLevelByWorkNum(int workNum);
};
