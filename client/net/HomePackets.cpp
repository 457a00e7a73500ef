/*
 * Ties each packet type to its opcode: every constructor only hands one REQUEST_ constant to
 * BasePacket, so the kind of request is fixed from construction on and callers just set fields.
 */
#include "client/net/HomePackets.h"

#include "client/net/Opcodes.h"

YuanZhengPacket::YuanZhengPacket() : BasePacket(Opcodes::REQUEST_YUANZHENG) {}
YuanZhengBuZhenPacket::YuanZhengBuZhenPacket() : BasePacket(Opcodes::REQUEST_YUANZHENG_BUZHEN) {}
LaXiangPacket::LaXiangPacket() : BasePacket(Opcodes::REQUEST_LAXIANG) {}
LaXiangFuBenPacket::LaXiangFuBenPacket() : BasePacket(Opcodes::REQUEST_LAXIANG_FUBEN) {}
LaXiangDuiHuanPacket::LaXiangDuiHuanPacket() : BasePacket(Opcodes::REQUEST_LAXIANGDUIHUAN) {}
JiaYuanPacket::JiaYuanPacket() : BasePacket(Opcodes::REQUEST_JIAYUAN) {}
JieQuPacket::JieQuPacket() : BasePacket(Opcodes::REQUEST_JIEQU) {}
