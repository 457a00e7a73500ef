#pragma once

#include "client/config/StaticPool.h"

/// A floor of the castle war.
class StaticChengChiVo : public Object {
public:
    COLUMN(0) int floor = 0;
    COLUMN(1) std::string name;
    COLUMN(2) std::string icon;
    COLUMN(12) std::string battleDrop;
    COLUMN(13) std::string zlDrop;
};

/// The castle war. No file fills it.
class StaticChengChiPool : public TablePool<StaticChengChiVo> {
public:
    Ref<StaticChengChiVo> GetStaticDataVo(int floor);
};
