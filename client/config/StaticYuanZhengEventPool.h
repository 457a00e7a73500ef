#pragma once

#include "client/config/StaticPool.h"

/// What can stand on a place of the expedition's maze.
class StaticYuanZhengEventVo : public Object {
public:
    COLUMN(0) int id = 0;    // 1000001: the chest of every 100 steps
    COLUMN(1) int type = 0;  // 1, 2, 11, 12: fights, 3: the temple, 5 to 8: Pandora, 9, 10, 13: the sphinx
    COLUMN(2) int rate = 0;
    COLUMN(3) std::string param;
    COLUMN(4) std::string reward;
    COLUMN(5) std::string icon;
    COLUMN(6) std::string desc;
};

/// The events of the expedition.
class StaticYuanZhengEventPool : public TablePool<StaticYuanZhengEventVo> {
public:
    Ref<StaticYuanZhengEventVo> GetStaticDataVo(int id);
};
