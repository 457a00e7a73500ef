/*
 * Ties each payment, shop and event request to its opcode, which the constructor hands to
 * BasePacket. The constructors do nothing else: other fields start from their defaults in the
 * header and are the caller's to fill in. The same opcode name stands in the header's SENT_AS, so
 * the two have to be changed together.
 */
#include "client/net/ShopPackets.h"

#include "client/net/Opcodes.h"

ShouChongPacket::ShouChongPacket() : BasePacket(Opcodes::REQUEST_SHOUCHONG) {}
ChongZhiPacket::ChongZhiPacket() : BasePacket(Opcodes::REQUEST_CHONGZHI) {}
ShopPacket::ShopPacket() : BasePacket(Opcodes::REQUEST_SHOP) {}
// Stamina and gold only; goods from the shops go through ShopPacket under REQUEST_SHOP.
BuyInfoPacket::BuyInfoPacket() : BasePacket(Opcodes::REQUEST_BUY) {}
GuangGaoPacket::GuangGaoPacket() : BasePacket(Opcodes::REQUEST_GUANGGAO) {}
ChuFaLiBaoPacket::ChuFaLiBaoPacket() : BasePacket(Opcodes::REQUEST_CHUFALIBAO) {}
ZhanLingPacket::ZhanLingPacket() : BasePacket(Opcodes::REQUEST_ZHANLING) {}
TeHuiPacket::TeHuiPacket() : BasePacket(Opcodes::REQUEST_TEHUI_REWARD) {}
MengXinPacket::MengXinPacket() : BasePacket(Opcodes::REQUEST_MXFL) {}
XinYunBoxPacket::XinYunBoxPacket() : BasePacket(Opcodes::REQUEST_XINYUN_BOX) {}
XinYuanPacket::XinYuanPacket() : BasePacket(Opcodes::REQUEST_XINYUAN) {}
Active7Packet::Active7Packet() : BasePacket(Opcodes::REQUEST_ACTIVE7) {}
Active15Packet::Active15Packet() : BasePacket(Opcodes::REQUEST_ACTIVE15) {}
Active30Packet::Active30Packet() : BasePacket(Opcodes::REQUEST_ACTIVE30) {}
ZhouQianDaoPacket::ZhouQianDaoPacket() : BasePacket(Opcodes::REQUEST_ZHOUQIANDAO) {}
LaoQuPacket::LaoQuPacket() : BasePacket(Opcodes::REQUEST_LAOQU_REWARD) {}
JiZiPacket::JiZiPacket() : BasePacket(Opcodes::REQUEST_JIZI) {}
DaTiPacket::DaTiPacket() : BasePacket(Opcodes::REQUEST_DATI) {}
