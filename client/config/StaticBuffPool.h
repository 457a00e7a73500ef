#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A buff as the battle view shows it.
class StaticBuffVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string name;
    COLUMN(2) int buffType = 0;
    COLUMN(3) std::string icon;
    COLUMN(6, Cell::IsOne) bool canDuiDie = false;  // its stacks are counted
};

/// The buffs.
class StaticBuffPool : public TablePool<StaticBuffVo> {
public:
    Ref<StaticBuffVo> GetStaticDataVo(int id);
};
