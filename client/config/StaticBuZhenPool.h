#pragma once

#include "client/config/StaticPool.h"

/// The formation places that a level opens. The file's columns are not read.
class StaticBuZhenVo : public Object {
public:
    int level = 0;
    int num = 0;
    Ref<List<int>> pos = NewList();
};

/// The formation places.
class StaticBuZhenPool : public TablePool<StaticBuZhenVo> {
public:
    /// The last row whose level is not above this one.
    Ref<StaticBuZhenVo> getStaticDataVo(int level);
    /// The level that opens a place; 99 when none does.
    int getKaiFangLevel(int pos);
};
