#pragma once

#include "client/net/BasePacket.h"

/// Claims everything that belongs to payments: first purchase, cards, funds, totals, VIP.
class ShouChongPacket : public BasePacket {
public:
    SENT_AS(REQUEST_SHOUCHONG) ShouChongPacket();

    static constexpr int SHOUCHONG = 1;
    static constexpr int YUEKA = 2;
    static constexpr int JIKA = 3;
    static constexpr int ZSKA = 4;
    static constexpr int DANCHONG_EVERYDAY = 6;
    static constexpr int QIANDAO = 7;
    static constexpr int LINKLOGIN = 8;
    static constexpr int BUYJIJIN = 9;
    static constexpr int JIJINREWARD = 10;
    static constexpr int BUYCHENGZHANGJIHUA = 11;
    static constexpr int CHENGZHANGJIHUAREWARD = 12;
    static constexpr int DANCHONG = 13;
    static constexpr int LEICHONG = 14;
    static constexpr int LEIXIAO = 15;
    static constexpr int VIP = 16;
    static constexpr int SHARE = 17;
    static constexpr int VIP_BUY = 18;

    int oprate = 1;
    int id = 0;
};

/// Buys for money; only scripts send it.
class ChongZhiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHONGZHI) ChongZhiPacket();

    int id = 0;
};

/// Buys in the shops and renews their goods.
class ShopPacket : public BasePacket {
public:
    SENT_AS(REQUEST_SHOP) ShopPacket();

    static constexpr int CHECK_DATE = 0;
    static constexpr int BUY = 1;
    static constexpr int GOLD_FLASH = 2;
    static constexpr int RMB_FLASH = 3;
    static constexpr int WUJIN_FLASH = 4;
    static constexpr int JJ_FLASH = 5;
    static constexpr int TZ_FLASH = 6;
    static constexpr int YZ_FLASH = 7;
    static constexpr int ZY_FLASH = 8;

    int operate = 1;
    int id = 0;
    int num = 0;
};

/// Buys stamina or gold.
class BuyInfoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_BUY) BuyInfoPacket();

    static constexpr int BUY_TILI = 1;
    static constexpr int BUY_GOLD = 2;

    int operate = 0;
};

/// Claims what a watched advertisement brings.
class GuangGaoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_GUANGGAO) GuangGaoPacket();

    static constexpr int GuanYingJuan = 1;
    static constexpr int ZhengChang = 2;
    static constexpr int ShiLianChou = 3;
    static constexpr int BaiLianChou = 4;
    static constexpr int LingQuMianFei = 5;
    static constexpr int LingQuLeiJi = 6;

    int operate = 0;
    int id = 0;
};

/// Reports that a triggered gift pack is shown.
class ChuFaLiBaoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHUFALIBAO) ChuFaLiBaoPacket();

    int id = 0;
};

/// Claims a step of the battle pass.
class ZhanLingPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZHANLING) ZhanLingPacket();

    int id = 0;
};

/// Claims a bargain; only scripts send it.
class TeHuiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_TEHUI_REWARD) TeHuiPacket();

    int id = 0;
};

/// Claims a beginner's rebate.
class MengXinPacket : public BasePacket {
public:
    SENT_AS(REQUEST_MXFL) MengXinPacket();

    static constexpr int OPERATE_TODAY_REWARD = 1;
    static constexpr int OPERATE_LEIJIXIAOFEI = 2;
    static constexpr int OPERATE_KAIFU_REWARD = 3;

    int id = 0;
    int operate = 0;
};

/// Opens the lucky box.
class XinYunBoxPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XINYUN_BOX) XinYunBoxPacket();
};

/// Wishes for a hero.
class XinYuanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XINYUAN) XinYuanPacket();

    int operate = 0;
    int heroId = 0;
};

/// The seven-day event.
class Active7Packet : public BasePacket {
public:
    SENT_AS(REQUEST_ACTIVE7) Active7Packet();

    int id = 0;
    int operate = 0;
};

/// The fifteen-day event.
class Active15Packet : public BasePacket {
public:
    SENT_AS(REQUEST_ACTIVE15) Active15Packet();

    int id = 0;
    int operate = 0;
};

/// The thirty-day event.
class Active30Packet : public BasePacket {
public:
    SENT_AS(REQUEST_ACTIVE30) Active30Packet();

    int id = 0;
    int operate = 0;
};

/// Signs in for the week.
class ZhouQianDaoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZHOUQIANDAO) ZhouQianDaoPacket();
};

/// Claims the sign-in reward of the old servers.
class LaoQuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_LAOQU_REWARD) LaoQuPacket();
};

/// The event in which words are collected.
class JiZiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_JIZI) JiZiPacket();

    static constexpr int ALL_DATA = 1;
    static constexpr int TASK = 2;
    static constexpr int HECHENG = 3;
    static constexpr int DUIHUAN = 4;
    static constexpr int HUISHOU = 5;

    int operate = 0;
    int id = 0;
};

/// The quiz.
class DaTiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_DATI) DaTiPacket();

    static constexpr int OPERATE_DUIHUAN = 1;
    static constexpr int OPERATE_START_ANSWER = 2;
    static constexpr int OPERATE_END_ANSWER = 3;
    static constexpr int OPERATE_GET_REWARD = 4;

    int operate = 0;
    int id = 0;
    int itemId = 0;
};
