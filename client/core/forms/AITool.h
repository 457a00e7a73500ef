#pragma once

#include "client/model/AttributeVo.h"
#include "engine/prelude.h"

class EquipVo;
class SkillAttributeVo;
class StaticEquipVo;
class TaozhuangAttributeVo;

/// How the game writes attributes, numbers, countdowns and qualities, and the orders in which equipment is listed.
class AITool {
public:
    // ---- attributes

    /// The name of a kind of attribute; empty for an unknown one.
    static std::string GetAttributeDesc(int attLogic);
    /// The lines of a piece of equipment.
    static std::string GetEquipAttribute(Ref<EquipVo> vo);
    /// The line of a set's bonus.
    static std::string GetTaozhuangAttribute(Ref<TaozhuangAttributeVo> atts);
    /// The lines of a bond.
    static std::string GetAttribute(RefList<AttributeVo> atts, bool ifBaifenbi);
    /// The lines of two lists, for the last level of a bond.
    static std::string GetAttributeAdd(RefList<AttributeVo> atts, RefList<AttributeVo> atts2, bool ifBaifenbi);
    /// Name and value apart. A sealed piece shows what the player's level allows, and the full value in brackets.
    static Ref<List<std::string>> GetAttributeArr(Ref<AttributeVo> atts, Ref<EquipVo> vo, bool ifTaoZhuang);
    /// One text for each attribute.
    static Ref<List<std::string>> GetAttributeArr(RefList<AttributeVo> atts);
    /// What a skill or talent gives at a level.
    static std::string GetStaticAttribute(RefList<SkillAttributeVo> atts, int lv);
    /// For kinds that this client does not know: a script may give them a text.
    static std::string GetOtherStaticAttribute(Ref<SkillAttributeVo> att);
    static int changeNoDecimal(float x);

    // ---- orders of equipment: below 0 when the first comes first

    static int SortEquip(Ref<EquipVo> h1, Ref<EquipVo> h2);
    static int SortEquipDesc(Ref<EquipVo> h1, Ref<EquipVo> h2);
    static int SortByZhuangDeng(Ref<EquipVo> h1, Ref<EquipVo> h2);
    static int SortEquipByStrenth(Ref<EquipVo> h1, Ref<EquipVo> h2);
    static int SortEquipByZhanLi(Ref<EquipVo> h1, Ref<EquipVo> h2);
    /// What one-key equip wears of the candidates for a place, the strongest of which stands first.
    static Ref<EquipVo> GetPowerfulEquip(RefList<EquipVo> arr);

    // ---- identity numbers: only their form is checked

    static bool CheckIDCard(std::string idNumber);
    static bool CheckIDCard18(std::string idNumber);
    static bool CheckIDCard15(std::string idNumber);

    // ---- numbers and times

    /// With a 0 in front of a single digit.
    static std::string SetNumTo2Lenth(int num);
    /// "1d 01h 01m 01s" until a server time in milliseconds.
    static std::string GetCountDownString(int64_t targetTime);
    /// "23:59:59", or "2 days".
    static std::string GetCountDownString2(int64_t targetTime);
    /// The border between two months of the cross-server war, in milliseconds.
    static int64_t GetDay1Tick(int deltaMonth, int timezone);
    /// "999,999", "12M", "2B".
    static std::string ZipNumber(int num);
    static std::string ZipNumber(int64_t num);
    /// "7,654,321".
    static std::string SplitNumber(int64_t num);
    /// Cut with "..." at a width in Chinese characters; others count half.
    static std::string SetSelfLengthString(std::string str, int l);
    static void LogCallBackCostTime(Callback<void()> action, std::string tag);

    // ---- names, colours and sprites

    static std::string GetMapName(int charpterId);
    static Color GetHeroNameColor(int color);
    static Color GetRareColor(int rare);
    static Color GetTypeColorUp(int type);
    static Color GetTypeColorDown(int type);
    /// The frame around an icon by its quality.
    static std::string GetColorBg(int color);
    static std::string GetEquipColorBg(Ref<StaticEquipVo> staticEquip);
    static std::string GetBodyWareSprite(int type);
    static std::string GetHeroTypeIcon(int type);
    static std::string GetBodyWareType(Ref<StaticEquipVo> staticEquip);
    static std::string GetTypeDesc(int type);

    /// Greys all pictures below a node, hidden ones too, or shows them as they are.
    static void SetImgGrey(Ref<Node> obj, bool bl);
    static void SetImgColor(Ref<Node> obj, Color color);
};
