#include "client/net/StagePackets.h"

#include "client/net/Opcodes.h"

FuBenPacket::FuBenPacket() : BasePacket(Opcodes::REQUEST_FUBEN_WIN) {}
SaoDangPacket::SaoDangPacket() : BasePacket(Opcodes::REQUEST_SAODANG) {}
BossPacket::BossPacket() : BasePacket(Opcodes::REQUEST_BOSS_DATA) {}
BossHuoDongPacket::BossHuoDongPacket() : BasePacket(Opcodes::REQUEST_BOSS_HUODONG_DATA) {}
ShuangMianBossHuoDongPacket::ShuangMianBossHuoDongPacket() : BasePacket(Opcodes::REQUEST_BOSSHUODONG2) {}
FuBenHuoDongPacket::FuBenHuoDongPacket() : BasePacket(Opcodes::REQUEST_FUBEN_HUODONG) {}
FuBenTeShuPacket::FuBenTeShuPacket() : BasePacket(Opcodes::REQUEST_FUBEN_TESHU) {}
WuJingPacket::WuJingPacket() : BasePacket(Opcodes::REQUEST_WUJING) {}
MoNiZhanPacket::MoNiZhanPacket() : BasePacket(Opcodes::REQUEST_MONIZHAN) {}
TanSuoPacket::TanSuoPacket() : BasePacket(Opcodes::REQUEST_TANSUO) {}

/// The fights of the idle stage go on all the time.
Ref<Json> FuBenPacket::GetData() {
    if (operate == Operate_GuaJi || operate == Operate_Boss) showWaitingPanel = false;
    return BasePacket::GetData();
}
