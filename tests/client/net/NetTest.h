#pragma once

#include "client/config/StaticServerListPool.h"
#include "client/model/DataPool.h"
#include "engine/native/NativeHost.h"
#include "sandbox/LocalServer.h"
#include "tests/ServerSide.h"
#include "tests/client/ClientTest.h"

/// The client beside one server for everything: the game's connection and the web requests. Messages travel over the
/// connection when there is one. Panels are only noted.
class NetTest : public ClientTest, public ServerSide {
public:
    NetTest();

    /// Links the game and waits until its login has come.
    void Link();
    std::vector<Ref<Json>> SentRequests() override;

    Ref<DataPool> pool;
    Ref<LocalServer> server = New<LocalServer>();
    Ref<ServerSession> session;         // the newest connection
    std::vector<std::string> received;  // every text that came over it
    std::vector<ServerRequest> asked;   // web requests
    std::map<std::string, std::string> pages;
    std::vector<std::string> log;  // every line

protected:
    void Deliver(const std::vector<std::string>& messages) override;

private:
    size_t read_ = 0;
    int turn_ = 0;
};
