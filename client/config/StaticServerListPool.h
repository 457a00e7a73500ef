#pragma once

#include "client/config/StaticPool.h"

/// A game server.
class StaticServerListVo : public Object {
public:
    COLUMN(0) int platId = 0;  // the group of servers that a build offers: `GameMain::serverType`
    COLUMN(1) int serverId = 0;
    COLUMN(2) std::string serverName;
    COLUMN(3) std::string ip;
    COLUMN(4) int port = 0;
    COLUMN(5) int payport = 0;
    COLUMN(8) OPTIONAL int zhenying = 0;  // the side in the wars between servers, 1 or 2
};

/// The game servers: the list that the start screen downloads, and the old zones of some players before it.
class StaticServerListPool : public TablePool<StaticServerListVo> {
public:
    /// The list that came last. It outlasts the start screen: the chat tells the servers of others by it.
    static Ref<StaticServerListPool> downloaded;

    RefList<StaticServerListVo> serverList;  // the servers of one group, the newest first
    int maxServerId = 1;
    Ref<StaticServerListVo> androidServer;  // the old zone of a player who changed the platform

    /// Adds the old zones that the player has unlocked with a keyword.
    void AddExServer();
    /// Fills `serverList`.
    void GetStaticDataListVo(int platId);
    /// The highest server id that any call so far has met.
    int GetStaticDataMaxId(int platId);
    Ref<StaticServerListVo> GetStaticDataVo(int platId, int serverId);
};
