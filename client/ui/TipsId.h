/*
 * Numbers the situations for toasts, a separate series from `TipTypeDefine`: 9 is `UP_SUCCESS`
 * here but `BUY_SUCCESS` there, so the two must not be mixed. Both are plain `int`, and the
 * compiler would not notice.
 */
#pragma once

/// Situations that a toast tells of.
class TipsId {
public:
    // The one negative value; 0 stands for no situation in this list.
    static constexpr int SHOP_FAIL = -1;
    static constexpr int SHOP_SUCCESS = 1;
    static constexpr int ITEM_NONE = 2;
    static constexpr int LEVEL_NONE = 3;
    static constexpr int ITEM_IN_ROLE = 4;
    static constexpr int SELL_SUCCESS = 5;
    static constexpr int MAKE_SUCCESS = 6;
    static constexpr int RESOURCE_NONE = 7;
    static constexpr int CD_ERROR = 8;
    static constexpr int UP_SUCCESS = 9;
    static constexpr int GOLD_NONE = 10;
    static constexpr int ZHAOMU_SUCCESSS = 11;
    static constexpr int USE_SUCCESS = 12;
    static constexpr int BUZHEN_SUCCESS = 13;
    static constexpr int CAIKUANG_SUCCESS = 14;
    static constexpr int TILI_NONE = 15;
    static constexpr int LUEDUO_LEVEL_10 = 16;
    static constexpr int LUEDUO_SUNSHI = 17;
    static constexpr int BUZHEN_NONE = 18;
    static constexpr int ROLENAME_ERROR = 19;
    static constexpr int CITY_REWARD = 20;
    static constexpr int JJC_REWARD = 21;
};
