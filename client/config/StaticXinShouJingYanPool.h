#pragma once

#include "client/config/StaticPool.h"

/// A reward for new players who reach a level.
class StaticXinShouJingYanVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int level = 0;
    COLUMN(2) std::string reward;
};

/// The level rewards of new players. Their panel sorts the rows in place.
class StaticXinShouJingYanPool : public TablePool<StaticXinShouJingYanVo> {
public:
    Ref<StaticXinShouJingYanVo> GetStaticDataVo(int id);
};
