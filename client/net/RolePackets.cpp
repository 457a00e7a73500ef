#include "client/net/RolePackets.h"

#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

ChangeHeadPacket::ChangeHeadPacket() : BasePacket(Opcodes::REQUEST_CHANGEHEAD) {}
ChangeRoleNamePacket::ChangeRoleNamePacket() : BasePacket(Opcodes::REQUEST_CHANGE_ROLENAME) {}
CitySetPacket::CitySetPacket() : BasePacket(Opcodes::REQUEST_CITYSET) {}
FcmPacket::FcmPacket() : BasePacket(Opcodes::REQUEST_FCM) {}
JiHuoMaPacket::JiHuoMaPacket() : BasePacket(Opcodes::REQUEST_JIHUOMA) {}
GuidePacket::GuidePacket() : BasePacket(Opcodes::REQUEST_GUIDE) {}
BtnTipsPacket::BtnTipsPacket() : BasePacket(Opcodes::REQUEST_BTNTIPS) {}
OpenSystemPacket::OpenSystemPacket() : BasePacket(Opcodes::REQUEST_OPENSYSTEM) {}
EveryDayTaskPacket::EveryDayTaskPacket() : BasePacket(Opcodes::REQUEST_EVERYDAYTASK) {}
AchievementPacket::AchievementPacket() : BasePacket(Opcodes::REQUEST_ACHIEVEMENT) {}
ChengHaoPacket::ChengHaoPacket() : BasePacket(Opcodes::REQUEST_CHENGHAO) {}
XingShouJingYanPacket::XingShouJingYanPacket() : BasePacket(Opcodes::REQUEST_XINGSHOUJINGYAN) {}
ChatPacket::ChatPacket() : BasePacket(Opcodes::REQUEST_CHAT) {}
GetChatInfoPacket::GetChatInfoPacket() : BasePacket(Opcodes::REQUEST_GET_CHAT_INFO) {}
SendEquipInfoPacket::SendEquipInfoPacket() : BasePacket(Opcodes::REQUEST_SEND_EQUIP_INFO) {}
ChatDaTiPacket::ChatDaTiPacket() : BasePacket(Opcodes::REQUEST_CHAT_DATI) {}
JingYanPacket::JingYanPacket() : BasePacket(Opcodes::REQUEST_JINGYAN) {}
EmailPacket::EmailPacket() : BasePacket(Opcodes::REQUEST_EMAIL) {}
FriendPacket::FriendPacket() : BasePacket(Opcodes::REQUEST_FRIEND_DATA) {}
OtherRoleInfoPacket::OtherRoleInfoPacket() : BasePacket(Opcodes::REQUEST_OTHER_ROLE_INFO) {}
RankPacket::RankPacket() : BasePacket(Opcodes::REQUEST_RANK) {}

int SendEquipInfoPacket::LanguageChannel() {
    for (int language : {10, 11, 12})
        if (Ref<ChatChannelVo> channel = Data().chatModel->GetChannel(language)) return channel->channelType;
    return 0;
}

Ref<Json> SendEquipInfoPacket::GetData() {
    chanel = LanguageChannel();
    return BasePacket::GetData();
}
