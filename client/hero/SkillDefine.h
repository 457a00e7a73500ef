#pragma once

#include "engine/prelude.h"

class SkillEffectVo;
class StaticSkillVo;

/// What skills do, in numbers and in words.
class SkillDefine : public Object {
public:
    // Kinds of effects.
    static constexpr int SKILL_EFFECT_PHYDAMAGE = 1;
    static constexpr int SKILL_EFFECT_RECOVER = 2;
    static constexpr int SKILL_EFFECT_BUFF = 3;
    static constexpr int SKILL_EFFECT_SKILLDAMAGE = 4;
    static constexpr int SKILL_EFFECT_GUDINGDAMAGE = 5;
    static constexpr int SKILL_EFFECT_PHYDAMAGE2 = 6;
    static constexpr int SKILL_EFFECT_PHYDAMAGE3 = 7;
    static constexpr int SKILL_EFFECT_PHYDAMAGE4 = 8;
    static constexpr int SKILL_EFFECT_SKILLDAMAGE2 = 9;
    static constexpr int SKILL_EFFECT_SKILLDAMAGE3 = 10;
    static constexpr int SKILL_EFFECT_SKILLDAMAGE4 = 11;
    static constexpr int SKILL_EFFECT_GUDINGRECOVER = 12;
    static constexpr int SKILL_EFFECT_SHENSHENGDAMAGE = 13;
    static constexpr int SKILL_EFFECT_FANGTANGDAMAGE = 14;
    static constexpr int SKILL_EFFECT_ZHILIGUDINGDAMAGE = 15;
    static constexpr int SKILL_EFFECT_DAMAGE_HP_PERCENT = 16;
    static constexpr int SKILL_EFFECT_PHYDAMAGE_KILL_NEXTATTACK_PERCENT_50 = 17;
    static constexpr int SKILL_EFFECT_FASHU_NVXING_ADD_PERCENT = 18;
    static constexpr int SKILL_EFFECT_SHOUREN_ADD_BUFF_RATE = 19;
    static constexpr int SKILL_EFFECT_PHY_ZHONGZHU_ADD_PERCENT = 20;
    static constexpr int SKILL_EFFECT_QUSHAN_ADD_ATTACK = 21;
    static constexpr int SKILL_EFFECT_LILIANGGUDINGDAMAGE = 22;
    static constexpr int SKILL_EFFECT_RECOVER_HP_PERCENT = 23;
    static constexpr int SKILL_EFFECT_RECOVER_HP_DAMAGE_PERCENT = 24;
    static constexpr int SKILL_EFFECT_QUSHAN_ADD_MAGICDEF = 25;
    static constexpr int SKILL_EFFECT_BAOJI_PERCENTHP_DAMAGE = 26;
    static constexpr int SKILL_EFFECT_DAGAME_KILL_NEXT = 27;

    // Whom a skill is aimed at.
    static constexpr int SKILL_TARGET_TYPE_ONE = 1;
    static constexpr int SKILL_TARGET_TYPE_RANDOM = 2;
    static constexpr int SKILL_TARGET_TYPE_SUPAI = 3;     // a column
    static constexpr int SKILL_TARGET_TYPE_FRONTPAI = 4;  // the front row
    static constexpr int SKILL_TARGET_TYPE_LASTPAI = 5;   // the back row
    static constexpr int SKILL_TARGET_TYPE_MAXHP_PERCENT = 6;
    static constexpr int SKILL_TARGET_TYPE_MINHP_PERCENT = 7;
    static constexpr int SKILL_TARGET_TYPE_MAXDEFENCE = 8;
    static constexpr int SKILL_TARGET_TYPE_MINDEFNECE = 9;
    static constexpr int SKILL_TARGET_TYPE_MAXPHYATTACK = 10;
    static constexpr int SKILL_TARGET_TYPE_MINPHYATTACK = 11;
    static constexpr int SKILL_TARGET_TYPE_MAXSKILLATTACK = 12;
    static constexpr int SKILL_TARGET_TYPE_MINSKILLATTACK = 13;
    static constexpr int SKILL_TARGET_TYPE_MINHP = 14;
    static constexpr int SKILL_TARGET_TYPE_MAXSPEED = 15;
    static constexpr int SKILL_TARGET_TYPE_HAVEDEBUFF = 16;
    static constexpr int SKILL_TARGET_TYPE_MAXBUFFNUM = 17;

    /// The skill's own words with its values at a level, each raised by a bonus in percent. A value loses its
    /// fraction where no "%" follows in the next piece, so "##%" in a table writes a whole percentage.
    static std::string GetSkillDesc(Ref<StaticSkillVo> staticSkill, int lv, float addPercent);

    // For scripts: words made from the effects alone.
    static int changeTwoDecimal(float x);
    static std::string GetEftString(RefList<SkillEffectVo> efts, int lv, int attackTime);
    static std::string GetTargetString(int tId, int tNum, std::string tName);
    /// What this client does not know: a script may give it words.
    static std::string GetOtherEftString(Ref<SkillEffectVo> vo, int level);
    static std::string GetOtherEftBuffString(Ref<SkillEffectVo> vo, int level);
};
