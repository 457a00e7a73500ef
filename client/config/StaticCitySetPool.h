#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// A province and its cities.
class StaticCitySetVo : public Object {
public:
    COLUMN(0) std::string name1;
    COLUMN(1, Cell::Items{'#', Cell::Empty::Skip}) Ref<List<std::string>> name2;
};

/// The cities that a player can name as home.
class StaticCitySetPool : public TablePool<StaticCitySetVo> {
public:
    Ref<List<std::string>> cityname1 = NewList();  // all provinces

    Ref<StaticCitySetVo> GetStaticDataVo(std::string name1);

protected:
    NOT_FOR_SCRIPTS void AddRow(const Cells& cells) override;
};
