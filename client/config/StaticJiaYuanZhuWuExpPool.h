#pragma once

#include "client/config/StaticPool.h"

/// The home experience of a player's level and rebirths.
class StaticJiaYuanZhuWuExpVo : public Object {
public:
    COLUMN(0) int level = 0;
    COLUMN(1) int zhuansheng = 0;
    COLUMN(2) int64_t exp = 0;
};

/// The home experience by level and rebirths.
class StaticJiaYuanZhuWuExpPool : public TablePool<StaticJiaYuanZhuWuExpVo> {
public:
    Ref<StaticJiaYuanZhuWuExpVo> GetStaticDataVo(int level, int zhuansheng);
};
