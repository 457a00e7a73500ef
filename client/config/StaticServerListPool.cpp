/*
 * Holds the game servers and answers for one `platId` group: its list, its highest id or a single
 * server. `AddExServer` appends rows from the fixed table of old zones, and these keep `platId` 0,
 * so only lookups for group 0 meet them. `serverList` is a copy made by `GetStaticDataListVo`,
 * which must run after the rows are added to show them.
 */
#include "client/config/StaticServerListPool.h"

#include "client/prelude.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/storage/Settings.h"

namespace {
/// The servers of a zone that was given up on another platform. Its players unlock them with a keyword, which is
/// then kept on the device; the settings know the hosts.
struct OldZone {
    // Also the key in the device's store; zones that share it are unlocked together.
    const char* keyword;
    PlatDefine platform;
    int serverId;
    const char* serverName;
    int port, payport, zhenying;
};
constexpr OldZone oldZones[] = {
    {"qirvemtobak", PlatDefine::Plat_IOS_Offical, 6, "viza", 35001, 36001, 1},
    {"qirvemtobak", PlatDefine::Plat_IOS_Offical, 9, "zodu(安卓)", 35001, 36001, 2},
    {"qirvemtobak", PlatDefine::Plat_IOS_Offical, 10, "费伦子位面", 35003, 36003, 2},
    {"qirvemtobak", PlatDefine::Plat_IOS_Offical, 12, "天启子位面", 35001, 36001, 1},
    {"dowsenkuplix", PlatDefine::Plat_NONE, 8, "zodu(IOS)", 35004, 36004, 2},
};
}

Ref<StaticServerListPool> StaticServerListPool::downloaded;

// Each call appends new rows without looking for earlier ones, so call it once per list.
void StaticServerListPool::AddExServer() {
    bool first = true;
    for (const OldZone& zone : oldZones) {
        if (GameMain::instance->platId != zone.platform || KeyValueStore::Get(zone.keyword) != "true") continue;
        Ref<StaticServerListVo> server = New<StaticServerListVo>();
        server->serverId = zone.serverId;
        server->serverName = zone.serverName;
        // The setting's name ends in the server id: server 6 reads `oldZoneHost6`.
        server->ip = Settings::Text("oldZoneHost" + std::to_string(zone.serverId));
        server->port = zone.port;
        server->payport = zone.payport;
        server->zhenying = zone.zhenying;
        datapool->Add(server);
        // Where several zones are unlocked, the first in the order of `oldZones` is kept.
        if (first) androidServer = server;
        first = false;
    }
}

void StaticServerListPool::GetStaticDataListVo(int platId) {
    serverList = All(&StaticServerListVo::platId, platId);
    // `All` made a new list, so turning it round leaves the order of `datapool` alone.
    serverList->Reverse();
}

int StaticServerListPool::GetStaticDataMaxId(int platId) {
    // The maximum carries over between calls: after a group that reaches 40, one that ends at 12
    // still gives 40. Without any match it stays 1.
    for (const auto& server : *datapool)
        if (server->platId == platId) maxServerId = std::max(maxServerId, server->serverId);
    return maxServerId;
}

Ref<StaticServerListVo> StaticServerListPool::GetStaticDataVo(int platId, int serverId) {
    return First(&StaticServerListVo::platId, platId, &StaticServerListVo::serverId, serverId);
}
