#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A reward line of an event.
class StaticActiveVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int activeType = 0;  // 4: growth fund, 7: recharge total, 8: rebate on spending
    COLUMN(2, Cell::Items{'|'}) Ref<List<int>> param;
    COLUMN(3) std::string reward;
    COLUMN(4) std::string desc;
    COLUMN(5) int week = 0;  // the level or amount to reach
    COLUMN(6) std::string icon;
    COLUMN(7) int dangci = 0;  // the tier of a recharge line
};

/// The reward lines of the growth fund, the recharge total and the rebate.
class StaticActivePool : public TablePool<StaticActiveVo> {
public:
    Ref<StaticActiveVo> GetStaticDataVoById(int id);
    RefList<StaticActiveVo> GetStaticDataVoByType(int activeType);
    /// The lines of this `week` and those of all weeks.
    RefList<StaticActiveVo> GetStaticDataVo(int activeType, int week);
    /// The lines from this day on.
    RefList<StaticActiveVo> GetStaticQianDaoVo(int activeType, int day);
    /// The recharge lines of a tier that are reached, and what comes next.
    RefList<StaticActiveVo> GetStaticLeiChongVo(int pay, int dangci);
};
