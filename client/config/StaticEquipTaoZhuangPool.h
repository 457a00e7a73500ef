#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class AttributeVo;

/// One bonus of a set: how many pieces it needs and what it gives.
class TaozhuangAttributeVo : public Object {
public:
    TaozhuangAttributeVo();

    int num = 0;
    Ref<AttributeVo> _att;

    void ParseValue(int n, Ref<AttributeVo> att);
};

/// A set of equipment.
class StaticEquipTaoZhuangVo : public Object {
public:
    COLUMN(0) int id = 0;
    // The bonuses for 2 to 8 pieces; empty references where there is none.
    COLUMN(1, StaticEquipTaoZhuangVo::ReadBonus) RefList<AttributeVo> att2;
    COLUMN(2, StaticEquipTaoZhuangVo::ReadBonus) RefList<AttributeVo> att3;
    COLUMN(3, StaticEquipTaoZhuangVo::ReadBonus) RefList<AttributeVo> att4;
    COLUMN(4, StaticEquipTaoZhuangVo::ReadBonus) RefList<AttributeVo> att5;
    COLUMN(5, StaticEquipTaoZhuangVo::ReadBonus) RefList<AttributeVo> att6;
    COLUMN(6, StaticEquipTaoZhuangVo::ReadBonus) RefList<AttributeVo> att7;
    COLUMN(7, StaticEquipTaoZhuangVo::ReadBonus) RefList<AttributeVo> att8;
    COLUMN(8) std::string taozhuangName;

    int taozhuangMaxNum = 0;  // the most pieces that still add a bonus

    /// The first attribute of each bonus, from few pieces to many.
    RefList<TaozhuangAttributeVo> GetAttribute();

    NOT_FOR_SCRIPTS static void ReadBonus(const Cells& in, int column, RefList<AttributeVo>& field);
    void AfterRead();
};

/// The sets of equipment.
class StaticEquipTaoZhuangPool : public TablePool<StaticEquipTaoZhuangVo> {
public:
    Ref<StaticEquipTaoZhuangVo> GetStaticDataVo(int id);
};
