#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class SkillAttributeVo;

/// The bonus of an artifact for attributes that its slots hold.
class StaticShenQiShuXingVo : public Object {
public:
    COLUMN(0) int templateId = 0;
    /// An attribute and a level, joined by "|", once for each slot that must hold it.
    COLUMN(1, StaticShenQiShuXingVo::Needs) Ref<List<std::string>> needShuXing;
    COLUMN(2, Cell::SkillAttributes) RefList<SkillAttributeVo> addShuXing;
    COLUMN(3) int pos = 0;  // the slot, 1 to 4

private:
    NOT_FOR_SCRIPTS static void Needs(const Cells& in, int column, Ref<List<std::string>>& field);
};

/// The bonuses of the artifacts' slots.
class StaticShenQiShuXingPool : public TablePool<StaticShenQiShuXingVo> {
public:
    RefList<StaticShenQiShuXingVo> GetStaticDataVo(int templateId, int pos);
};
