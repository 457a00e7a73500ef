#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// An exchange of collected words: the item and the number of each of four words, and what they bring.
class StaticJiZiDuiHuanVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1, Cell::Part{0}) int guid = 0;
    COLUMN(1, Cell::Part{1}) int gunum = 0;
    COLUMN(2, Cell::Part{0}) int daiid = 0;
    COLUMN(2, Cell::Part{1}) int dainum = 0;
    COLUMN(3, Cell::Part{0}) int zhanid = 0;
    COLUMN(3, Cell::Part{1}) int zhannum = 0;
    COLUMN(4, Cell::Part{0}) int zhengid = 0;
    COLUMN(4, Cell::Part{1}) int zhengnum = 0;
    COLUMN(5) std::string reward;
    COLUMN(6) int limitTime = 0;  // how often it can be made
};

/// The exchanges of the word collection.
class StaticJiZiDuiHuanPool : public TablePool<StaticJiZiDuiHuanVo> {
public:
    Ref<StaticJiZiDuiHuanVo> GetStaticDataVo(int id);
};
