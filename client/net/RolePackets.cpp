#include "client/net/RolePackets.h"

#include "client/model/ChatModel.h"
#include "client/prelude.h"

/// The channel of the player's language; where that has none, everybody's.
Ref<Json> SendEquipInfoPacket::GetData() {
    chanel = ChatPacket::WORLD_CHAT;
    for (int language : {12, 11, 10})
        if (Ref<ChatChannelVo> channel = Data().chatModel->GetChannel(language)) chanel = channel->channelType;
    return BasePacket::GetData();
}
