#pragma once

#include "client/net/BasePacket.h"

/// The arena.
class JjcPacket : public BasePacket {
public:
    SENT_AS(REQUEST_JJCDATA) JjcPacket();

    static constexpr int BUY_JJCTIME = 1;
    static constexpr int JJC_BATTLE = 2;
    static constexpr int JJC_REWARD = 3;
    static constexpr int JJC_DATA = 4;
    static constexpr int JJC_FORCE_FLASH = 5;
    static constexpr int JJC_DAILY_REWARD = 6;

    std::string roleId;
    int operate = 0;
};

/// The weekly blood war.
class XueZhanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XUEZHAN) XueZhanPacket();

    static constexpr int BATTLE = 1;
    static constexpr int DAILY_REWARD = 2;
    static constexpr int CHANGE_STATE = 3;

    int operate = 1;
    int nowState = 0;
};

/// Sets the two rows of the blood war.
class XueZhanBuZhenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XUEZHAN_BUZHEN) XueZhanBuZhenPacket();

    Ref<List<int>> zhenrong = NewList();
    Ref<List<int>> qianpai = NewList();
    Ref<List<int>> houpai = NewList();
};

/// The blood war's knockout stage and its bets.
class XueZhanBiWuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XUEZHAN_BIWU) XueZhanBiWuPacket();

    static constexpr int XIAZHU = 1;
    static constexpr int LUXIANG = 2;
    static constexpr int GETALLDATA = 3;
    static constexpr int GETONEDATA = 4;

    int operate = 1;
    int index = 0;
    int rank = 0;
    int rmb = 0;
    std::string roleId;
};

/// The blood war's mails.
class XueZhanEmailPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XUEZHAN_EMAIL) XueZhanEmailPacket();

    static constexpr int READ = 1;
    static constexpr int GetReward = 2;
    static constexpr int DELETE = 3;
    static constexpr int GETALLDATA = 4;

    int operate = 0;
    int id = 0;
};

/// The blood war's open knockout stage.
class XueZhanQuanMingPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XUEZHAN_QUANMING) XueZhanQuanMingPacket();

    static constexpr int LUXIANG = 2;
    static constexpr int GETALLDATA = 3;
    static constexpr int GETONEDATA = 4;

    int operate = 1;
    int index = 0;
    int rank = 0;
};

/// Signs up for the plane war with three teams.
class WeiMianZhanBaoMingPacket : public BasePacket {
public:
    SENT_AS(REQUEST_WEIMIANZHAN_BAOMING) WeiMianZhanBaoMingPacket();

    Ref<List<int>> duiwu1 = NewList();
    Ref<List<int>> duiwu2 = NewList();
    Ref<List<int>> duiwu3 = NewList();
    int serverId = 0;
};

/// Sets the three teams of the plane war.
class WeiMianZhanBuZhenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_WEIMIANZHAN_BUZHEN) WeiMianZhanBuZhenPacket();

    Ref<List<int>> duiwu1 = NewList();
    Ref<List<int>> duiwu2 = NewList();
    Ref<List<int>> duiwu3 = NewList();
};

/// The plane war's finals and their bets.
class WeiMianZhanBiWuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_WEIMIANZHAN_BIWU) WeiMianZhanBiWuPacket();

    static constexpr int XIAZHU = 1;
    static constexpr int LUXIANG = 2;
    static constexpr int GETALLDATA = 3;
    static constexpr int GETONEDATA = 4;

    int operate = 1;
    int rank = 0;
    int rmb = 0;
    std::string roleId;
};

/// The plane war's mails.
class WeiMianZhanEmailPacket : public XueZhanEmailPacket {
public:
    SENT_AS(REQUEST_WEIMIANZHAN_EMAIL) WeiMianZhanEmailPacket();
};

/// Asks for the state of the plane war.
class WeiMianZhanDataPacket : public BasePacket {
public:
    SENT_AS(REQUEST_WEIMIANZHAN_GETDATA) WeiMianZhanDataPacket();
};

