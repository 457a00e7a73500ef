/*
 * Request packets for the expedition and the figures, filled in by assigning their public fields
 * after construction. Where a packet has an operate field, it picks the action, and the constants
 * beside it are the values meant for it. The lists start out as empty lists, not null, so a sender
 * can add to them at once.
 */
#pragma once

#include "client/net/BasePacket.h"

/// The expedition's maze.
class YuanZhengPacket : public BasePacket {
public:
    SENT_AS(REQUEST_YUANZHENG) YuanZhengPacket();

    static constexpr int OPERATE_START = -1;
    static constexpr int OPERATE_SELECT_POS = 1;
    static constexpr int OPERATE_BATTLE = 2;
    static constexpr int OPERATE_RESTART_BATTLE = 3;
    static constexpr int OPERATE_JIEMI = 4;
    static constexpr int OPERATE_SLECT_BUFF = 5;
    static constexpr int OPERATE_BATTLE_GETREWARD = 6;
    static constexpr int OPERATE_FUHUO = 7;
    static constexpr int OPERATE_SLECT_HP = 8;
    static constexpr int OPERATE_BOX = 9;

    // Starts at the value of OPERATE_SELECT_POS, so every other action has to be assigned before
    // sending.
    int operate = 1;
    int pos = 2;
    int param = 0;
};

/// Sets heroes and formation of the expedition.
class YuanZhengBuZhenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_YUANZHENG_BUZHEN) YuanZhengBuZhenPacket();

    static constexpr int OPERATE_HEROS = 1;
    static constexpr int OPERATE_ZHENRONG = 2;

    Ref<List<int>> heroIndexs = NewList();
    Ref<List<int>> zhenrong = NewList();
    // 1 is OPERATE_HEROS; a packet meant as OPERATE_ZHENRONG must change it.
    int operate = 1;
};

/// The hall of figures.
class LaXiangPacket : public BasePacket {
public:
    SENT_AS(REQUEST_LAXIANG) LaXiangPacket();

    static constexpr int OPERATE_JIHUO = 0;
    static constexpr int OPERATE_LEVELUP = 1;
    static constexpr int OPERATE_TUPO = 2;
    static constexpr int OPERATE_CHOUJIANG = 3;
    static constexpr int OPERATE_FORCE_FLASH = 4;
    static constexpr int OPERATE_CHOUJIANG_ALL = 5;
    static constexpr int OPERATE_EIGHT_LEVELUP = 6;
    static constexpr int OPERATE_SUPPER_LOCK = 7;

    int id = 0;
    // 0 is a real action here, OPERATE_JIHUO, so a forgotten assignment still names an action.
    int operate = 0;
    Ref<List<int>> items = NewList();
    Ref<List<int>> nums = NewList();
};

/// The dungeon of figures.
class LaXiangFuBenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_LAXIANG_FUBEN) LaXiangFuBenPacket();

    static constexpr int OPERATE_BUYTIME = 1;
    static constexpr int OPERATE_ATTACK = 2;
    static constexpr int OPERATE_TASK = 3;
    static constexpr int OPERATE_SAODANG = 4;

    int difficulty = 0;
    // 0 matches none of the constants above, which run from 1 to 4, so the sender has to choose
    // one.
    int operate = 0;
    int level = 0;
    int taskId = 0;
};

/// Exchanges a figure's pieces.
class LaXiangDuiHuanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_LAXIANGDUIHUAN) LaXiangDuiHuanPacket();

    int targetItemId = 0;
    int useItemId = 0;
    int num = 1;
};
