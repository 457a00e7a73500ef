/*
 * Turns the numbers of skills and their effects into Chinese texts. One path fills the gaps
 * between a skill's own text pieces with values computed for a level; the other builds sentences
 * from the list of effects alone, with Values reading the parameters and the tables here supplying
 * the words. Nothing is kept between calls. Kinds and buffs without words here go to two fallback
 * methods, which add nothing by themselves.
 */
#include "client/hero/SkillDefine.h"

#include "client/config/SkillEffectVo.h"
#include "client/config/StaticSkillPool.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace {
/// "附加" rounds "回合", then these words around the value.
struct Buff {
    int id;
    const char* before;
    // An empty string is not the same as none: buff 57 has one, so its value is still written.
    const char* after = nullptr;  // none: it has no value
};
// Searched by id, so gaps do no harm. Ids 4, 15, 42, 56 and 61 are left out because BuffText words
// them itself.
constexpr Buff buffs[] = {
    {1, "", "%中毒;"},
    {2, "降低", "%物理防御;"},
    {3, "降低", "魔法防御;"},
    {5, "沉默"},
    {6, "眩晕"},
    {7, "降低", "速度;"},
    {8, "降低", "物理攻击;"},
    {9, "降低", "法术攻击;"},
    {10, "", "%恢复;"},
    {11, "增加", "物理攻击;"},
    {12, "增加", "魔法攻击;"},
    {13, "增加", "物理防御;"},
    {14, "增加", "魔法防御;"},
    {16, "增加", "%吸血;"},
    {17, "增加", "%暴击率;"},
    {18, "增加", "%暴击伤害;"},
    {19, "增加", "速度;"},
    {20, "嘲讽;"},
    {21, "冰冻"},
    {22, "", "%燃烧;"},
    {23, "", "%流血;"},
    {24, "增加", "%免伤;"},
    {25, "增加", "全攻击;"},
    {26, "降低", "全攻击;"},
    {27, "增加", "全防御;"},
    {28, "降低", "全防御;"},
    {29, "物理免伤", "%;"},
    {30, "魔法免伤", "%;"},
    {31, "物理增伤", "%;"},
    {32, "法术增伤", "%;"},
    {33, "暴击率增加", "%(可叠加);"},
    {34, "攻击力增加", "(可叠加);"},
    {35, "速度降低", "(可叠加);"},
    {36, "混乱(攻击友方)"},
    {37, "转嫁将受到伤害", "%转嫁到自身身上;"},
    {38, "内全防御降低为0,同时转化", "%防御变为攻击附加到相应的攻击类型上;"},
    {39, "附加具有额外", "点生命的保护盾;"},
    {40, "免疫控制;"},
    {41, "队友每增加1个增益效果,便使自己累加", "%攻击力;"},
    {43, "所有治疗都转化成治疗量", "%的伤害"},
    {44, "物攻增加", "%;"},
    {45, "法攻增加", "%;"},
    {46, "物防增加", "%;"},
    {47, "法防增加", "%;"},
    {48, "物攻减少", "%;"},
    {49, "法攻减少", "%;"},
    {50, "物防减少", "%;"},
    {51, "法防减少", "%;"},
    {52, "物防减少", "%(可叠加);"},
    {53, "物防增加", "%(可叠加);"},
    {54, "物攻增加", "%(可叠加);"},
    {55, "抗暴增加", "%;"},
    {57, "降低法防", ""},
    {60, "降低法防", "%(不可驱散)"},
    {62, "全防御上升", "(可叠加)"},
    {63, "法攻增加", "%(法攻增加上限为200%)"},
    {64, "全攻击增加", "%"},
    {65, "禁止治疗"},
    {66, "抗暴增加", "%;"},
    {67, "", "%物理增伤;"},
    {68, "无敌"},
    {69, "", "%恢复(不可驱散);"},
    {70, "转嫁将受到伤害", "%转嫁到自身身上(不可驱散);"},
    {71, "物防下降", "%;"},
    {72, "法防下降", "%;"},
    {73, "伤害反弹", "%;"},
};

// The place in this list is the race number, counted from 0, so new names belong at the end.
constexpr const char* races[] = {"人族", "兽族", "天使族", "恶魔族", "亡灵族", "龙族", "精灵族", "蜥蜴族"};

