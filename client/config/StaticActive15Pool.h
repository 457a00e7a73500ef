#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A task or a point chest of an event.
class StaticActive15Vo : public Object {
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
    COLUMN(8, Cell::Items{'#'})
    OPTIONAL Ref<List<std::string>> reward2 = NewList();  // of the paid track
};

/// The tasks of an event: one pool each for the 15-day, the 30-day and the word-collecting event and the battle pass.
class StaticActive15Pool : public TablePool<StaticActive15Vo> {
public:
    Ref<StaticActive15Vo> GetStaticDataVo(int id);
    /// The tasks of a day, without the chests.
    RefList<StaticActive15Vo> GetStaticDataArrayByDay(int day);
    RefList<StaticActive15Vo> GetStaticDataArrayByType(int type);
};
