#pragma once

#include "client/config/StaticPool.h"

/// What an artifact of a level gives, and what the level costs.
class StaticShenQiLevelVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int addExp = 0;
    COLUMN(2) int shengming = 0;
    COLUMN(3) int wugong = 0;
    COLUMN(4) int fagong = 0;
    COLUMN(5) int wufang = 0;
    COLUMN(6) int fafang = 0;
    COLUMN(7) float kangbao = 0;  // percent
    COLUMN(8) int costSuiPian = 0;
    COLUMN(9) int costJiBan = 0;
    COLUMN(10) int color = 0;

    /// The value of an attribute as the player reads it; empty for one that artifacts don't give.
    std::string GetAttByType(int type);
};

/// The levels of the artifacts.
class StaticShenQiLevelPool : public TablePool<StaticShenQiLevelVo> {
public:
    Ref<StaticShenQiLevelVo> GetStaticDataVo(int level);
};
