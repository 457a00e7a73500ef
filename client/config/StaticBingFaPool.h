#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class StaticAttributeListVo;

/// One level of a tactic.
class StaticBingFaVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int level = 0;
    COLUMN(2) std::string name;  // with the level behind it
    COLUMN(3) std::string icon;
    COLUMN(4, Cell::AttributeList) Ref<StaticAttributeListVo> attribute;
    COLUMN(5) int upNeedNum = 0;
    COLUMN(6) int upNeedGongXian = 0;
    COLUMN(7) int upNeedGold = 0;
    COLUMN(8) int maxLevel = 0;
    COLUMN(9) int sellRmb = 0;
    COLUMN(10) int sellGold = 0;

    void AfterRead();
};

/// The tactics. No file fills it.
class StaticBingFaPool : public TablePool<StaticBingFaVo> {
public:
    Ref<StaticBingFaVo> GetStaticDataVo(int id, int level);
};
