#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A task or a point chest of the seven-day event.
class StaticActive7Vo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int activeType = 0;  // 21: a chest for points
    COLUMN(2, Cell::Part{0}) int param1 = 0;
    COLUMN(2, Cell::Part{1}) int targetNum = 0;
    COLUMN(3) std::string reward;
    COLUMN(4) std::string desc;
    COLUMN(5) int jifen = 0;
    COLUMN(6) std::string icon;
    COLUMN(7) int openDay = 0;  // from 1
};

/// The seven-day event.
class StaticActive7Pool : public TablePool<StaticActive7Vo> {
public:
    Ref<StaticActive7Vo> GetStaticDataVo(int id);
    /// The tasks of a day, without the chests.
    RefList<StaticActive7Vo> GetStaticDataArrayByDay(int day);
    RefList<StaticActive7Vo> GetStaticDataArrayByType(int type);
};
