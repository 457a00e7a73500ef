#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A talk between two heroes who meet in the home, line by line.
class StaticJiaYuanTalkVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int heroid1 = 0;  // who begins
    COLUMN(2) int heroid2 = 0;
    COLUMN(3, Cell::Items{'|'}) Ref<List<std::string>> talks;
};

/// The talks in the home.
class StaticJiaYuanTalkPool : public TablePool<StaticJiaYuanTalkVo> {
public:
    /// What the first hero may begin with the second.
    RefList<StaticJiaYuanTalkVo> GetStaticDataVo(int heroid1, int heroid2);
};
