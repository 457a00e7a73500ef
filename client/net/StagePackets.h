/*
 * Holds the requests for stages, bosses, dungeons, the tower, bets and exploring. Where a class
 * has operate codes, the caller picks the action through operate and fills in the fields beside
 * it. Those codes count from 1 in each class while operate starts at 0, which matches none of
 * them, so it has to be set before sending.
 */
#pragma once

#include "client/net/BasePacket.h"

/// Moves along the stage map and fights its bosses.
class FuBenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_FUBEN_WIN) FuBenPacket();

    // GetData turns the waiting panel off for this code and Operate_Boss; codes 3 to 6 leave
    // showWaitingPanel as it was.
    static constexpr int Operate_GuaJi = 1;
    static constexpr int Operate_Boss = 2;
    static constexpr int Operate_QIEHUAN = 3;
    static constexpr int Operate_SAODANG = 4;
    static constexpr int Operate_LIXIAN = 5;
    static constexpr int Operate_USEDAOJU = 6;

    int levelId = 0;
    int operate = 0;
    int danci = 0;

    // Has to see the final operate, so set that first. This override never turns showWaitingPanel
    // back on: a packet used with operate 1 and then again with 3 is not given its panel back
    // here.
    Ref<Json> GetData() override;
};

/// Sweeps a stage; only scripts send it.
class SaoDangPacket : public BasePacket {
public:
    SENT_AS(REQUEST_SAODANG) SaoDangPacket();

    int levelType = 0;
    int levelId = 0;
    int num = 1;
};

/// The world boss.
class BossPacket : public BasePacket {
public:
    SENT_AS(REQUEST_BOSS_DATA) BossPacket();

    static constexpr int GET_DATA = 1;
    static constexpr int GET_BOSS_DATA = 2;
    static constexpr int BATTLE = 3;
    static constexpr int GET_DAYLYREWARD = 4;

    int operate = 0;
};

/// The event boss.
class BossHuoDongPacket : public BasePacket {
public:
    SENT_AS(REQUEST_BOSS_HUODONG_DATA) BossHuoDongPacket();

    // The same four codes as in BossPacket and ShuangMianBossHuoDongPacket. Only the opcode tells
    // the three bosses apart, so the choice of class matters as much as operate.
    static constexpr int GET_DATA = 1;
    static constexpr int GET_BOSS_DATA = 2;
    static constexpr int BATTLE = 3;
    static constexpr int GET_DAYLYREWARD = 4;

    int operate = 0;
};

/// The two-faced boss of an event.
class ShuangMianBossHuoDongPacket : public BasePacket {
public:
    SENT_AS(REQUEST_BOSSHUODONG2) ShuangMianBossHuoDongPacket();

    static constexpr int GET_DATA = 1;
    static constexpr int GET_BOSS_DATA = 2;
    static constexpr int BATTLE = 3;
    static constexpr int GET_DAYLYREWARD = 4;

    int operate = 0;
};

/// The daily dungeons.
class FuBenHuoDongPacket : public BasePacket {
public:
    SENT_AS(REQUEST_FUBEN_HUODONG) FuBenHuoDongPacket();

    static constexpr int Operate_Buy = 1;
    static constexpr int Operate_Attack = 2;
    // Sweeping is 3 here but 4 in FuBenPacket, where 3 means Operate_QIEHUAN, so codes can't be
    // carried from one class to another.
    static constexpr int Operate_SaoDang = 3;
    static constexpr int Operate_SaoDang_All = 4;

    int operate = 0;
    int fbType = 0;
};

/// The special dungeons.
class FuBenTeShuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_FUBEN_TESHU) FuBenTeShuPacket();

    static constexpr int Operate_Buy = 1;
    static constexpr int Operate_Attack = 2;
    static constexpr int Operate_SaoDang = 3;
    static constexpr int Operate_SaoDang_All = 4;

    int fbType = 0;
    int operate = 0;
};

/// The endless tower.
class WuJingPacket : public BasePacket {
public:
    SENT_AS(REQUEST_WUJING) WuJingPacket();

    static constexpr int Operate_Buy = 1;
    static constexpr int Operate_Attack = 2;
    static constexpr int Operate_SaoDang = 3;

    int operate = 0;
};

/// The simulated battle and its bets.
class MoNiZhanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_MONIZHAN) MoNiZhanPacket();

    static constexpr int YAZHU = 1;
    static constexpr int BAOXIAN = 2;
    static constexpr int STARTBATTLE = 3;
    static constexpr int GETREWARD = 4;

    int operate = 0;
    int camp = 0;
    int num = 0;
};

/// Sends heroes exploring and calls them back.
class TanSuoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_TANSUO) TanSuoPacket();

    static constexpr int START = 1;
    static constexpr int END = 2;

    int id = 0;
    int operate = 0;
    // The initializer runs for each new packet, so callers can add heroes without making a list
    // first.
    Ref<List<int>> heroIndexs = NewList();
};
