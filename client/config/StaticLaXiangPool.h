#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class SkillAttributeVo;

/// A hero's figure in the figure hall.
class StaticLaXiangVo : public Object {
public:
    COLUMN(0) int templateId = 0;  // the hero's template
    COLUMN(1) std::string icon;
    COLUMN(2) std::string name;
    COLUMN(3, Cell::Part{0}) int startLevel = 0;
    COLUMN(3, Cell::Part{1}) int addLevel = 0;  // levels that a breakthrough adds
    COLUMN(4, Cell::SkillAttribute) Ref<SkillAttributeVo> maxStarAtt;
    COLUMN(5, Cell::SkillAttribute) Ref<SkillAttributeVo> maxJieAtt;
    COLUMN(6, Cell::SkillAttributes) RefList<SkillAttributeVo> levelUpAtt;
    COLUMN(7, Cell::SkillAttributes) RefList<SkillAttributeVo> tupoAtt;
    COLUMN(8) int levelUpId = 0;  // its lines in the cost table
    COLUMN(9) int itemId = 0;     // the item that wakes and raises it
    COLUMN(10) int exchangePrice = 0;
};

/// The figures. Their order is that of feeding, the last first.
class StaticLaXiangPool : public TablePool<StaticLaXiangVo> {
public:
    Ref<StaticLaXiangVo> GetStaticDataVo(int id);
    Ref<StaticLaXiangVo> GetStaticDataVoByItemId(int itemId);
};
