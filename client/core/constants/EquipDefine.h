/*
 * Numbers the places on the body. ResourceType counts its EQUIP_ kinds differently: TOUKUI is 1
 * here and 3 there.
 */
#pragma once

/// Places where equipment is worn.
class EquipDefine {
public:
    static constexpr int TOUKUI = 1;
    static constexpr int YIFU = 2;
    static constexpr int JIANBAN = 3;
    static constexpr int XIEZI = 4;
    static constexpr int XIANGLIAN = 5;
    static constexpr int JIEZHI = 6;
    static constexpr int ZHUSHOU = 7;
    static constexpr int FUSHOU = 8;
    static constexpr int SHUANGSHOU = 9;
};
