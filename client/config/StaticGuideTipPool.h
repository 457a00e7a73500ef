#pragma once

#include "client/config/StaticPool.h"

/// A tip beside a newly opened button.
class StaticGuideTipVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string desc;
    COLUMN(2) int level = 0;
    COLUMN(3) OPTIONAL int repeatLevel = 0;
    COLUMN(4) OPTIONAL std::string repeatDesc;
    COLUMN(5) OPTIONAL int flyId = -1;
    COLUMN(6) OPTIONAL std::string flyIcon;
    COLUMN(7) OPTIONAL std::string flyDesc;
};

/// The tips of newly opened buttons.
class StaticGuideTipPool : public TablePool<StaticGuideTipVo> {
public:
    Ref<StaticGuideTipVo> GetStaticDataVo(int id);
};
