/*
 * Ties each arena, war and team request to its opcode. Most classes hand the opcode to
 * BasePacket's constructor; the two mail packets derived from XueZhanEmailPacket set pktId
 * afterwards instead. Each opcode also stands in the header's SENT_AS, and the two have to stay
 * the same.
 */
#include "client/net/WarPackets.h"

#include "client/net/Opcodes.h"

JjcPacket::JjcPacket() : BasePacket(Opcodes::REQUEST_JJCDATA) {}
XueZhanPacket::XueZhanPacket() : BasePacket(Opcodes::REQUEST_XUEZHAN) {}
XueZhanBuZhenPacket::XueZhanBuZhenPacket() : BasePacket(Opcodes::REQUEST_XUEZHAN_BUZHEN) {}
XueZhanBiWuPacket::XueZhanBiWuPacket() : BasePacket(Opcodes::REQUEST_XUEZHAN_BIWU) {}
XueZhanEmailPacket::XueZhanEmailPacket() : BasePacket(Opcodes::REQUEST_XUEZHAN_EMAIL) {}
XueZhanQuanMingPacket::XueZhanQuanMingPacket() : BasePacket(Opcodes::REQUEST_XUEZHAN_QUANMING) {}
WeiMianZhanBaoMingPacket::WeiMianZhanBaoMingPacket() : BasePacket(Opcodes::REQUEST_WEIMIANZHAN_BAOMING) {}
WeiMianZhanBuZhenPacket::WeiMianZhanBuZhenPacket() : BasePacket(Opcodes::REQUEST_WEIMIANZHAN_BUZHEN) {}
WeiMianZhanBiWuPacket::WeiMianZhanBiWuPacket() : BasePacket(Opcodes::REQUEST_WEIMIANZHAN_BIWU) {}
// XueZhanEmailPacket's only constructor takes no opcode and has already chosen
// REQUEST_XUEZHAN_EMAIL, so the id is replaced here. Without this line the plane war's mail
// requests would carry the blood war's id.
WeiMianZhanEmailPacket::WeiMianZhanEmailPacket() { pktId = Opcodes::REQUEST_WEIMIANZHAN_EMAIL; }
WeiMianZhanDataPacket::WeiMianZhanDataPacket() : BasePacket(Opcodes::REQUEST_WEIMIANZHAN_GETDATA) {}
WeiMianZhanChallengePacket::WeiMianZhanChallengePacket() : BasePacket(Opcodes::REQUEST_WEIMIANZHAN_EVERYDAY) {}
WeiMianZhanMingRenTangPacket::WeiMianZhanMingRenTangPacket() : BasePacket(Opcodes::REQUEST_WEIMIANZHAN_LOG) {}
ZhenYingBiWuPacket::ZhenYingBiWuPacket() : BasePacket(Opcodes::REQUEST_ZHENYINGZHAN_BIWU) {}
ZhenYingBuZhenPacket::ZhenYingBuZhenPacket() : BasePacket(Opcodes::REQUEST_ZHENYINGZHAN_BUZHEN) {}
// Replaces the inherited blood war id in the same way; the operate codes and fields stay those of
// XueZhanEmailPacket.
ZhenYingEmailPacket::ZhenYingEmailPacket() { pktId = Opcodes::REQUEST_ZHENYINGZHAN_EMAIL; }
ZhenYingTaskPacket::ZhenYingTaskPacket() : BasePacket(Opcodes::REQUEST_ZHENYINGZHEN_TASK) {}
ZuDuiPacket::ZuDuiPacket() : BasePacket(Opcodes::REQUEST_GROUP) {}
ZuDuiTaskPacket::ZuDuiTaskPacket() : BasePacket(Opcodes::REQUEST_GROUP_EVERYDAYTASK) {}
ZuDuiMapPacket::ZuDuiMapPacket() : BasePacket(Opcodes::REQUEST_GROUP_HERO) {}
