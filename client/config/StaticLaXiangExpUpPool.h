#pragma once

#include "client/config/StaticPool.h"

/// A level of the player's own figure.
class StaticLaXiangExpUpVo : public Object {
public:
    COLUMN(0) int nowLevel = 0;
    COLUMN(1) int needExp = 0;          // for the next level
    COLUMN(2) std::string AttributeUp;  // six attributes with their values
};

/// The levels of the player's own figure.
class StaticLaXiangExpUpPool : public TablePool<StaticLaXiangExpUpVo> {
public:
    Ref<StaticLaXiangExpUpVo> GetStaticDataVo(int level);
};
