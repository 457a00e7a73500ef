#include "client/net/StagePackets.h"

/// The fights of the idle stage go on all the time.
Ref<Json> FuBenPacket::GetData() {
    if (operate == Operate_GuaJi || operate == Operate_Boss) showWaitingPanel = false;
    return BasePacket::GetData();
}
