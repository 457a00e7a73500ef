#pragma once

#include "client/config/StaticPool.h"

/// A day of the weekly sign-in.
class StaticZhouQianDaoVo : public Object {
public:
    COLUMN(0) int day = 0;
    COLUMN(1) std::string reward;
};

/// The weekly sign-in.
class StaticZhouQianDaoPool : public TablePool<StaticZhouQianDaoVo> {
public:
    Ref<StaticZhouQianDaoVo> GetStaticDataVo(int day);
};
