#pragma once

#include "client/config/StaticPool.h"

/// What a level of a skill costs.
class StaticSkillCostVo : public Object {
public:
    COLUMN(0) int id = 0;     // the skill's `costId`
    COLUMN(1) int level = 0;  // the level to buy
    COLUMN(2) int price = 0;
};

/// The prices of skill levels.
class StaticSkillCostPool : public TablePool<StaticSkillCostVo> {
public:
    /// A level that the table lacks costs what its last row says.
    Ref<StaticSkillCostVo> GetStaticDataVo(int id, int level);
};
