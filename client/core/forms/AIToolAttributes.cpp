/*
 * Words attributes for equipment, sets, bonds and skills. A table holds one row for each kind and
 * one column for each sort of text; a method picks its column, gets a form and perhaps a label,
 * and builds its text from them. Where a cell has no label, the attribute's own name from a second
 * table steps in. The form decides on percent signs, strengthening and seals, and a kind without a
 * form is left out or handled by other rules. All of it is computed from the arguments, apart from
 * the player's level, which comes from the shared data.
 */
#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

#include <algorithm>
#include <cmath>
#include <iterator>

namespace {
/// How a value is written: plain, with "%", raised by strengthening, or cut down by a seal.
enum Form { None, F, P, U, S };

/// A form and what stands before the value; without a text it is the attribute's own name.
struct Phrase {
    // None means that this sort of text has no wording for the kind; callers test it before they
    // use the label.
    Form form = None;
    const char* label = nullptr;
};

/// Every text of the game words the attributes in its own way.
struct Wording {
    int kind;
    // GetEquipAttribute reads equip, GetTaozhuangAttribute set, GetAttribute and GetAttributeAdd
    // list, the two GetAttributeArr pair and texts, and GetStaticAttribute skill.
    Phrase equip, set, list, pair, texts, skill;
};

// Rows are found by their kind, not by position. The equip and set columns need a label in every
// row, because their methods add it to the text without falling back to the name. S stands only in
// the pair column, the one whose method knows about seals.
constexpr Wording wordings[] = {
    {1, {F, "力量+"}, {F, "力量+"}, {F}, {S}, {F}, {F}},
    {2, {F, "敏捷+"}, {F, "敏捷+"}, {F}, {S}, {F}, {F}},
    {3, {F, "智力+"}, {F, "智力+"}, {F}, {S}, {F}, {F}},
    {4, {F, "体质+"}, {F, "体质+"}, {F}, {S}, {F}, {F}},
    {5, {F, "速度+"}, {F, "速度+"}, {F}, {S}, {F}, {F}},
    {6, {U, "生命+"}, {F, "生命+"}, {F}, {U}, {F}, {F}},
    {7, {F, "最小攻击+"}, {F, "最小攻击+"}, {F, "最小攻击+"}, {S}, {F, "最小攻击+"}, {F, "最小攻击+"}},
    {8, {F, "最大攻击+"}, {F, "最大攻击+"}, {F, "最大攻击+"}, {S}, {F, "最大攻击+"}, {F, "最大攻击+"}},
    {9, {U, "法术攻击+"}, {F, "法攻+"}, {F}, {U}, {F}, {F}},
    {10, {F, "法防+"}, {F, "法防+"}, {F}, {S}, {F}, {F}},
    {11, {U, "物理防御+"}, {F, "防御+"}, {F}, {U}, {F}, {F}},
    {12, {P, "暴击率+"}, {P, "暴击率+"}, {P}, {P}, {P}, {P}},
    {13, {P, "暴击伤害+"}, {F, "暴击伤害+"}, {P}, {F, "暴击伤害"}, {F, "暴击伤害+"}, {P}},
    {14, {U, "速度+"}, {F, "速度+"}, {F}, {U}, {F}, {F}},
    {15, {F, "破防+"}, {F, "破防+"}, {F, "破防+"}, {U, "破防"}, {F, "破防+"}, {F, "破防+"}},
    {16, {F, "穿透+"}, {F, "穿透+"}, {F, "穿透+"}, {F, "穿透"}, {F, "穿透+"}, {F, "穿透+"}},
    {17, {F, "炎抗+"}, {F, "炎抗+"}, {F, "炎抗+"}, {F, "炎抗"}, {F, "炎抗+"}, {P, "忽视物理防御+"}},
    {18, {F, "冰抗+"}, {F, "冰抗+"}, {F, "冰抗+"}, {F, "冰抗"}, {F, "冰抗+"}, {P, "忽视法术防御+"}},
    {19,
     {F, "电抗+"},
     {F, "电抗+"},
     {P, "PVE每阵亡一个友方，自身攻击+"},
     {P, "PVE每阵亡一个友方，自身攻击"},
     {P, "PVE每阵亡一个友方，自身攻击+"},
     {P, "PVE每阵亡一个友方，自身攻击+"}},
    {20,
     {F, "光抗+"},
     {F, "光抗+"},
     {P, "PVP每阵亡一个友方，自身防御+"},
     {P, "PVP每阵亡一个友方，自身防御"},
     {P, "PVP每阵亡一个友方，自身防御+"},
     {P, "PVP每阵亡一个友方，自身防御+"}},
    {21, {F, "暗抗+"}, {F, "暗抗+"}, {F, "暗抗+"}, {F, "暗抗"}, {F, "暗抗+"}, {}},
    {22, {P, "生命百分比+"}, {P, "生命百分比+"}, {P}, {P}, {P}, {P}},
    {23,
     {P, "最小攻击百分比+"},
     {P, "最小攻击百分比+"},
     {P, "最小攻击百分比+"},
     {P},
     {P, "最小攻击百分比+"},
     {P, "最小攻击百分比+"}},
    {24,
     {P, "最大攻击百分比+"},
     {P, "最大攻击百分比+"},
     {P, "最大攻击百分比+"},
     {P},
     {P, "最大攻击百分比+"},
     {P, "最大攻击百分比+"}},
    {25, {P, "法攻百分比+"}, {P, "法攻百分比+"}, {P}, {P}, {P}, {P}},
    {26, {P, "施法率+"}, {P, "施法率+"}, {P}, {P}, {P}, {P}},
    {27, {P, "物理伤害百分比+"}, {P, "物理伤害百分比+"}, {P}, {P}, {P}, {P, "物理伤害百分比+"}},
    {28, {P, "技能伤害百分比+"}, {P, "技能伤害百分比+"}, {P}, {P}, {P, "技能伤害百分比+"}, {P, "技能伤害百分比+"}},
    {29,
     {F, "buff持续时间+"},
     {F, "buff持续时间+"},
     {F, "buff持续时间+"},
     {F, "buff持续时间"},
     {F, "buff持续时间+"},
     {F, "buff持续时间+"}},
    {30,
     {P, "buff效果百分比+"},
     {P, "buff效果百分比+"},
     {P, "buff效果百分比+"},
     {P, "buff效果百分比"},
     {P, "buff效果百分比+"},
     {P, "buff效果百分比+"}},
    {31,
     {P, "debuff效果百分比+"},
     {P, "debuff效果百分比+"},
     {P, "debuff效果百分比+"},
     {P, "debuff效果百分比"},
     {P, "debuff效果百分比+"},
     {F, "debuff效果百分比+"}},
    {32, {P, "恢复百分比+"}, {P, "恢复百分比+"}, {P}, {P}, {P}, {P, "恢复百分比+"}},
    {33, {P, "掉落百分比+"}, {P, "掉落百分比+"}, {P, "掉落百分比+"}, {P}, {P}, {P, "掉落百分比+"}},
    {34, {P, "攻击百分比+"}, {P, "攻击百分比+"}, {P}, {P}, {P}, {P, "攻击百分比+"}},
    {35, {U, "物攻+"}, {F, "物攻+"}, {F}, {U}, {F}, {F}},
    {36, {U, "法术防御+"}, {F, "法防+"}, {F}, {U}, {F, "法防+"}, {F}},
    {37, {P, "抗暴+"}, {P, "抗暴+"}, {P}, {P}, {P}, {P}},
    {38, {F, "韧性+"}, {F, "韧性+"}, {F}, {S}, {F}, {F}},
    {60, {F, "物理防御和法术防御+"}, {F, "物理防御和法术防御+"}, {}, {S}, {F}, {F}},
};

const Wording* FindWording(int kind) {
    auto found = std::find_if(std::begin(wordings), std::end(wordings),
                              [&](const Wording& wording) { return wording.kind == kind; });
    return found == std::end(wordings) ? nullptr : found;
}

// The column is a pointer to a member, so one lookup serves all sorts of texts. An unknown kind
// gives the same empty phrase as an empty cell. The phrase is a copy, which lets GetAttributeAdd
// change a label without touching the table.
Phrase PhraseOf(int kind, Phrase Wording::*column) {
    const Wording* wording = FindWording(kind);
    return wording ? wording->*column : Phrase();
}

/// A key of the string table, two keys joined by "+", or a text behind "=".
struct Name {
    int kind;
    const char* text;
};
// Kinds such as 54 to 59 stand here without a row in the wordings; their names are used by other
// paths.
constexpr Name names[] = {
    {1, "yingxiongshuxing0002"},
    {2, "yingxiongshuxing0003"},
    {3, "yingxiongshuxing0004"},
    {4, "yingxiongshuxing0005"},
    {5, "yingxiongshuxing0028"},
    {6, "yingxiongshuxing0007"},
    {7, "=最小攻击"},
    {8, "=最大攻击"},
    {9, "yingxiongshuxing0009"},
    {10, "yingxiongshuxing0011"},
    {11, "yingxiongshuxing0010"},
    {12, "yingxiongshuxing0012"},
    {13, "=暴击伤害"},
    {14, "yingxiongshuxing0028"},
    {15, "=破防"},
    {16, "=穿透"},
    {17, "=炎抗"},
    {18, "=冰抗"},
    {19, "=电抗"},
    {20, "=光抗"},
    {21, "=暗抗"},
    {22, "yingxiongshuxing0007"},
    {23, "=最小攻击百分比"},
    {24, "=最大攻击百分比"},
    {25, "yingxiongshuxing0009"},
    {26, "yingxiongshuxing0014"},
    {27, "yingxiongshuxing0008"},
    {28, "shuxingfujia0001"},
    {29, "=buff持续时间"},
    {30, "=buff效果百分比"},
    {31, "=debuff效果百分比"},
    {32, "=恢复百分比"},
    {33, "=掉落百分比"},
    {34, "yingxiongshuxing0008"},
    {35, "yingxiongshuxing0008"},
    {36, "yingxiongshuxing0011"},
    {37, "yingxiongshuxing0013"},
    {38, "yingxiongshuxing0006"},
    {54, "yingxiongshuxing0011"},
    {55, "yingxiongshuxing0006"},
    {56, "yingxiongshuxing0010"},
    {57, "yingxiongshuxing0028"},
    {58, "diwupi0011+dishiwupi0084"},
    {59, "=恢复受到伤害的"},
    {60, "diwupi0261"},
    {90, "shuxingfujia0002"},
    {98, "shuxingfujia0002+dishiwupi0084"},
};

std::string LabelOf(int kind, const Phrase& phrase) {
    // A label from the table brings its own plus sign, while a bare name gets one here.
    return phrase.label ? phrase.label : AITool::GetAttributeDesc(kind) + "+";
}

std::string Whole(double value) { return Number::ToText(Number::ToLong(value)); }
}

