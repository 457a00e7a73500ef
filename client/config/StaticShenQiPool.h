#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// The artifact of a hero.
class StaticShenQiVo : public Object {
public:
    COLUMN(0) int templateId = 0;  // the hero's template
    COLUMN(1) int skillId = 0;
    COLUMN(2) std::string name;
    COLUMN(3, Cell::Escaped{",\""}) std::string desc;
    COLUMN(4) std::string icon;
    COLUMN(5) int jihuoCost = 0;                      // fragments that wake it
    COLUMN(6, Cell::Items{'#'}) Ref<List<int>> task;  // what must be done before
    COLUMN(7) int shuaxinCost = 0;                    // fragments for a refresh
    COLUMN(8, Cell::Escaped{",\""}) std::string desc2;
};

/// The artifacts.
class StaticShenQiPool : public TablePool<StaticShenQiVo> {
public:
    Ref<StaticShenQiVo> GetStaticDataVo(int templateId);
};
