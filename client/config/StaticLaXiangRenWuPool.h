#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A task of the figure hall's dungeons.
class StaticLaXiangRenWuVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1, Cell::Part{0}) int tiaojian = 0;
    COLUMN(1, Cell::Part{1}) int maxNum = 0;  // the count that completes it
    COLUMN(2, Cell::Items{'#', Cell::Empty::Skip}) Ref<List<std::string>> drop;
    COLUMN(3) std::string desc;
    COLUMN(4) std::string icon;
};

/// The tasks of the figure hall's dungeons.
class StaticLaXiangRenWuPool : public TablePool<StaticLaXiangRenWuVo> {
public:
    Ref<StaticLaXiangRenWuVo> GetStaticDataVo(int id);
};
