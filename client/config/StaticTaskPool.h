#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A task.
class StaticTaskVo : public Object {
public:
    COLUMN(0) int templeteId = 0;
    COLUMN(1) std::string taskName;
    COLUMN(2) std::string taskDesc;
    COLUMN(3) int targetX = 0;
    COLUMN(4, Cell::Part{0}) int taskType = 0;
    COLUMN(4, Cell::Part{1}) int targetId = 0;
    COLUMN(4, Cell::Part{2}) int needTimes = 0;
    COLUMN(5) std::string reward;
    COLUMN(7) std::string dialog;
};

/// The tasks of the story. No file fills the table.
class StaticTaskPool : public TablePool<StaticTaskVo> {
public:
    Ref<StaticTaskVo> GetStaticDataVo(int id);
};