std::string AITool::GetAttributeDesc(int attLogic) {
    auto name =
        std::find_if(std::begin(names), std::end(names), [&](const Name& entry) { return entry.kind == attLogic; });
    if (name == std::end(names)) return "";
    std::string text = name->text;
    // Tested before the search for a plus, so a literal text is never split or looked up.
    if (text[0] == '=') return text.substr(1);
    size_t plus = text.find('+');
    // Kind 58 takes this path with two keys: each is translated alone and the results are joined
    // without a space.
    return plus == std::string::npos ? Tr(text) : Tr(text.substr(0, plus)) + Tr(text.substr(plus + 1));
}

std::string AITool::GetEquipAttribute(Ref<EquipVo> vo) {
    std::string text;
    for (const Ref<AttributeVo>& attribute : *vo->attributes) {
        Phrase phrase = PhraseOf(attribute->attLogic, &Wording::equip);
        if (phrase.form == None) continue;
        float value = static_cast<float>(attribute->attValue);
        // Each level of strengthening adds one percent: 105 at level 5 becomes 110.25, which the
        // floor below turns into 110.
        if (phrase.form == U) value = value * static_cast<float>(vo->strengLevel + 100) / 100;
        text += phrase.label + Number::ToText(std::floor(value));
        // Only a form that grows is marked as open to strengthening; the value in front of the
        // mark already includes the level.
        text += phrase.form == U ? "(可强化)\n" : phrase.form == P ? "%\n" : "\n";
    }
    return text;
}

