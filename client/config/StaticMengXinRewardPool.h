#pragma once

#include "client/config/StaticPool.h"

/// A reward that is sold cheaply.
class StaticMengXinRewardVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) std::string reward;
    COLUMN(2) OPTIONAL std::string desc;
    COLUMN(3) OPTIONAL std::string icon1;
    COLUMN(4) OPTIONAL std::string icon2;
};

/// The newcomers' opening or daily rewards, or the discount boxes.
class StaticMengXinRewardPool : public TablePool<StaticMengXinRewardVo> {
public:
    Ref<StaticMengXinRewardVo> GetStaticDataVo(int id);
};
