#pragma once

#include "client/hero/HeroDefine.h"
#include "client/net/BasePacket.h"

/// Raises a hero's level with other heroes.
class HeroShengJiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_SHENGJI) HeroShengJiPacket();

    int targetIndex = 0;
    Ref<List<int>> heros = NewList();
};

/// Raises a hero's level with experience items.
class UseExpItemPacket : public BasePacket {
public:
    SENT_AS(REQUEST_USE_EXPITEM) UseExpItemPacket();

    int targetIndex = 0;
    Ref<List<int>> itemIds = NewList();
    Ref<List<int>> itemNums = NewList();
};

/// Raises a hero's stars with other heroes.
class HeroAddStarPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_ADDSTAR) HeroAddStarPacket();

    int heroIndex = 0;
    Ref<List<int>> heros = NewList();
};

/// Raises a hero's grade with another hero.
class HeroPinJiePacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_PINJIE) HeroPinJiePacket();

    int heroIndex = 0;
    int removeIndex = 0;
};

/// Gives a hero elixirs.
class HeroDanYaoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_DANYAO) HeroDanYaoPacket();

    int heroIndex = 0;
    int itemId = 0;
    int num = 0;
};

/// Merges heroes into a new one.
class HeroHeChengPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_HECHENG) HeroHeChengPacket();

    static constexpr int HECHENG = 1;
    static constexpr int LINGQU = 2;
    static constexpr int CHONGZHI = 3;
    static constexpr int CHANGE = 4;

    int id = 0;
    int operate = 0;
    int pos = 0;
    int heroTemplateId = 0;
    Ref<List<int>> heros = NewList();
};

/// Takes a hero's grades back.
class HeroJiangJiePacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_JIANGJIE) HeroJiangJiePacket();

    int heroIndex = 0;
};

/// Locks or unlocks a hero.
class HeroSuoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_SUO) HeroSuoPacket();

    int heroIndex = 0;
};

/// Buys or wears a skin.
class HeroPiFuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_PIFU) HeroPiFuPacket();

    static constexpr int OPERATE_BUY = 1;
    static constexpr int OPERATE_CHANGE = 2;

    int pifuId = 0;
    int heroIndex = 0;
    int operate = 0;
};

/// Opens or chooses a hero's bond.
class HeroJiBanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_JIABN) HeroJiBanPacket();

    static constexpr int Open = 1;
    static constexpr int Select = 2;

    int heroIndex = 0;
    int operate = 0;
    int selectId = 0;
    int jibanIndex = 0;
};

/// Splits heroes into bond points.
class HeroTiQuJiBanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_TIQUJIBAN) HeroTiQuJiBanPacket();

    Ref<List<int>> lianhuaHeros = NewList();
};

/// Opens places of the collection hall and fills them.
class HeroTuJianGuanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_TUJIAN) HeroTuJianGuanPacket();

    static constexpr int OPEN = 1;
    static constexpr int UP = 2;
    static constexpr int DOWN = 3;

    int id = 0;
    int operate = 0;
    int caoId = 0;
    int heroIndex = 0;
};

/// Raises, wears and takes off skills.
class SkillCostPacket : public BasePacket {
public:
    SENT_AS(REQUEST_SKILL) SkillCostPacket();

    static constexpr int LevelUp = 1;
    static constexpr int UP = 2;
    static constexpr int DOWN = 3;
    static constexpr int LevelMax = 4;
    static constexpr int LevelMax_All = 5;

    int heroIndex = 0;
    int skillId = 0;
    int operate = 0;
    int pos = 0;
};

/// Runs the task of a hero's skill mastery.
class SkillZhuanJingPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZHUANSHEN6) SkillZhuanJingPacket();

    static constexpr int OPERATE_START_TASK = 1;
    static constexpr int OPERATE_JIHUO = 2;
    static constexpr int OPERATE_FANGQI = 3;

    int operate = 0;
    int heroTemplateId = HeroDefine::MainRole;
};

/// Learns talents.
class TianFuPacket : public BasePacket {
public:
    SENT_AS(REQUEST_TIANFU) TianFuPacket();

    int id = 0;
    int operate = 0;
};

/// Runs the task of a hero's awakening.
class JueXingPacket : public BasePacket {
public:
    SENT_AS(REQUEST_JUEXING) JueXingPacket();

    static constexpr int OPERATE_START_TASK = 1;
    static constexpr int OPERATE_JIHUO = 2;
    static constexpr int OPERATE_FANGQI = 3;
    static constexpr int OPERATE_USEITEM = 4;

    int operate = 0;
    int heroTemplateId = HeroDefine::MainRole;
};

/// Rebirth of the main character.
class ZhuanShenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZHUANSHEN) ZhuanShenPacket();

    static constexpr int OPERATE_ZHUANSHEN = 2;
    static constexpr int OPERATE_BOSS = 3;
    static constexpr int OPERATE_LINGQU = 4;

    int operate = 0;
};

/// Puts a hero into a formation or takes it out.
class BuZhenPacket : public BasePacket {
public:
    SENT_AS(REQUEST_BUZHEN) BuZhenPacket();

    static constexpr int SHANGZHEN = 1;
    static constexpr int XIAZHEN = 3;
    static constexpr int ID_NORMAL = 0;
    static constexpr int ID_BOSS = 1;
    static constexpr int ID_MEINV = 2;
    static constexpr int ID_WANGLING = 3;
    static constexpr int ID_EMO = 4;

    int operate = 1;
    int pos = 0;
    int heroIndex = 0;
    int id = 0;
};

/// Puts a hero into another hero's assist place.
class ZuZhanHeroPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZUZHAN_HERO) ZuZhanHeroPacket();

    int operate = 0;
    int zuzhanId = 0;
    int pos = 0;
    int heroIndex = 0;
};

/// Runs the task that opens a hero's assist places.
class ZuZhanTaskPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ZUZHAN_TASK) ZuZhanTaskPacket();

    int operate = 0;
    int heroTemplateId = 0;
};

/// Uses an item for levels; only scripts send it.
class LevelUpPacket : public BasePacket {
public:
    SENT_AS(REQEUST_LEVELUP) LevelUpPacket();

    int recordId = 0;
    int num = 1;
    int templateId = 0;
};
