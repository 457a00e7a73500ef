#pragma once

#include "client/config/StaticPool.h"

/// A rule's numbers.
class StaticCommonVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int param1 = 0;
    COLUMN(2) int param2 = 0;
    COLUMN(3) int param3 = 0;
    COLUMN(4) int param4 = 0;
    COLUMN(5) std::string desc;
};

/// Common parameters. No file fills it.
class StaticCommonPool : public TablePool<StaticCommonVo> {
public:
    Ref<StaticCommonVo> GetStaticDataVo(int id);
};
