#pragma once

#include "client/config/StaticPool.h"

/// A tier of the arena.
class StaticJjcVo : public Object {
public:
    COLUMN(0) int startJiFen = 0;
    COLUMN(1) int endJiFen = 0;  // belongs to the tier
    COLUMN(2) int winJiFen = 0;
    COLUMN(3) std::string winReward;
    COLUMN(4) std::string rcReward;  // the daily chest
    COLUMN(5) std::string sjReward;  // what the overview shows for the tier
    COLUMN(6) std::string duanwei;
    COLUMN(7) int duanweiLevel = 0;  // tiers of one group stand together
    COLUMN(8) std::string icon;
};

/// The tiers of the arena.
class StaticJjcPool : public TablePool<StaticJjcVo> {
public:
    /// The tier of these points; the last one of the table for points outside of all tiers.
    Ref<StaticJjcVo> GetStaticDataVo(int jifen);
    /// The tiers of a group, the highest first.
    RefList<StaticJjcVo> GetStaticDataVoByLevel(int level);
};
