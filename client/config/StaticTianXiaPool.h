#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A city of the realm map.
class StaticTianXiaVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string cityName;
    COLUMN(11) int x = 0;
    COLUMN(12) int y = 0;
    COLUMN(13) int zlAdd = 0;
    COLUMN(14) int level = 0;
    COLUMN(15) int zdlLimit = 0;
    COLUMN(16) std::string battleDrop;
    COLUMN(17) std::string zlDrop;
    COLUMN(17, Cell::Part{2}) int zlYingBi = 0;
};

/// The realm map. No file fills it.
class StaticTianXiaPool : public TablePool<StaticTianXiaVo> {
public:
    Ref<StaticTianXiaVo> GetStaticDataVo(int id);
};
