/*
 * Chooses the chat channel while the equipment request is being built, so a chanel set by the
 * caller beforehand is overwritten.
 */
#include "client/net/RolePackets.h"

#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

int SendEquipInfoPacket::LanguageChannel() {
    for (int language : {10, 11, 12})
        if (Ref<ChatChannelVo> channel = Data().chatModel->GetChannel(language)) return channel->channelType;
    return 0;
}

Ref<Json> SendEquipInfoPacket::GetData() {
    chanel = LanguageChannel();
    return BasePacket::GetData();
}
