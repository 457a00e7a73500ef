#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A decoration of the home.
class StaticJiaYuanZhuangBanVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int price = 0;
    COLUMN(2) std::string icon;
    COLUMN(3) int part = 0;   // the place that the shop's preview shows it in
    COLUMN(4) int layer = 0;  // of the home's map
    COLUMN(5) int theme = 0;  // the shop's tab
    COLUMN(6) std::string desc;
    COLUMN(7) std::string eft;
    COLUMN(8, Cell::Part{0}) int width = 0;  // in cells of the map
    COLUMN(8, Cell::Part{1}) int height = 0;
    COLUMN(9) OPTIONAL int jiajuType = 1;      // 2: a visitor put it down, nobody can move it
    COLUMN(10) OPTIONAL int itemTime = 0;      // the seconds that a visitor's thing stays
    COLUMN(11) OPTIONAL std::string itemDesc;  // the notice about it, "$" being the visitor
};

/// The decorations.
class StaticJiaYuanZhuangBanPool : public TablePool<StaticJiaYuanZhuangBanVo> {
public:
    Ref<StaticJiaYuanZhuangBanVo> GetStaticDataVo(int id);
    RefList<StaticJiaYuanZhuangBanVo> GetStaticDataVoByTheme(int theme);
};
