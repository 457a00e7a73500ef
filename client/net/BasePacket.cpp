/*
 * Assembles a request: the envelope first, then the fields that the packet's class declares.
 */
#include "client/net/BasePacket.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

Ref<Json> BasePacket::GetData() {
    Ref<DataPool> pool = DataPool::instance;
    pIndex = pool->GetPacketIndex(pktId);
    keyTime = static_cast<int>(pool->GetServerTime() / 1000);
    // Derived from the very second that is sent as keyTime, so the two must stay together.
    key = pool->GetKey(keyTime).substr(0, 6);
    Ref<Json> json = Json::MakeObject();
    json->Set("pktId", pktId);
    json->Set("keyTime", keyTime);
    json->Set("key", key);
    json->Set("pIn", pIndex);
    WriteKeys(*this, json);
    return json;
}
