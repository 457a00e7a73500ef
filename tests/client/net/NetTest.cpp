#include "tests/client/net/NetTest.h"

#include "client/config/StaticLanguagePool.h"
#include "client/core/update/UrlTool.h"
#include "client/net/NetWebSocket.h"
#include "client/prelude.h"
#include "engine/storage/Settings.h"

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
    notes = Node::Make("notes")->Add<NotingManager>();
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
    size_t before = received.size();
    game->LinkServer();
    ASSERT_TRUE(
        Until([&] { return received.size() > before && received.back().find("\"userName\"") != std::string::npos; }));
}

void NetTest::Tell(const std::string& message) {
    int taken = 0;
    CallBackFunctionWithObject last = [&](Value) { ++taken; };
    Events().AddListener(999, last);
    session->Send(message);
    session->Send("{\"pd\":999}");
    EXPECT_TRUE(Until([&] { return taken > 0; }));
    Events().RemoveListener(999, last);
}

std::string NetTest::Requests() {
    Frames(3);
    // The heartbeat closes the row: texts arrive in order.
    size_t before = received.size();
    game->net->SendPacket("{\"pktId\":-2}");
    EXPECT_TRUE(Until([&] { return received.size() > before && received.back() == "{\"pktId\":-2}"; }));
    std::string row;
    for (; read_ < received.size(); ++read_) {
        Ref<Json> request = Json::Parse(received[read_]);
        if (request->Int("pktId") < 0) continue;
        row += (row.empty() ? "" : " ") + std::to_string(request->Int("pktId"));
        if (request->Has("operate")) row += "/" + std::to_string(request->Int("operate"));
    }
    return row;
}

std::vector<std::string>& NetTest::Hear(int event) {
    std::vector<std::string>& heard = heard_[event];
    Events().AddListener(event, [&heard](Value payload) {
        Ref<Json> json = payload.As<Json>();
        heard.push_back(json ? json->ToText() : payload.ToText());
    });
    return heard;
}

std::vector<std::string> NetTest::Asked() {
    std::vector<std::string> texts;
    for (const NativeHost::Request& request : NativeHost::Requests())
        texts.push_back(request.type + (request.message.empty() ? "" : " " + request.message));
    return texts;
}
