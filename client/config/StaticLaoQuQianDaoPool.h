#pragma once

#include "client/config/StaticPool.h"

/// One day of the sign-in on the old servers.
class StaticLaoQuQianDaoVo : public Object {
public:
    COLUMN(0) int day = 0;
    COLUMN(1) std::string reward;
};

/// The sign-in on the old servers.
class StaticLaoQuQianDaoPool : public TablePool<StaticLaoQuQianDaoVo> {
public:
    Ref<StaticLaoQuQianDaoVo> GetStaticDataVo(int day);
};
