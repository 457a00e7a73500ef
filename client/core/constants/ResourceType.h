/*
 * Holds several separate sets of numbers, each counted from its own start, and the display names
 * of four currencies. A number has a meaning only within its set: 1 is coins among the rewards,
 * EQUIP_WUQI among the pieces of equipment and EQUIP among the kinds of items.
 */
#pragma once

#include "engine/prelude.h"

/// What rewards and prices are made of: the first number of every reward text, and the kinds of items.
class ResourceType {
public:
    static constexpr int DROP_YINGBI = 1;  // coins
    static constexpr int DROP_TILI = 2;
    static constexpr int DROP_RMB = 3;  // diamonds
    static constexpr int DROP_RONGYU = 4;
    static constexpr int DROP_COMMONITEM = 5;
    static constexpr int DROP_EQUIP = 6;
    static constexpr int DROP_HERO_EXP = 7;
    static constexpr int DROP_HERO = 8;
    static constexpr int DROP_JJCTIME = 9;
    static constexpr int DROP_HUNLI = 10;
    static constexpr int BOX = 13;
    static constexpr int DROP_ROLE_EXP = 14;
    static constexpr int DROP_BINGFA = 15;
    static constexpr int DROP_GONGXIAN = 16;
    static constexpr int VIP_EXP = 17;
    static constexpr int DROP_JIBANZHI = 18;
    static constexpr int DROP_XUEJING = 19;
    static constexpr int DROP_LIANZHI_EXP = 20;
    static constexpr int ADD_LILIANG = 21;
    static constexpr int ADD_ZHILI = 22;
    static constexpr int ADD_MINGJIE = 23;
    static constexpr int ADD_TIZI = 24;
    static constexpr int ADD_RENGXING = 25;
    // The same number as ADD_RENGXING, so a switch cannot have labels for both, and the number
    // alone does not tell them apart.
    static constexpr int DROP_TIANFU = 25;
    static constexpr int DROP_WUJINGBI = 26;
    static constexpr int DROP_TAOZHUANGSUIPIAN = 29;
    static constexpr int DROP_LAXIANGBI = 30;
    static constexpr int DROP_ShenQiSuiPian = 32;
    static constexpr int DROP_PIFU = 33;
    static constexpr int DROP_YUANZHENGBI = 34;
    static constexpr int DROP_YUANZHENGBUFF = 35;
    static constexpr int DROP_ZHUANGBAN = 39;
    static constexpr int DROP_ZHENYINGBI = 40;
    // GetResourceRare steps down along this run: 41 gives 7, 42 gives 6, 43 gives 5, 44 gives 4,
    // 45 gives 3, and both 46 and 47 give 2.
    static constexpr int DROP_WMZ_1 = 41;
    static constexpr int DROP_WMZ_2 = 42;
    static constexpr int DROP_WMZ_3 = 43;
    static constexpr int DROP_WMZ_4_16 = 44;
    static constexpr int DROP_WMZ_17_32 = 45;
    static constexpr int DROP_WMZ_JUNTUAN = 46;
    static constexpr int DROP_WMZ_TIANXUAN = 47;

    // Not the numbers of EquipDefine, where 1 is TOUKUI; the two must not be compared.
    static constexpr int EQUIP_WUQI = 1;
    static constexpr int EQUIP_YIFU = 2;
    static constexpr int EQUIP_TOUKUI = 3;
    static constexpr int EQUIP_XIEZI = 4;
    static constexpr int EQUIP_HUSHOU = 5;
    static constexpr int EQUIP_KUZI = 6;

    // Item kinds, not reward types: equipment is 1 here but 6 as DROP_EQUIP, and a common item is
    // 2 here but 5 as DROP_COMMONITEM.
    static constexpr int EQUIP = 1;
    static constexpr int COMMONITEM = 2;

    static constexpr int ITEM_SUBTYPE_NORMAL = 0;
    static constexpr int ITEM_SUBTYPE_JUANZHOU = 1;
    static constexpr int ITEM_SUBTYPE_METARIAL = 2;

    // Fixed Chinese texts that do not pass through the string table, so they stay the same in
    // every language.
    static inline const std::string GOLD_NAME = "金币";
    static inline const std::string RMB_NAME = "钻石";
    static inline const std::string TILI_NAME = "体力";
    static inline const std::string RONGYU_NAME = "荣誉";

    /// The quality of a reward, 1 to 7: it picks the colour of the icon's frame.
    static int GetResourceRare(int type);
};
