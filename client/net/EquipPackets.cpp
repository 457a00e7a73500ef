#include "client/net/EquipPackets.h"

#include "client/net/Opcodes.h"

EquipPacket::EquipPacket() : BasePacket(Opcodes::REQUEST_EQUIP) {}
HeroEquipPacket::HeroEquipPacket() : BasePacket(Opcodes::REQUEST_HERO_EQUIP) {}
HeroYiJianEquipPacket::HeroYiJianEquipPacket() : BasePacket(Opcodes::REQUEST_YIJIAN_EQUIP) {}
EquipStrengPacket::EquipStrengPacket() : BasePacket(Opcodes::REQUEST_EQUIP_STRENG) {}
EquipStrengSuoPacket::EquipStrengSuoPacket() : BasePacket(Opcodes::REQUEST_EQUIP_STRENGSUO) {}
EquipSuoPacket::EquipSuoPacket() : BasePacket(Opcodes::REQUEST_EQUIP_SUO) {}
EquipYiJianSuoPacket::EquipYiJianSuoPacket() : BasePacket(Opcodes::REQUEST_EQUIP_YIJIAN_SUO) {}
EquipRongLianPacket::EquipRongLianPacket() : BasePacket(Opcodes::REQUEST_EQUIP_RONGLIAN) {}
EquipJianDingPacket::EquipJianDingPacket() : BasePacket(Opcodes::REQUEST_EQUIP_JIANDING) {}
EquipXiLianPacket::EquipXiLianPacket() : BasePacket(Opcodes::REQUEST_EQUIPXILIAN) {}
EquipDuiHuanPacket::EquipDuiHuanPacket() : BasePacket(Opcodes::REQUEST_DUIHUAN_EQUIP) {}
EquipSavePacket::EquipSavePacket() : BasePacket(Opcodes::REQUEST_EQUIPSAVE) {}
EquipSaveUsePacket::EquipSaveUsePacket() : BasePacket(Opcodes::REQUEST_EQUIPSAVE_USE) {}
EquipSaveHeroPacket::EquipSaveHeroPacket() : BasePacket(Opcodes::REQUEST_EQUIPSAVE_HERO) {}
EquipSaveIndexsPacket::EquipSaveIndexsPacket() : BasePacket(Opcodes::REQUEST_EQUIPSAVE_INDEXS) {}
PackagePacket::PackagePacket() : BasePacket(Opcodes::REQUEST_PACKAGE) {}
LianZhiPacket::LianZhiPacket() : BasePacket(Opcodes::REQUEST_LIANZHI) {}
ShenQiPacket::ShenQiPacket() : BasePacket(Opcodes::REQUEST_SHENQI) {}
ChouJiangPacket::ChouJiangPacket() : BasePacket(Opcodes::REQUEST_CHOUJIANG) {}

Ref<Json> EquipJianDingPacket::GetData() {
    showWaitingPanel = false;
    return BasePacket::GetData();
}
