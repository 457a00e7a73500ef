/*
 * Ties each hero request to its opcode: a constructor does nothing but hand its constant to
 * BasePacket, and the fields keep the defaults given in the header. The same constant is named in
 * the class's SENT_AS line there, so a change of opcode has to be made in both places.
 */
#include "client/net/HeroPackets.h"

#include "client/net/Opcodes.h"

HeroShengJiPacket::HeroShengJiPacket() : BasePacket(Opcodes::REQUEST_HERO_SHENGJI) {}
UseExpItemPacket::UseExpItemPacket() : BasePacket(Opcodes::REQUEST_USE_EXPITEM) {}
HeroAddStarPacket::HeroAddStarPacket() : BasePacket(Opcodes::REQUEST_HERO_ADDSTAR) {}
HeroPinJiePacket::HeroPinJiePacket() : BasePacket(Opcodes::REQUEST_HERO_PINJIE) {}
HeroDanYaoPacket::HeroDanYaoPacket() : BasePacket(Opcodes::REQUEST_HERO_DANYAO) {}
HeroHeChengPacket::HeroHeChengPacket() : BasePacket(Opcodes::REQUEST_HERO_HECHENG) {}
HeroJiangJiePacket::HeroJiangJiePacket() : BasePacket(Opcodes::REQUEST_HERO_JIANGJIE) {}
HeroSuoPacket::HeroSuoPacket() : BasePacket(Opcodes::REQUEST_HERO_SUO) {}
HeroPiFuPacket::HeroPiFuPacket() : BasePacket(Opcodes::REQUEST_HERO_PIFU) {}
// The constant is spelled JIABN, here and in SENT_AS; the name must match its declaration.
HeroJiBanPacket::HeroJiBanPacket() : BasePacket(Opcodes::REQUEST_HERO_JIABN) {}
HeroTiQuJiBanPacket::HeroTiQuJiBanPacket() : BasePacket(Opcodes::REQUEST_HERO_TIQUJIBAN) {}
HeroTuJianGuanPacket::HeroTuJianGuanPacket() : BasePacket(Opcodes::REQUEST_HERO_TUJIAN) {}
SkillCostPacket::SkillCostPacket() : BasePacket(Opcodes::REQUEST_SKILL) {}
// Uses REQUEST_ZHUANSHEN6, a different constant from the REQUEST_ZHUANSHEN of ZhuanShenPacket
// below.
SkillZhuanJingPacket::SkillZhuanJingPacket() : BasePacket(Opcodes::REQUEST_ZHUANSHEN6) {}
TianFuPacket::TianFuPacket() : BasePacket(Opcodes::REQUEST_TIANFU) {}
JueXingPacket::JueXingPacket() : BasePacket(Opcodes::REQUEST_JUEXING) {}
ZhuanShenPacket::ZhuanShenPacket() : BasePacket(Opcodes::REQUEST_ZHUANSHEN) {}
BuZhenPacket::BuZhenPacket() : BasePacket(Opcodes::REQUEST_BUZHEN) {}
ZuZhanHeroPacket::ZuZhanHeroPacket() : BasePacket(Opcodes::REQUEST_ZUZHAN_HERO) {}
ZuZhanTaskPacket::ZuZhanTaskPacket() : BasePacket(Opcodes::REQUEST_ZUZHAN_TASK) {}
// REQEUST is the spelling used in the header as well.
LevelUpPacket::LevelUpPacket() : BasePacket(Opcodes::REQEUST_LEVELUP) {}
