#include "engine/net/TcpClient.h"

#include "engine/net/TcpListener.h"
#include "tests/engine/net/Polling.h"

#include <gtest/gtest.h>

namespace {
class TcpClientTest : public testing::Test {
protected:
    Ref<TcpListener> listener = New<TcpListener>();
    Ref<TcpClient> peer;  // the listener's end
    std::string peerGot;
    Ref<TcpClient> client = New<TcpClient>();
    std::string got;
    std::string end;

    void Connect(const std::string& ip, int port) {
        listener->onConnect = [this](Ref<TcpClient> line) {
            peer = line;
            peer->onReceive = [this](std::string bytes) { peerGot += bytes; };
            peer->onClose = [this] { peerGot += "|"; };
        };
        client->onReceive = [this](std::string bytes) { got += bytes; };
        client->onClose = [this] { end += "closed"; };
        client->onError = [this](std::string) { end += "error"; };
        client->Connect(ip, port);
    }
    void Connect() {
        Connect("127.0.0.1", listener->Port());
        ASSERT_TRUE(PollUntil([&] { return peer && client->IsOpen(); }));
    }
};
}

TEST_F(TcpClientTest, BytesGoBothWaysAndStillArriveAfterClose) {
    Connect();
    const std::string frame("\4\0\0\0\xff\0ab", 8);
    peer->Send(frame);
    ASSERT_TRUE(PollUntil([&] { return got.size() == frame.size(); }));
    EXPECT_EQ(got, frame);

    const std::string big(2'000'000, 'x');
    client->Send("first ");
    client->Send(big);
    client->Close();
    EXPECT_FALSE(client->IsOpen());
    ASSERT_TRUE(PollUntil([&] { return peerGot.ends_with("|"); }));
    EXPECT_TRUE(peerGot == "first " + big + "|");
    EXPECT_EQ(end, "");
}

TEST_F(TcpClientTest, LearnsThatTheOtherSideClosed) {
    Connect();
    peer->Send("bye");
    peer->Close();
    ASSERT_TRUE(PollUntil([&] { return !end.empty(); }));
    EXPECT_EQ(got, "bye");
    EXPECT_EQ(end, "closed");
    client->Send("dropped");
}

TEST_F(TcpClientTest, FailedAttemptsAreErrors) {
    RefusingPort refusing;
    const std::pair<const char*, int> places[] = {
        {"127.0.0.1", refusing.number}, {"localhost", listener->Port()}, {"127.0.0.1", 70000}};
    for (auto [ip, port] : places) {
        end.clear();
        client = New<TcpClient>();
        Connect(ip, port);
        EXPECT_EQ(end, "");
        EXPECT_TRUE(PollUntil([&] { return !end.empty(); })) << ip << ":" << port;
        EXPECT_EQ(end, "error") << ip << ":" << port;
    }
}
