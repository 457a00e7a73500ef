#pragma once

#include "client/config/StaticPool.h"

/// A task to which a team sends heroes. Their quality and type raise its damage.
class StaticZuDuiTaskVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string name;
    COLUMN(2) int64_t tm = 0;
    COLUMN(3) int damage = 0;
    COLUMN(4) std::string drop;
    COLUMN(5) std::string icon;
    COLUMN(6) int sssDamage = 0;
    COLUMN(7) int ssDamage = 0;
    COLUMN(8) int sDamage = 0;
    COLUMN(9) int typeDamage = 0;
    COLUMN(10) int otherDamage = 0;  // percent of the damage that the whole team gets
};

/// The daily tasks of teams.
class StaticZuDuiTaskPool : public TablePool<StaticZuDuiTaskVo> {
public:
    Ref<StaticZuDuiTaskVo> GetStaticDataVo(int id);
};
