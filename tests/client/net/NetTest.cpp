/*
 * Joins a client fixture to one local server. The constructor points the login, log and CDN
 * addresses at it, so web requests and the game's socket end in the same place. Socket texts
 * gather in received, web requests in asked, and a path missing from pages is answered with 404.
 * Link opens the connection and waits for the login; on an open connection Deliver and
 * SentRequests close with a marker message to know that all before it has arrived.
 */
#include "tests/client/net/NetTest.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/core/update/UrlTool.h"
#include "client/model/DataPool.h"
#include "client/net/NetWebSocket.h"
#include "client/prelude.h"
#include "engine/storage/Settings.h"
#include "harness/HeadlessGame.h"

NetTest::NetTest() {
    Log::Listen([this](Log::Level level, const std::string& line) {
        log.push_back(line);
        if (level != Log::Level::Info) problems.push_back(line);
    });
    std::string address = "http://" + server->Host();
    for (const char* key : {"loginServer", "testLoginServer", "harnothLoginServer", "harnothLogServer"})
        Settings::Set(key, address);
    UrlTool::cdnUrl = UrlTool::overseaUrl = address + "/";
    Settings::Set("keySalt", "abcdefghijklmnopqrstuvwxyz012");
    Settings::Set("loginPassword", "qwx");
    panels->opensPanels = false;
    pool = DataPool::instance;
    game->staticDataPool->staticLanguagePool = New<StaticLanguagePool>();
    game->serverVo = pool->staticServerListVo = New<StaticServerListVo>();
    game->serverVo->serverId = 7;
    game->serverVo->serverName = "Seven";
    game->loginName = "ann";

    server->onSession = [this](Ref<ServerSession> opened) {
        session = opened;
        opened->onMessage = [this](std::string text) { received.push_back(text); };
    };
    server->onRequest = [this](ServerRequest request) {
        asked.push_back(request);
        auto page = pages.find(request.path);
        return page == pages.end() ? ServerAnswer{.status = 404} : ServerAnswer{.body = page->second};
    };
}

void NetTest::Link() {
    pool->logicIp = "127.0.0.1";
    pool->logicPort = server->Port();
    // Only texts beyond this count can end the wait, so a login left from an earlier link is not
    // mistaken for the new one.
    size_t before = received.size();
    game->LinkServer();
    ASSERT_TRUE(
        Until([&] { return received.size() > before && received.back().find("\"userName\"") != std::string::npos; }));
}

void NetTest::Deliver(const std::vector<std::string>& messages) {
    if (!game->net->Connected()) {
        for (const std::string& message : messages) pool->AddServerData(message);
        return Frames();
    }
    // turn_ makes each marker unique; one from an earlier call that still lies in serverDataClone
    // cannot end the wait.
    const std::string last = "{\"pd\":999,\"turn\":" + std::to_string(++turn_) + "}";
    for (const std::string& message : messages) session->Send(message);
    session->Send(last);
    EXPECT_TRUE(Until([&] { return pool->serverDataClone->Contains(last); }));
}

std::vector<Ref<Json>> NetTest::SentRequests() {
    Frames(3);
    // Texts arrive in order, so a heartbeat closes the row.
    const std::string last = "{\"pktId\":-1}";
    size_t before = received.size();
    game->net->SendPacket(last);
    EXPECT_TRUE(Until([&] { return received.size() > before && received.back() == last; }));
    std::vector<Ref<Json>> requests;
    // read_ is kept between calls, so a request is handed out only once.
    for (; read_ < received.size(); ++read_) HeadlessGame::AddBare(requests, Json::Parse(received[read_]));
    return requests;
}
