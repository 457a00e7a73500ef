/*
 * Describes the tasks of the camp war as rows of a table, with one lookup by id and one by opening
 * day.
 */
#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A task of the camp war.
class StaticZhenYingZhanTaskVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int type = 0;
    // Column 2 holds two numbers in one cell: part 0 comes here, part 1 goes to targetNum.
    COLUMN(2, Cell::Part{0}) int param1 = 0;
    COLUMN(2, Cell::Part{1}) int targetNum = 0;
    COLUMN(3) std::string reward;
    COLUMN(4) std::string desc;
    COLUMN(5) int jifen = 0;
    COLUMN(6) std::string icon;
    COLUMN(7) int openDay = 0;
};

/// The tasks of the camp war.
class StaticZhenYingZhanTaskPool : public TablePool<StaticZhenYingZhanTaskVo> {
public:
    Ref<StaticZhenYingZhanTaskVo> GetStaticDataVo(int id);
    RefList<StaticZhenYingZhanTaskVo> GetStaticDataArrayByDay(int day);
};