/// The values of an effect as the texts show them. Some grow from the first level on, others from the second.
struct Values {
    const SkillEffectVo& effect;
    int lv;

    // A parameter the row lacks counts as 0, so a short row simply has no growth.
    float At(int place) const { return place < effect.param->Count() ? effect.param->At(place) : 0; }
    std::string Plain(int place = 1) const { return Text(At(place)); }
    std::string Percent() const { return Text(At(1) * 100); }
    // Growth counts from the first level: 50 and 10 at level 3 give 80, where Late gives 70.
    std::string Grown() const { return Text(At(1) + At(2) * static_cast<float>(lv)); }
    // The parameters are fractions here: 1.5 and 0.25 at level 2 give 150 + 50, written as 200.
    std::string GrownPercent() const { return Text(At(1) * 100 + At(2) * static_cast<float>(lv) * 100); }
    // Level 1 shows the bare base value, since growth counts lv - 1. The growth stands right
    // behind the base, so Late(2) reads places 2 and 3.
    float Late(int place = 1) const { return At(place) + At(place + 1) * static_cast<float>(lv - 1); }
    // Every value passes through changeTwoDecimal, so these texts show whole numbers only.
    static std::string Text(float value) { return std::to_string(SkillDefine::changeTwoDecimal(value)); }
};

/// What damage texts carry behind them.
std::string Extra(const Values& values) {
    // Each text starts with its own separator and ends with ";", because GetEftString puts it in
    // place of the plain ";" after a damage sentence.
    switch (values.effect.eftType) {
        case SkillDefine::SKILL_EFFECT_GUDINGDAMAGE: return ",并追加" + Values::Text(values.Late()) + "伤害;";
        case SkillDefine::SKILL_EFFECT_ZHILIGUDINGDAMAGE:
            return ";并追加智力*" + Values::Text(values.Late() * 100) + "%伤害;";
        case SkillDefine::SKILL_EFFECT_LILIANGGUDINGDAMAGE:
            return ";并追加力量*" + Values::Text(values.Late() * 100) + "%伤害;";
        case SkillDefine::SKILL_EFFECT_SHOUREN_ADD_BUFF_RATE:
            return ",每一个兽人伙伴增加" + Values::Text(values.Late()) + "%概率;";
        default: return "";
    }
}

std::string BuffText(const Ref<SkillEffectVo>& effect, const Values& values) {
    // Layout of a buff's parameters: 1 is the id, 2 and 3 the value and its growth, 4 the rounds,
    // 5 the chance in percent.
    int id = SkillDefine::changeTwoDecimal(values.At(1)), chance = SkillDefine::changeTwoDecimal(values.At(5));
    int value = SkillDefine::changeTwoDecimal(values.Late(2));
    std::string rounds = values.Plain(4), amount = std::to_string(value), begin = "附加" + rounds + "回合";
    // A chance of 100 or more is certain and goes unmentioned; 30 writes "30%概率" in front.
    std::string text = chance <= 99 ? std::to_string(chance) + "%概率" : "";
    // These do not fit the pattern of rounds, words, value, words. Buff 42 shows its value twice,
    // doubled for defence: 10 gives 10% attack and speed but 20% defence.
    switch (id) {
        case 4: return text + "附加驱散敌对增益状态;";
        case 15: return text + "驱散己方负面状态";
        case 42: return text + begin + "全攻击、速度增加" + amount + "%,全防御增加" + std::to_string(2 * value) + "%;";
        case 56: return text + "附加每回合流失" + amount + "点生命,持续" + rounds + "回合";
        case 61: return text + "如果是龙族," + begin + "伤害加深" + amount + "%";
    }
    auto buff = std::find_if(std::begin(buffs), std::end(buffs), [id](const Buff& known) { return known.id == id; });
    // An id in neither place keeps its chance text and takes the rest from the fallback.
    if (buff == std::end(buffs)) return text + SkillDefine::GetOtherEftBuffString(effect, values.lv);
    // Buff 2 with value 20 for 2 rounds becomes "附加2回合降低20%物理防御;".
    return text + begin + buff->before + (buff->after ? amount + buff->after : "");
}

