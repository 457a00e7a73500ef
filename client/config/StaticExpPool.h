#pragma once

#include "client/config/StaticPool.h"

/// The experience that a level needs, and what a consumed hero gives to a hero of this level.
class StaticExpVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int roleExp = 0;
    COLUMN(2) int heroExp = 0;
    // By the quality of the consumed hero.
    COLUMN(4) int exp1 = 0;
    COLUMN(5) int exp2 = 0;
    COLUMN(6) int exp3 = 0;
    COLUMN(7) int exp4 = 0;
    COLUMN(8) int exp5 = 0;
    COLUMN(9) int exp6 = 0;
    COLUMN(10) int exp7 = 0;
    COLUMN(11) int expMid = 0;  // of the hero that is made for it
};

/// The experience table.
class StaticExpPool : public TablePool<StaticExpVo> {
public:
    Ref<StaticExpVo> GetStaticDataVo(int id);
};