std::string AITool::GetTaozhuangAttribute(Ref<TaozhuangAttributeVo> atts) {
    Phrase phrase = PhraseOf(atts->_att->attLogic, &Wording::set);
    if (phrase.form == None) return "";
    // Two pieces that give 50 of kind 1 read "2件  力量+50", with no line break at the end.
    return std::to_string(atts->num) + "件  " + phrase.label + Number::ToText(atts->_att->attValue) +
           (phrase.form == P ? "%" : "");
}

std::string AITool::GetAttribute(RefList<AttributeVo> atts, bool ifBaifenbi) {
    std::string text;
    for (const Ref<AttributeVo>& attribute : *atts) {
        Phrase phrase = PhraseOf(attribute->attLogic, &Wording::list);
        if (phrase.form == None) continue;
        text += LabelOf(attribute->attLogic, phrase) + Number::ToText(attribute->attValue);
        // The flag puts a percent sign behind every value, even where the table calls for a plain
        // number.
        text += phrase.form == P || ifBaifenbi ? "%\n" : "\n";
    }
    return text;
}

std::string AITool::GetAttributeAdd(RefList<AttributeVo> atts, RefList<AttributeVo> atts2, bool ifBaifenbi) {
    // Words one list. The two calls differ in the flag and in the label for kind 33.
    auto write = [](const RefList<AttributeVo>& list, bool percent, const char* drop) {
        std::string text;
        for (const Ref<AttributeVo>& attribute : *list) {
            Phrase phrase = PhraseOf(attribute->attLogic, &Wording::list);
            if (phrase.form == None) continue;
            switch (attribute->attLogic) {
                // These labels leave out the word for percent that the table has; the sign behind
                // the value still comes from the form.
                case 23: phrase.label = "最小攻击+"; break;
                case 24: phrase.label = "最大攻击+"; break;
                case 30: phrase.label = "buff效果+"; break;
                case 31: phrase.label = "debuff效果+"; break;
                // Without a label, as in the first list, LabelOf falls back to the attribute's
                // name.
                case 33: phrase.label = drop; break;
            }
            text += LabelOf(attribute->attLogic, phrase) + Number::ToText(attribute->attValue);
            text += phrase.form == P || percent ? "%\n" : "\n";
        }
        return text;
    };
    // The caller's flag counts for the first list only; in the second the form alone decides on
    // the percent sign.
    return write(atts, ifBaifenbi, nullptr) + write(atts2, false, "掉落+");
}

