#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A camp of the camp war.
class StaticZhenYingListVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string name;
    COLUMN(2) int heroid = 0;
    COLUMN(3) std::string icon;                                // how the names of its pictures and its figure begin
    COLUMN(4, Cell::Items{'|'}) Ref<List<std::string>> talks;  // the lines of its mascot
};

/// The camps.
class StaticZhenYingListPool : public TablePool<StaticZhenYingListVo> {
public:
    Ref<StaticZhenYingListVo> GetStaticDataVo(int id);
};
