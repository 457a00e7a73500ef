#pragma once

#include "client/config/StaticServerListPool.h"
#include "client/model/DataPool.h"
#include "engine/native/NativeHost.h"
#include "sandbox/LocalServer.h"
#include "tests/client/ClientTest.h"

/// Panels are only written down: tips, and what was opened and closed.
class NotingManager : public AskingManager {
public:
    std::vector<std::string> tips;
    std::vector<int> opened, closed;

    using UIManager::Create;
    using UIManager::Destroy;
    void CreateTipsPanel(std::string desc, int) override { tips.push_back(desc); }
    void RemoveRelinkPanel() override {}
    Ref<Node> Create(int panelId, int) override {
        opened.push_back(panelId);
        return nullptr;
    }
    void Destroy(int panelId) override { closed.push_back(panelId); }
};

/// The client beside one server for everything: the game's connection and the web requests.
class NetTest : public ClientTest {
public:
    NetTest();

    /// Links the game and waits until its login has come.
    void Link();
    /// The server says something, and the client has taken it.
    void Tell(const std::string& message);
    /// The requests that came since the last call, without heartbeats, as "pktId/operate".
    std::string Requests();
    /// What was posted under an event from now on, as text.
    std::vector<std::string>& Hear(int event);
    /// The texts that the phone was asked: "type message".
    static std::vector<std::string> Asked();

    Ref<DataPool> pool;
    Ref<NotingManager> notes;
    Ref<LocalServer> server = New<LocalServer>();
    Ref<ServerSession> session;  // the newest connection
    std::vector<std::string> received;
    std::vector<ServerRequest> asked;  // web requests
    std::map<std::string, std::string> pages;
    std::vector<std::string> log;  // every line

private:
    size_t read_ = 0;
    std::map<int, std::vector<std::string>> heard_;
};
