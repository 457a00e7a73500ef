/*
 * Turns showWaitingPanel off whenever an appraisal request is built, whatever the caller set.
 */
#include "client/net/EquipPackets.h"

Ref<Json> EquipJianDingPacket::GetData() {
    showWaitingPanel = false;
    return BasePacket::GetData();
}
