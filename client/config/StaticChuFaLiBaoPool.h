#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A pack that is offered for a while when something happens in the game.
class StaticChuFaLiBaoVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1, Cell::Part{0}) int type = 0;  // what triggers it
    COLUMN(1, Cell::Part{1}) int param = 0;
    COLUMN(2) int chongzhiId = 0;
    COLUMN(3) int64_t duration = 0;  // in seconds
    COLUMN(4, Cell::Escaped{","}) std::string desc;
    COLUMN(5) std::string dropItems;
    COLUMN(6) int chongzhiIdYuanJia = 0;
    COLUMN(7, Cell::Is{"1"}) bool chufa = false;  // looked at after battles
};

/// The triggered packs.
class StaticChuFaLiBaoPool : public TablePool<StaticChuFaLiBaoVo> {
public:
    Ref<StaticChuFaLiBaoVo> GetStaticDataVo(int id);
    /// The packs whose `chufa` equals the lowest bit of the flag.
    RefList<StaticChuFaLiBaoVo> GetStaticDataListByChuFa(int flag);
    RefList<StaticChuFaLiBaoVo> GetStaticDataListByType(int type);
};
