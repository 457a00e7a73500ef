/*
 * Stores the state of the camp war and enables the camp's chat channel.
 */
#include "client/model/ZhenYingData.h"

#include "client/core/constants/ChatDefine.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

void ZhenYingData::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // Needs camp, startTime and endTime, so it runs after ReadKeys.
    OpenCampChat();
    JsonReader in(message);
    // Messages without "u" leave both camps' points as they were.
    if (!in.Has("u")) return;
    in.Read("u", zhenying1jifen);
    in.Read("v", zhenying2jifen);
}

void ZhenYingData::OpenCampChat() {
    int64_t now = Data().GetServerTime();
    if (camp == -1 || now <= startTime || now >= endTime) return;
    Data().chatModel->GetChannel(ChatDefine::GetChannelByZhenYingType(camp))->enable = true;
}
