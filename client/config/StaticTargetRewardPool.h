#pragma once

#include "client/config/StaticPool.h"

/// A reward on the stage map, for reaching a stage.
class StaticTargetRewardVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) std::string reward;
};

/// The rewards along the stage line.
class StaticTargetRewardPool : public TablePool<StaticTargetRewardVo> {
public:
    Ref<StaticTargetRewardVo> GetStaticDataVo(int level);
};