std::string Race(float number) {
    int race = Number::ToInt(number);
    // A number outside the list gives no name rather than reading past the end.
    return race >= 0 && race < static_cast<int>(std::size(races)) ? races[race] : "";
}
}

// Piece i is followed by value i. skillParam separates values by "#" and base from growth by "|":
// "100|20#5|2" at level 3 with a bonus of 50 gives 1.5 * 160 = 240 and 1.5 * 11 = 16.5.
std::string SkillDefine::GetSkillDesc(Ref<StaticSkillVo> staticSkill, int lv, float addPercent) {
    std::string text;
    std::vector<std::string> entries = Text::Split(staticSkill->skillParam, "#");
    List<std::string>& pieces = *staticSkill->descs;
    for (int i = 0; i < pieces.Count(); ++i) {
        text += pieces.At(i);
        // Goes on instead of stopping, since the pieces behind the last value must still be
        // copied.
        if (i >= static_cast<int>(entries.size())) continue;
        std::vector<std::string> numbers = Text::Split(entries[static_cast<size_t>(i)], "|");
        double base = 0, growth = 0;
        // A value that is incomplete or no number is left out, and the text around it stays.
        if (numbers.size() < 2 || !Number::TryDouble(numbers[0], base) || !Number::TryDouble(numbers[1], growth))
            continue;
        float value =
            (1 + addPercent / 100) * (static_cast<float>(base) + static_cast<float>(growth) * static_cast<float>(lv));
        // Cuts and does not round: 16.5 becomes 16 unless the next piece has a "%". Behind the
        // last piece there is nothing to look at, so the fraction stays.
        if (i + 1 < pieces.Count() && pieces.At(i + 1).find('%') == std::string::npos) value = std::trunc(value);
        text += "[17F388]" + Number::ToText(value) + "[-]";
    }
    return text;
}

// Gives a whole number despite its name. Rounding to hundredths first absorbs float error before
// the integer division cuts: 2.999 becomes 300 / 100 = 3, but 2.99 becomes 299 / 100 = 2.
int SkillDefine::changeTwoDecimal(float x) { return Number::ToInt(std::nearbyint(x * 100)) / 100; }

