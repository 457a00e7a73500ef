#pragma once

#include "client/hero/HeroDefine.h"
#include "client/net/BasePacket.h"

/// Forges equipment; only scripts send it.
class EquipPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIP) EquipPacket();

    int templateId = 0;
    int equipIndex = 0;
    int level = 1;
};

/// Puts one piece of equipment on or off.
class HeroEquipPacket : public BasePacket {
public:
    SENT_AS(REQUEST_HERO_EQUIP) HeroEquipPacket();

    int heroIndex = 0;
    int operate = 0;
    int equipIndex = 0;
    int level = 0;
};

/// Puts many pieces of equipment on or off.
class HeroYiJianEquipPacket : public BasePacket {
public:
    SENT_AS(REQUEST_YIJIAN_EQUIP) HeroYiJianEquipPacket();

    static constexpr int UP_EQUIP = 1;
    static constexpr int DOWN_EQUIP = 2;

    int heroIndex = 0;
    int operate = 0;
    Ref<List<int>> equipIndexs = NewList();
};

/// Strengthens a piece of equipment.
class EquipStrengPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIP_STRENG) EquipStrengPacket();

    int equipIndex = 0;
    int heroIndex = 0;
    int level = 1;
};

/// Locks a piece's strengthening.
class EquipStrengSuoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIP_STRENGSUO) EquipStrengSuoPacket();

    int equipIndex = 0;
    int heroIndex = 0;
};

/// Locks or unlocks a piece of equipment.
class EquipSuoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIP_SUO) EquipSuoPacket();

    int equipIndex = 0;
    int heroIndex = 0;
};

/// Locks or unlocks many pieces of equipment.
class EquipYiJianSuoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIP_YIJIAN_SUO) EquipYiJianSuoPacket();

    KEY("equips") Ref<List<int>> equip = NewList();
};

/// Smelts equipment.
class EquipRongLianPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIP_RONGLIAN) EquipRongLianPacket();

    Ref<List<int>> equips = NewList();
};

/// Appraises unknown equipment and claims it.
class EquipJianDingPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIP_JIANDING) EquipJianDingPacket();

    static constexpr int JianDing = 1;
    static constexpr int LingQu = 2;
    static constexpr int JianDing100 = 3;

    int wareType = 0;
    int operate = 1;

    Ref<Json> GetData() override;
};

/// Reforges an attribute of a piece of equipment.
class EquipXiLianPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIPXILIAN) EquipXiLianPacket();

    static constexpr int OPERATE_SET_INDEX = 1;
    static constexpr int OPERATE_RESET_INDEX = 2;
    static constexpr int OPERATE_XILIAN = 3;

    int equipIndex = 0;
    int heroIndex = 0;
    int operate = 1;
    int xilianIndex = 0;
};

/// Exchanges two pieces of equipment for another.
class EquipDuiHuanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_DUIHUAN_EQUIP) EquipDuiHuanPacket();

    int targetId = 0;
    int equipIndex1 = 0;
    int equipIndex2 = 1;
};

/// Names and fills an equipment page.
class EquipSavePacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIPSAVE) EquipSavePacket();

    static constexpr int ChangeName = 1;
    static constexpr int ChangeEquips = 2;

    int operate = 0;
    int index = 0;
    std::string name;
    Ref<List<int>> equipIndexs = NewList();
};

/// Puts a saved equipment page on a hero.
class EquipSaveUsePacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIPSAVE_USE) EquipSaveUsePacket();

    int heroIndex = 0;
    int pageIndex = 0;
};

/// Saves what a hero wears as a page.
class EquipSaveHeroPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIPSAVE_HERO) EquipSaveHeroPacket();

    static constexpr int ADD = 1;
    static constexpr int UPDATE = 2;

    int operate = 0;
    int index = 0;
    int heroIndex = 0;
    std::string pageName;
};

/// Sorts the equipment pages.
class EquipSaveIndexsPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EQUIPSAVE_INDEXS) EquipSaveIndexsPacket();

    Ref<List<int>> indexs = NewList();
};

/// Sells or uses an item of the bag.
class PackagePacket : public BasePacket {
public:
    SENT_AS(REQUEST_PACKAGE) PackagePacket();

    static constexpr int SELL = 1;
    static constexpr int USE = 2;

    int operate = 0;
    int recordId = 0;
    int num = 1;
};

/// Refines items over time.
class LianZhiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_LIANZHI) LianZhiPacket();

    static constexpr int ADDIN = 1;
    static constexpr int REMOVE = 2;
    static constexpr int GETITEM = 3;

    int operate = 1;
    int id = 0;
    int itemTemlateId = 0;
    int num = 1;
};

/// Everything about artifacts.
class ShenQiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_SHENQI) ShenQiPacket();

    static constexpr int OPERATE_START_TASK = 1;
    static constexpr int OPERATE_JIHUO = 2;
    static constexpr int OPERATE_LEVELUP = 3;
    static constexpr int OPERATE_RANDOM = 4;
    static constexpr int OPERATE_FANGQI = 5;
    static constexpr int OPERATE_QIEHUAN_MAIN = 6;
    static constexpr int OPERATE_USEITEM = 7;

    int operate = 0;
    int heroTemplateId = HeroDefine::MainRole;
    int pos = 0;
    int sqId = 1;
    int num = 1;
};

/// Recruits heroes.
class ChouJiangPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHOUJIANG) ChouJiangPacket();

    int id = 0;
};
