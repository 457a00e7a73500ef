#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// An effect that an event of the expedition grants.
class StaticYuanZhengBuffVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int type = 0;
    COLUMN(2) int value = 0;
    COLUMN(3) int round = 0;
    COLUMN(4) std::string icon;
    COLUMN(5, Cell::Escaped{"n"}) std::string desc;
};

/// The effects of the expedition.
class StaticYuanZhengBuffPool : public TablePool<StaticYuanZhengBuffVo> {
public:
    Ref<StaticYuanZhengBuffVo> GetStaticDataVo(int id);
};