// Takes two passes, because the additions to damage and healing are effects of their own and may
// stand behind the effect whose sentence they complete.
std::string SkillDefine::GetEftString(RefList<SkillEffectVo> efts, int lv, int attackTime) {
    std::string extra, text;
    int heal = 0;
    for (const Ref<SkillEffectVo>& effect : *efts) {
        Values values{*effect, lv};
        extra += Extra(values);
        // With several of these the last one counts, whereas the damage additions are strung
        // together.
        if (effect->eftType == SKILL_EFFECT_GUDINGRECOVER) heal = changeTwoDecimal(values.Late());
    }
    // Goes behind each sentence that uses it, so two damage effects both carry the additions.
    const std::string end = extra.empty() ? ";" : extra;
    // An attackTime of 3 gives "造成3次伤害,每次", so the percentage that follows reads as per hit.
    const std::string hits = attackTime == 1 ? "造成" : "造成" + std::to_string(attackTime) + "次伤害,每次";
    for (const Ref<SkillEffectVo>& effect : *efts) {
        Values values{*effect, lv};
        switch (effect->eftType) {
            case SKILL_EFFECT_PHYDAMAGE:
            case SKILL_EFFECT_PHYDAMAGE2:
            case SKILL_EFFECT_PHYDAMAGE3:
            case SKILL_EFFECT_PHYDAMAGE4: text += hits + values.GrownPercent() + "%物理伤害" + end; break;
            case SKILL_EFFECT_SKILLDAMAGE:
            case SKILL_EFFECT_SKILLDAMAGE2:
            case SKILL_EFFECT_SKILLDAMAGE3:
            case SKILL_EFFECT_SKILLDAMAGE4: text += hits + values.GrownPercent() + "%法术伤害" + end; break;
            case SKILL_EFFECT_RECOVER:
                // An added heal that came out below 1 is not mentioned.
                text += "恢复" + values.Percent() + "%法术攻击的生命值" +
                        (heal < 1 ? ";" : ",并追加" + std::to_string(heal) + "恢复;");
                break;
            case SKILL_EFFECT_BUFF: text += BuffText(effect, values); break;
            case SKILL_EFFECT_SHENSHENGDAMAGE: text += "造成" + values.Plain() + "神圣伤害" + end; break;
            case SKILL_EFFECT_FANGTANGDAMAGE: text += "反弹" + values.Plain() + "%伤害" + end; break;
            case SKILL_EFFECT_DAMAGE_HP_PERCENT: text += "造成" + values.Grown() + "%当前生命伤害;"; break;
            case SKILL_EFFECT_PHYDAMAGE_KILL_NEXTATTACK_PERCENT_50:
                text +=
                    "造成" + values.Percent() +
                    "%物理伤害;若攻击时对方生命少于50%，伤害翻倍，若攻击时造成对方死亡，则随机挑选一个目标再次攻击;";
                break;
            case SKILL_EFFECT_FASHU_NVXING_ADD_PERCENT:
                text += "造成" + values.Percent() + "%法术伤害;对女性造成的伤害增加50%" + end;
                break;
            case SKILL_EFFECT_PHY_ZHONGZHU_ADD_PERCENT:
                // The race comes from lastOne, not from the parameter list.
                text += "造成" + values.Percent() + "%物理伤害;对" + Race(effect->lastOne) + "造成的伤害增加50%" + end;
                break;
            case SKILL_EFFECT_QUSHAN_ADD_ATTACK:
                text += "驱散目标所有增益效果，一场战斗中每驱散一个增益效果为自身增加" + Values::Text(values.Late()) +
                        "攻击力，最多50层";
                break;
            case SKILL_EFFECT_RECOVER_HP_PERCENT: text += "恢复" + values.Grown() + "%当前生命;"; break;
            case SKILL_EFFECT_RECOVER_HP_DAMAGE_PERCENT: text += "恢复受到伤害" + values.Grown() + "%生命;"; break;
            case SKILL_EFFECT_QUSHAN_ADD_MAGICDEF:
                text += "驱散增益类buff，每驱散一个buff，增加自身法术防御" + values.Grown();
                break;
            case SKILL_EFFECT_BAOJI_PERCENTHP_DAMAGE:
                text += "若攻击暴击，则追加" + values.Grown() + "%血量上限伤害;";
                break;
            case SKILL_EFFECT_DAGAME_KILL_NEXT:
                text +=
                    "造成" + values.GrownPercent() + "%物理伤害" + end + "若目标被技能杀死，则改变目标再发动一次攻击";
                break;
            // The additions gathered in the first pass arrive here too, so any words given to the
            // fallback for those kinds would appear besides the ones from Extra.
            default: text += GetOtherEftString(effect, lv);
        }
    }
    return text;
}

std::string SkillDefine::GetTargetString(int tId, int tNum, std::string tName) {
    // Ordered as the target types from RANDOM to MAXBUFFNUM, 2 to 17; a new type needs its entry
    // at the matching place.
    static constexpr const char* places[] = {
        "对随机",           "对竖排",           "对前排",         "对后排",
        "对生命百分比最大", "对生命百分比最小", "对最大物理防御", "对最小物理防御",
        "对最大物理攻击",   "对最小物理攻击",   "对最大法术攻击", "对最小法术攻击",
        "对生命最小",       "对最快速度",       "对身上有debuff", "对身上有Buff数量最多的"};
    // A single target ignores tNum, and a single friend is worded as the caster himself.
    if (tId == SKILL_TARGET_TYPE_ONE) return tName == "友方" ? "对自身" : "对" + tName;
    if (tId < SKILL_TARGET_TYPE_RANDOM || tId > SKILL_TARGET_TYPE_MAXBUFFNUM) return "";
    // Type 4 with 3 targets reads places[2] and gives "对前排3名" and the name.
    return places[tId - SKILL_TARGET_TYPE_RANDOM] + std::to_string(tNum) + "名" + tName;
}

std::string SkillDefine::GetOtherEftString(Ref<SkillEffectVo>, int) { return ""; }
std::string SkillDefine::GetOtherEftBuffString(Ref<SkillEffectVo>, int) { return ""; }
