#pragma once

#include "client/config/StaticPool.h"

/// The experience that a level needs.
class StaticLevelUpExpVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int roleUpNeedExp = 0;
    COLUMN(2) int heroUpNeedExp = 0;
    COLUMN(4) int exp1 = 0;
    COLUMN(5) int exp2 = 0;
    COLUMN(6) int exp3 = 0;
    COLUMN(7) int exp4 = 0;
    COLUMN(8) int exp5 = 0;
    COLUMN(9) int exp6 = 0;
    COLUMN(10) int exp7 = 0;
};

/// The experience of the heroes' levels. `StaticExpPool` reads the same file.
class StaticLevelUpPool : public TablePool<StaticLevelUpExpVo> {
public:
    /// What a hero of this level needs for the next one; more than anybody has where the table ends.
    int GetStaticDataVo(int level);
};
