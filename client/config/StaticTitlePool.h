#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class AttributeVo;

/// A title that a player can wear.
class StaticTitleVo : public Object {
public:
    COLUMN(0) int id = 0;  // 200001 to 200013: the titles of the plane war
    COLUMN(1, Cell::Attributes) RefList<AttributeVo> att;
    COLUMN(2) std::string icon;
    COLUMN(3, Cell::Escaped{","}) std::string name;
    COLUMN(4, Cell::Escaped{","}) std::string desc;
    // The chat bubble of its wearer: the background and three corners.
    COLUMN(5, Cell::Part{0}) std::string duihuakuangIcon;
    COLUMN(5, Cell::Part{1}) std::string duihuakuangIconZX;
    COLUMN(5, Cell::Part{2}) std::string duihuakuangIconYX;
    COLUMN(5, Cell::Part{3}) std::string duihuakuangIconYS;
    COLUMN(6, Cell::IsNot{"0"}) bool ifShow = false;
    COLUMN(7) int groupId = 0;
    COLUMN(8) int fuwuqi = 0;  // the plane-war faction that it belongs to, or 0

    /// The crystal behind a plane-war title and the font of its number; empty for any other title.
    std::string GetWeiMianBG();
    std::string GetWeiMianFont();
};

/// The titles.
class StaticTitlePool : public TablePool<StaticTitleVo> {
public:
    Ref<StaticTitleVo> GetStaticDataVo(int id);
};
