/*
 * Maps the columns of a daily task to fields and offers a lookup by id.
 */
#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A task of each day.
class StaticEveryDayTaskVo : public Object {
public:
    COLUMN(0) int templeteId = 0;
    COLUMN(1) std::string taskName;
    COLUMN(2) int systemId = 0;
    // One cell holds three numbers. They are picked by position, counted from 0, so their order in
    // the text matters.
    COLUMN(3, Cell::Part{0}) int taskType = 0;
    COLUMN(3, Cell::Part{1}) int targetId = 0;
    COLUMN(3, Cell::Part{2}) int needTimes = 0;
    COLUMN(4) std::string reward;
    COLUMN(5) std::string icon;
};

/// The daily tasks.
class StaticEveryDayTaskPool : public TablePool<StaticEveryDayTaskVo> {
public:
    Ref<StaticEveryDayTaskVo> GetStaticDataVo(int id);
};