/// The plane war's daily challenge.
class WeiMianZhanChallengePacket : public BasePacket {
public:
    SENT_AS(REQUEST_WEIMIANZHAN_EVERYDAY) WeiMianZhanChallengePacket();

    static constexpr int CHALLENGE = 1;
    static constexpr int GET_REWARD = 2;

    int operate = 1;
    int id = 0;
    Value enemyId;  // a text once it is set
};

/// The plane war's hall of fame.
class WeiMianZhanMingRenTangPacket : public BasePacket {
public:
    SENT_AS(REQUEST_WEIMIANZHAN_LOG) WeiMianZhanMingRenTangPacket();

    static constexpr int GET_DATA = 1;
    static constexpr int GET_RECODE = 2;

    int operate = 1;
    int index = 0;
    int rank = 0;
};

/// The camp war: sign-up, roads, finals, bets and recordings.
class ZhenYingBiWuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZHENYINGZHAN_BIWU) ZhenYingBiWuPacket();

    static constexpr int XIAZHU = 1;
    static constexpr int LUXIANG = 2;
    static constexpr int GETALLDATA = 3;
    static constexpr int GETONEDATA = 4;
    static constexpr int GETZHENYINGDATA = 5;
    static constexpr int BAOMING = 6;
    static constexpr int SELECT_ROAD = 7;
    static constexpr int LUXIANG_HUIZHAN = 8;
    static constexpr int GETLOG = 9;

    int operate = 1;
    int rank = 0;
    int rmb = 0;
    std::string roleId;
};

/// Sets the three teams of the camp war.
class ZhenYingBuZhenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZHENYINGZHAN_BUZHEN) ZhenYingBuZhenPacket();

    Ref<List<int>> duiwu1 = NewList();
    Ref<List<int>> duiwu2 = NewList();
    Ref<List<int>> duiwu3 = NewList();
};

/// The camp war's mails.
class ZhenYingEmailPacket : public XueZhanEmailPacket {
public:
    SENT_AS(REQUEST_ZHENYINGZHAN_EMAIL) ZhenYingEmailPacket();
};

/// The camp war's tasks.
class ZhenYingTaskPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZHENYINGZHEN_TASK) ZhenYingTaskPacket();

    static constexpr int GETDATA = 1;
    static constexpr int GET_REWARD = 2;

    int operate = 1;
    int id = 0;
};

/// Everything about teams.
class ZuDuiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_GROUP) ZuDuiPacket();

    static constexpr int GET_LIST = 1;
    static constexpr int CREATE_GROUP = 2;
    static constexpr int GET_GROUP_INFO = 3;
    static constexpr int REQUEST_IN = 4;
    static constexpr int REQUEST_OUT = 5;
    static constexpr int AGREE_IN = 6;
    static constexpr int REFUSE_IN = 7;
    static constexpr int CHANGE_DESC = 8;
    static constexpr int FORCE_OUT = 9;
    static constexpr int CHANGE_GROUP_NAME = 10;
    static constexpr int FIND_GROUP = 11;
    static constexpr int LEADER_CHANGE = 12;
    static constexpr int CLEAR_REQUEST_LIST = 13;
    static constexpr int CANCEL_REQUEST_IN = 14;
    static constexpr int RenMing = 15;
    static constexpr int CheXiao = 16;

    int operate = 0;
    int param = 0;
    std::string paramString;
};

/// Sends heroes out on a team's task.
class ZuDuiTaskPacket : public BasePacket {
public:
    SENT_AS(REQUEST_GROUP_EVERYDAYTASK) ZuDuiTaskPacket();

    static constexpr int START_TASK = 1;
    static constexpr int GET_REWARD = 2;

    int operate = 0;
    int taskId = 0;
    Ref<List<int>> heros = NewList();
};

/// Puts a hero on the team's map or takes it off.
class ZuDuiMapPacket : public BasePacket {
public:
    SENT_AS(REQUEST_GROUP_HERO) ZuDuiMapPacket();

    static constexpr int IN = 1;
    static constexpr int OUT = 2;

    int operate = 0;
    int mapId = 0;
    int heroId = 0;
};
