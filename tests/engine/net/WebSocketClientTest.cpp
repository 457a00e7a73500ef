#include "engine/net/WebSocketClient.h"

#include "engine/base/Log.h"
#include "sandbox/LocalServer.h"
#include "tests/Thrown.h"
#include "tests/engine/net/Polling.h"
#include "tests/engine/net/SilentNameServer.h"

#include <gtest/gtest.h>

namespace {
class WebSocketClientTest : public testing::Test {
protected:
    Ref<LocalServer> server = New<LocalServer>();
    Ref<ServerSession> session;  // the newest one
    Ref<WebSocketClient> client;
    std::vector<std::string> events;

    void SetUp() override {
        server->onSession = [this](Ref<ServerSession> opened) {
            session = opened;
            opened->onMessage = [this](std::string text) { session->Send(text); };
        };
    }

    void Connect(const std::string& address, float timeout = 5) {
        client = New<WebSocketClient>();
        client->connectTimeout = timeout;
        client->onOpen = [this] { events.push_back("open"); };
        client->onMessage = [this](std::string text) { events.push_back(text); };
        client->onClose = [this](int code, std::string why) { events.push_back(std::to_string(code) + " " + why); };
        client->onError = [this](std::string reason) { events.push_back("error " + reason); };
        client->Connect(address);
    }
    void Connect() {
        Connect("ws://" + server->Host());
        ASSERT_TRUE(PollUntil([&] { return session && client->IsOpen(); }));
    }
    bool Await(size_t count) {
        return PollUntil([&] { return events.size() >= count; });
    }
};
}

TEST_F(WebSocketClientTest, TextsComeBackInOrder) {
    Connect();
    std::vector<std::string> expected = {"open"};
    const std::string texts[] = {"{\"pktId\":1}", "你好 👋", "", std::string(3'000'000, 'x')};
    for (const std::string& text : texts) {
        client->Send(text);
        expected.push_back(text);
    }
    ASSERT_TRUE(Await(expected.size()));
    EXPECT_EQ(events, expected);
}

TEST_F(WebSocketClientTest, EachEndIsToldOnce) {
    struct Case {
        const char* name;
        std::function<void()> end;
        std::string expected;  // the beginning
    };
    const Case cases[] = {
        {"code", [&] { session->Close(4001, "满员"); }, "4001 满员"},
        {"long reason", [&] { session->Close(4002, std::string(500, 'r')); }, "4002 rrr"},
        {"no code", [&] { session->Close(0); }, "1005 "},
        {"lost", [&] { session->Drop(); }, "error "},
        {"server gone",
         [&] {
             server = New<LocalServer>();
             SetUp();
         },
         "error "},
        {"too long", [&] { session->Send(std::string(64 * 1024 * 1024 + 1, 'x')); }, "error "},
    };
    for (const Case& wanted : cases) {
        session = nullptr;
        Connect();
        events.clear();
        wanted.end();
        ASSERT_TRUE(Await(1)) << wanted.name;
        PollFor(0.01);
        EXPECT_EQ(events.size(), 1u) << wanted.name;
        EXPECT_TRUE(events[0].starts_with(wanted.expected)) << wanted.name << ": " << events[0];
        EXPECT_FALSE(client->IsOpen()) << wanted.name;
    }
}

TEST_F(WebSocketClientTest, FailedAttemptsAreErrors) {
    // One listener never answers, the other one knows no WebSocket.
    std::vector<Ref<TcpClient>> lines;
    auto silent = New<TcpListener>();
    silent->onConnect = [&](Ref<TcpClient> line) { lines.push_back(line); };
    auto page = New<TcpListener>();
    page->onConnect = [&](Ref<TcpClient> line) {
        lines.push_back(line);
        line->Send("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n");
    };
    RefusingPort refusing;

    const std::string here = "ws://127.0.0.1:";
    const std::string addresses[] = {here + std::to_string(silent->Port()),
                                     here + std::to_string(page->Port()),
                                     here + std::to_string(refusing.number),
                                     here + "99999999",
                                     "ws://127.0.0.1",
                                     "ws://:80",
                                     "wss://a:1",
                                     ""};
    for (const std::string& address : addresses) {
        events.clear();
        Connect(address, 0.2f);
        EXPECT_TRUE(events.empty()) << "told inside the call: " << address;
        ASSERT_TRUE(Await(1)) << address;
        EXPECT_TRUE(events[0].starts_with("error ")) << address << ": " << events[0];
    }
}

/// A phone that left its Wi-Fi still asks that one's name server, while the next attempt could succeed.
TEST_F(WebSocketClientTest, ASilentNameServerHoldsUpNoOtherAttempt) {
    SilentNameServer names;
    Connect("ws://silent.test:80");
    ASSERT_TRUE(PollUntil([&] { return names.Waiting() == 1; }));
    client->Drop();
    Connect("ws://here.test:" + std::to_string(server->Port()), 20);
    ASSERT_TRUE(Await(1));
    EXPECT_EQ(events, std::vector<std::string>{"open"});
    EXPECT_EQ(names.Waiting(), 1);
}

TEST_F(WebSocketClientTest, NothingComesAfterClose) {
    Connect();
    std::vector<std::string> arrived;
    session->onMessage = [&](std::string text) { arrived.push_back(text); };
    bool goodbye = false;
    session->onClose = [&](int code, std::string) { goodbye = code == 1000; };
    client->onMessage = [this](std::string text) {
        events.push_back(text);
        client->Send("logout");
        client->Send("really");
        client->Close();
    };
    for (const char* text : {"one", "two", "three"}) session->Send(text);
    ASSERT_TRUE(PollUntil([&] { return goodbye; }));
    EXPECT_EQ(events, (std::vector<std::string>{"open", "one"}));
    EXPECT_EQ(arrived, (std::vector<std::string>{"logout", "really"}));
}

TEST_F(WebSocketClientTest, FailingCallbackKeepsTheConnection) {
    Thrown::Expect("broken");
    Connect();
    Log::ShowOnConsole(false);
    client->onMessage = [this](std::string text) {
        if (text.starts_with("bad")) throw std::runtime_error("broken");
        events.push_back(text);
    };
    client->Send("bad");
    client->Send("good");
    EXPECT_TRUE(Await(2));
    Log::ShowOnConsole(true);
    EXPECT_EQ(events.back(), "good");
}

TEST_F(WebSocketClientTest, ReconnectsLeaveNothing) {
    Object::FreeUnused();
    const int descriptors = OpenDescriptors();
    const int64_t objects = Object::LiveCount();
    for (int i = 0; i < 200; ++i) {
        session = nullptr;
        Connect();
        if (i % 4 == 1) client->Close();
        if (i % 4 == 2) session->Drop();
        if (i % 4 == 3) session->Close();
        client = nullptr;
        session = nullptr;
    }
    // What earlier tests closed may still say goodbye.
    EXPECT_TRUE(PollUntil([&] { return OpenDescriptors() <= descriptors; })) << OpenDescriptors();
    EXPECT_TRUE(PollUntil([&] { return Object::LiveCount() <= objects; })) << Object::LiveCount();
}
