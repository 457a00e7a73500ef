#pragma once

#include "client/config/StaticPool.h"

/// Rewards of the marsh war by level.
class StaticZhaoYuZhanVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) std::string battleReward;
    COLUMN(2) std::string starReward;
};

/// The marsh war. No file fills it.
class StaticZhaoYuZhanPool : public TablePool<StaticZhaoYuZhanVo> {
public:
    Ref<StaticZhaoYuZhanVo> GetStaticDataVo(int id);
};
