#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A reward for watching an advertisement.
class StaticGuangGaoVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int activeType = 0;
    COLUMN(2, Cell::Items{'#'}) OPTIONAL Ref<List<std::string>> reward2 = NewList();
};

/// The rewards for advertisements. Nothing in the game makes this table; scripts may.
class StaticGuangGaoPool : public TablePool<StaticGuangGaoVo> {
public:
    Ref<StaticGuangGaoVo> GetStaticDataVo(int id);
    RefList<StaticGuangGaoVo> GetStaticDataArrayByType(int type);
};