Ref<List<std::string>> AITool::GetAttributeArr(Ref<AttributeVo> atts, Ref<EquipVo> vo, bool ifTaoZhuang) {
    Ref<List<std::string>> pair = NewList();
    Phrase phrase = PhraseOf(atts->attLogic, &Wording::pair);
    // The result holds either two texts or none, so a caller checks the count before it reads the
    // value.
    if (phrase.form == None) return pair;
    // No plus sign is added, unlike in LabelOf, because name and value are shown apart.
    pair->Add(phrase.label ? phrase.label : GetAttributeDesc(atts->attLogic));

    double value = atts->attValue;
    // Strengthening applies to a piece's own attributes, not to the bonus of its set.
    if (phrase.form == U && vo && !ifTaoZhuang) value = value * (vo->strengLevel + 100) / 100;
    double seal = 1;
    if (vo && vo->fengying) {
        Ref<StaticEquipVo> row = vo->GetTemplate();
        float level = static_cast<float>(Data().roleVo->level);
        // The share of the required level that the player has reached, at most 1. The floats
        // matter: whole numbers would give 0 for any level below the required one.
        if (row) seal = std::min(level / static_cast<float>(row->zhuangdeng), 1.0f);
    }
    if (phrase.form == P) pair->Add(Whole(value) + "%");
    else if (phrase.form == F || seal >= 1) pair->Add(Whole(value));
    else pair->Add(Whole(value * seal) + "(" + Whole(value) + ")");
    return pair;
}

