#pragma once

#include "client/config/StaticPool.h"

/// What the next star of a hero costs.
class StaticStarUpVo : public Object {
public:
    COLUMN(0) int star = 0;
    COLUMN(1) std::string needItem;
};

/// The prices of the stars.
class StaticStarUpPool : public TablePool<StaticStarUpVo> {
public:
    Ref<StaticStarUpVo> GetStaticDataVo(int id);
};
