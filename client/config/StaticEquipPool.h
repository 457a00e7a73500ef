#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class AttributeVo;

/// A kind of equipment.
class StaticEquipVo : public Object {
public:
    COLUMN(0) int id = 0;
    COLUMN(1) int templateId = 0;
    COLUMN(2) std::string name;
    COLUMN(3) std::string icon;
    COLUMN(4) int color = 0;     // the quality, 0 to 7
    COLUMN(5) int wareType = 0;  // 1 to 9
    COLUMN(6, StaticEquipVo::ReadAttributes) RefList<AttributeVo> att1;
    COLUMN(7, StaticEquipVo::ReadAttributes) RefList<AttributeVo> att2;
    COLUMN(8, StaticEquipVo::ReadAttributes) RefList<AttributeVo> att3;
    COLUMN(9, StaticEquipVo::ReadAttributes) RefList<AttributeVo> att4;
    COLUMN(10) int taozhuangId = 0;  // its set, or 0
    COLUMN(11) int ronglian = 0;     // what smelting it yields
    COLUMN(12) int zhuangdeng = 0;   // the level that it needs
    COLUMN(13, Cell::Escaped{",\""}) std::string desc1;
    COLUMN(14, Cell::Escaped{",\""}) std::string desc;
    COLUMN(17) OPTIONAL int zhuanshen = 0;

    RefList<AttributeVo> atts = NewList();  // the first of each group
    int warePos = 0;                        // the place where it is worn: types 7 and 9 share place 7

    /// "kind|unused|amount#..."; none for "0|0" and "0#0".
    NOT_FOR_SCRIPTS static void ReadAttributes(const Cells& in, int column, RefList<AttributeVo>& field);
    void AfterRead();
};

/// The equipment.
class StaticEquipPool : public TablePool<StaticEquipVo> {
public:
    Ref<StaticEquipVo> GetStaticDataVo(int id);
    /// The pieces of a set; none for 0.
    RefList<StaticEquipVo> GetTaoZhuangData(int taoZhuangId);
    /// The set pieces for one place that belong to the player's rebirth count.
    RefList<StaticEquipVo> GetTaoZhuangByPos(int pos);
};
