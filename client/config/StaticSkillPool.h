#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

class SkillAttributeVo;
class SkillEffectVo;

/// A skill: what it does to whom, what its levels cost, and how the battle shows it.
class StaticSkillVo : public Object {
public:
    COLUMN(0) int templateId = 0;
    COLUMN(1) std::string skillName;
    COLUMN(2) int chufaType = 0;  // 0: the basic attack, 1: an active skill, 2 and 4: passive ones
    COLUMN(3) int skillType = 0;
    COLUMN(4, Cell::SkillAttributes) RefList<SkillAttributeVo> skillAttributes;
    COLUMN(5, Cell::Part{0}) int skillCastRate = 0;
    COLUMN(5, Cell::Part{1}) int grow_skillCastRate = 0;
    COLUMN(6, Cell::Part{0}) int toEnemyType = 0;  // a `SkillDefine::SKILL_TARGET_TYPE_...`
    COLUMN(6, Cell::Part{1}) int toEnemyNum = 0;
    COLUMN(7, Cell::SkillEffects) RefList<SkillEffectVo> toEnemyEftVo;
    COLUMN(8, Cell::Part{0}) int toSelfType = 0;
    COLUMN(8, Cell::Part{1}) int toSelfNum = 0;
    COLUMN(9, Cell::SkillEffects) RefList<SkillEffectVo> toSelfEftVo;
    COLUMN(10) int paixi = 0;
    COLUMN(11, Cell::Escaped{","}) std::string desc;
    // The pieces between the values; there is always a first one.
    COLUMN(11, Cell::EscapedItems{'#', ",", true}) Ref<List<std::string>> descs;
    COLUMN(12) std::string icon;
    COLUMN(13) int maxLevel = 0;
    COLUMN(14) int costId = 0;  // its lines in the cost table
    COLUMN(15) int eftPlayType = 0;
    COLUMN(16) std::string eftRes;
    COLUMN(17) int zhanli = 0;
    COLUMN(18) int waitSkillTime = 0;
    COLUMN(19) int totalSkillTime = 0;
    COLUMN(20) int mainRoleSkillType = 0;  // the page of the main character's skills
    COLUMN(21) OPTIONAL std::string skillParam;
    // Sounds.
    COLUMN(22, Cell::PartOrNone{0, '#'}) OPTIONAL std::string yinxiao1;
    COLUMN(22, Cell::PartOrNone{1, '#'}) OPTIONAL std::string yinxiao2;
    COLUMN(22, Cell::PartOrNone{2, '#'}) OPTIONAL std::string yinxiao3;
    int attackTime = 1;  // how often it hits

    void AfterRead();
};

/// All skills.
class StaticSkillPool : public TablePool<StaticSkillVo> {
public:
    Ref<StaticSkillVo> GetStaticDataVo(int id);
};
