#pragma once

#include "client/config/StaticPool.h"

/// How many elixir points a hero of a level may take, by base attribute.
class StaticHeroDanYaoVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int liliang = 0;
    COLUMN(2) int zhili = 0;
    COLUMN(3) int mingjie = 0;
    COLUMN(4) int tizi = 0;
    COLUMN(5) int rengxing = 0;
    COLUMN(6) OPTIONAL int zhuanshen = 0;  // the player's rebirths that the row is for
};

/// The limits of the elixirs.
class StaticHeroDanYaoPool : public TablePool<StaticHeroDanYaoVo> {
public:
    /// For the player's rebirths; a count without rows has no limits at all.
    Ref<StaticHeroDanYaoVo> GetStaticDataVo(int level);
};