Ref<List<std::string>> AITool::GetAttributeArr(RefList<AttributeVo> atts) {
    Ref<List<std::string>> texts = NewList();
    for (const Ref<AttributeVo>& attribute : *atts) {
        Phrase phrase = PhraseOf(attribute->attLogic, &Wording::texts);
        // An empty text holds the place, so that each text keeps the index of its attribute.
        if (phrase.form == None) texts->Add("");
        else
            texts->Add(LabelOf(attribute->attLogic, phrase) + Whole(attribute->attValue) +
                       (phrase.form == P ? "%" : ""));
    }
    return texts;
}

std::string AITool::GetStaticAttribute(RefList<SkillAttributeVo> atts, int lv) {
    /// Effects whose sentence goes on behind the value.
    static constexpr struct {
        int kind;
        const char* before;
        const char* behind;
    } sentences[] = {
        {21, "本局战斗内释放技能时，偷窃目标当前", "%的法术攻击，可叠加"},
        {39, "免伤+", "%"},
        {59, "恢复受到伤害的", "%生命"},
        {61, "免疫控制概率+", "%"},
        {62, "每一个buff，额外提供", "%的攻击力，牧首攻击上限为400%"},
        {63, "每次攻击，降低目标当前速度的", "%，直到战斗结束。"},
        {64, "队友死亡时将其复活，恢复", "%生命，每场战斗1次。"},
        {65, "技能攻击附带", "%概率沉默。"},
        {66, "增加", "%物理免伤"},
        {67, "增加", "%法术免伤"},
        {68, "开始战斗时，把自身法术攻击的", "%转化为自身生命上限"},
        {69, "每次攻击时，获得该敌人法攻的", "%直到战斗结束(最多累计10次)"},
    };
    std::string text;
    for (const Ref<SkillAttributeVo>& attribute : *atts) {
        int kind = attribute->type;
        // Start plus growth for each level, rounded down: 10 with a growth of 1.5 gives 14 at
        // level 3.
        std::string value =
            std::to_string(changeNoDecimal(attribute->startValue + attribute->growValue * static_cast<float>(lv)));
        auto sentence = std::find_if(std::begin(sentences), std::end(sentences),
                                     [&](const auto& entry) { return entry.kind == kind; });
        Phrase phrase = PhraseOf(kind, &Wording::skill);
        // The first match wins: a sentence, then the table, then the special kinds. Kind 21 needs
        // this order of fallbacks, as its skill cell is empty and its wording stands only among
        // the sentences. No separator is added between attributes.
        if (sentence != std::end(sentences)) text += sentence->before + value + sentence->behind;
        else if (phrase.form != None) text += LabelOf(kind, phrase) + value + (phrase.form == P ? "%" : "");
        else if (kind >= 54 && kind <= 58) text += GetAttributeDesc(kind) + "+" + value + "%";
        else if (kind == 70) text += "每损失1%的血量，提升自身物理攻击1%，上限为300%，直到战斗结束";
        else text += GetOtherStaticAttribute(attribute);
    }
    return text;
}

// Gives an empty text by itself, so a kind that gets this far adds nothing to the description.
std::string AITool::GetOtherStaticAttribute(Ref<SkillAttributeVo>) { return ""; }

// Rounds towards the lower number and not towards zero: 2.9 gives 2, and -2.5 gives -3.
int AITool::changeNoDecimal(float x) { return Number::ToInt(std::floor(x)); }
