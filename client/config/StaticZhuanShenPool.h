#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// What a rebirth asks for, and what it gives while it is in force.
class StaticZhuanShenVo : public Object {
public:
    COLUMN(0) int id = 0;     // the rebirth count
    COLUMN(1) int level = 0;  // the role level it needs
    COLUMN(2) int openLevel = 0;
    COLUMN(3, Cell::Items{'#'}) Ref<List<int>> taskIds;
    COLUMN(4) int bossId = 0;
    COLUMN(5) int lianxuNum = 0;  // fights of one continuous challenge
    COLUMN(6) int shuxing = 0;    // percent on all attributes
    COLUMN(7) int speed = 0;      // the highest battle speed
    // Below this role level the role earns so many percent more experience.
    COLUMN(8, Cell::Part{0, '#'}) int expLevel = 0;
    COLUMN(8, Cell::Part{1, '#'}) int expBuff = 0;
    COLUMN(9) std::string desc;
    COLUMN(10) int startLevel = 0;

    void AfterRead();
};

/// The rebirths.
class StaticZhuanShenPool : public TablePool<StaticZhuanShenVo> {
public:
    Ref<StaticZhuanShenVo> GetStaticDataVo(int id);
};
