#pragma once

#include "client/config/StaticPool.h"

/// What the synthesis of heroes costs and how often it succeeds.
class StaticHeroHeChengVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int boxId = 0;
    COLUMN(2) int xuejingPrice = 0;
    COLUMN(3) int jibanPrice = 0;
    COLUMN(4) int exp = 0;
    COLUMN(6) int boxRate = 0;
    COLUMN(7) int sss = 0;  // the chance in percent, before the player's bonus
};

/// The settings of the synthesis; the game uses row 1.
class StaticHeroHeChengPool : public TablePool<StaticHeroHeChengVo> {
public:
    Ref<StaticHeroHeChengVo> GetStaticDataVo(int id);
};
