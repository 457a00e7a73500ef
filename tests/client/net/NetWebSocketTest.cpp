/*
 * Checks what the client puts on the wire and how its connection starts, breaks and is replaced,
 * against the local server of NetTest. Packets are built with GetData and compared as text or
 * field by field. The connection tests link, close or drop the session, then look at events, at
 * panels asked for and at what the server received. Link has to come before session is used,
 * because session is set when a connection opens.
 */
#include "client/net/NetWebSocket.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChatModel.h"
#include "client/net/EquipPackets.h"
#include "client/net/LoginPackets.h"
#include "client/net/RolePackets.h"
#include "client/net/StagePackets.h"
#include "client/net/WarPackets.h"
#include "engine/assets/Resources.h"
#include "engine/net/WebSocketClient.h"
#include "engine/storage/Files.h"
#include "tests/client/net/NetTest.h"

using NetWebSocketTest = NetTest;

TEST_F(NetWebSocketTest, KeysAreThoseThatTheServerExpects) {
    EXPECT_EQ(pool->GetKey(1700000000), "56E0CB6A373CA859A38D1A0A7843B39CB4129EA1");
    Seconds(30);
    // Server time is in milliseconds and keyTime in whole seconds: 1700000000900 gives 1700000000,
    // cut and not rounded. The packet's key is the first six characters of GetKey for that second.
    pool->SetServerTime(1700000000900);
    Ref<Json> first = New<HeatPacket>()->GetData();
    EXPECT_EQ(first->ToText(), R"({"pktId":-1,"keyTime":1700000000,"key":"56E0CB","pIn":1})");
    Seconds(5);
    EXPECT_EQ(New<HeatPacket>()->GetData()->Int("keyTime"), 1700000005);
    pool->Init();
    EXPECT_EQ(New<HeatPacket>()->GetData()->Int("pIn"), 3);  // runs on for the whole run
}

TEST_F(NetWebSocketTest, TheHeartbeatGoesOutBeforeALateLogin) {
    game->imei = "device";
    // Longer than one heartbeat interval, so a heartbeat is already due when the link opens. It
    // takes pIn 1 and leaves 2 for the login.
    Seconds(12);
    Link();
    ASSERT_EQ(received.size(), 2u);
    EXPECT_TRUE(received[0].starts_with(R"({"pktId":-1,"keyTime":)")) << received[0];
    Ref<Json> login = Json::Parse(received[1]);
    std::string keys;
    for (int i = 0; i < login->Count(); ++i) keys += login->KeyAt(i) + " ";
    EXPECT_EQ(keys, "pktId keyTime key pIn userName passWord plat youke idfa chanelId year ");
    EXPECT_EQ(login->Int("pIn"), 2);
    EXPECT_EQ(login->Text("key"), pool->GetKey(login->Int("keyTime")).substr(0, 6));
    EXPECT_EQ(login->Text("userName") + " " + login->Text("passWord") + " " + login->Text("idfa") + " " +
                  login->Text("chanelId"),
              "ann qwx device 0");
    EXPECT_EQ(login->Int("year"), -1);

    received.clear();
    // The one text expected after 9.9 seconds is the closing marker of SentRequests. The client's
    // own heartbeat follows within the next 0.3 seconds, and the comma after its pktId tells it
    // from the marker, which has no other field.
    Seconds(9.9f);
    Sent();
    EXPECT_EQ(received.size(), 1u);
    Seconds(0.3f);
    EXPECT_TRUE(Until([&] { return received.size() == 2; }));
    EXPECT_TRUE(received[1].starts_with(R"({"pktId":-1,)"));
}

TEST_F(NetWebSocketTest, GuestsAreKnownByBothTheirNames) {
    struct Case {
        const char *userName, *loginName;
        bool guest;
    };
    // A guest needs both names in the form qal, seven characters, zu. One ordinary name, six or
    // eight characters in the middle, or the ending uz each make an ordinary player.
    for (const Case& test : {Case{"qal1234567zu", "qalabcdefgzu", true},
                             {"qal1234567zu", "ann", false},
                             {"qal123456zu", "qal123456zu", false},
                             {"qal12345678zu", "qal12345678zu", false},
                             {"qal1234567uz", "qal1234567uz", false}}) {
        game->userName = test.userName;
        game->loginName = test.loginName;
        EXPECT_EQ(New<LoginPacket>()->GetData()->Bool("youke"), test.guest) << test.userName;
    }
}

TEST_F(NetWebSocketTest, RequestsWithRulesOfTheirOwn) {
    // Cuts the text through the colon after pIn. The running count still stands in front of what
    // is left, which is why the checks use ends_with.
    auto sent = [](const Ref<BasePacket>& pkt) {
        std::string text = pkt->GetData()->ToText();
        return text.substr(text.find("\"pIn\"") + 6);
    };
    EXPECT_TRUE(sent(New<WeiMianZhanChallengePacket>()).ends_with(R"("operate":1,"id":0,"enemyId":null})"));
    EXPECT_TRUE(sent(New<FcmPacket>()).ends_with(R"("sfzName":"","sfz":""})"));
    EXPECT_TRUE(sent(New<EquipYiJianSuoPacket>()).ends_with(R"("equips":[]})"));

    Ref<SendEquipInfoPacket> show = New<SendEquipInfoPacket>();
    EXPECT_EQ(show->GetData()->Int("chanel"), 0) << "gear is shown in the language's channel or nowhere";
    // Channel 12 is added first and 11 is still the one expected, so the order of adding does not
    // decide.
    pool->chatModel->AddChannel(12, true, true);
    pool->chatModel->AddChannel(11, true, true);
    EXPECT_EQ(show->GetData()->Int("chanel"), 11);

    Ref<FuBenPacket> quick = New<FuBenPacket>(), fight = New<FuBenPacket>();
    fight->operate = FuBenPacket::Operate_Boss;
    quick->operate = FuBenPacket::Operate_SAODANG;
    Ref<EquipJianDingPacket> appraise = New<EquipJianDingPacket>();
    for (const Ref<BasePacket>& pkt : std::vector<Ref<BasePacket>>{quick, fight, appraise}) pkt->GetData();
    EXPECT_TRUE(quick->showWaitingPanel);
    EXPECT_FALSE(fight->showWaitingPanel);
    EXPECT_FALSE(appraise->showWaitingPanel);
}

TEST_F(NetWebSocketTest, ALostConnectionIsToldOnce) {
    std::vector<Value>& opened = Listen(GameEventTypeDefine::NetConnect);
    std::vector<Value>& lost = Listen(GameEventTypeDefine::NetConnectError);
    Link();
    game->LinkServer();  // there is a connection: nothing happens
    Frames(5);
    EXPECT_EQ(opened, std::vector<Value>{"logicserver"});
    session->Close();
    EXPECT_TRUE(Until([&] { return !lost.empty(); }));
    Frames(5);
    EXPECT_EQ(lost, std::vector<Value>{"logicserver"});
    EXPECT_EQ(panels->asked.size(), 1u);

    int counted = pool->pktIndex;
    GameMain::Send(New<LoginWorldPacket>());
    EXPECT_EQ(pool->pktIndex, counted);  // dropped before it took a number

    Link();
    // With forceOut set the loss stays silent: the event count and the panel count keep their
    // values from the first close.
    game->forceOut = true;
    session->Drop();
    EXPECT_TRUE(Until([&] { return !game->net->Connected(); }));
    Frames(5);
    EXPECT_EQ(lost.size(), 1u);
    EXPECT_EQ(panels->asked.size(), 1u);
}

/// Whatever moment a line breaks at, the client links anew, and the server hears each request once.
TEST_F(NetWebSocketTest, AThousandDropsLeaveOneConnection) {
    Random::Seed(7);
    Link();
    int64_t objects = 0;
    for (int drop = 0; drop < 1000; ++drop) {
        // The count starts after 100 rounds, so that what the first links create and keep is not
        // taken for growth. The 900 rounds after it may leave fewer than 50 objects more.
        if (drop == 100) objects = Object::LiveCount();
        // Every third round leaves the session alone, so LinkAgain also runs while a connection
        // stands or is still being made.
        if (session && drop % 3) session->Drop();
        Frames(Random::Int(0, 4));
        game->LinkAgain({});
    }
    EXPECT_TRUE(Until([&] { return game->net->Connected(); }));
    Until([&] { return false; }, 0.2f);  // what is still under way comes to its end
    EXPECT_LT(Object::LiveCount(), objects + 50);
    Sent();
    GameMain::Send(New<LoginWorldPacket>());
    Until([&] { return false; }, 0.2f);
    EXPECT_EQ(Sent(), "REQUEST_LOGIN_WORLD");
}

TEST_F(NetWebSocketTest, AServerThatIsNotThereIsAnError) {
    std::vector<Value>& lost = Listen(GameEventTypeDefine::NetConnectError);
    // The port has to be read before the server is released; the link is then tried where nobody
    // answers.
    int port = server->Port();
    server = nullptr;
    Frames();
    game->net->LinkGame("127.0.0.1", port);
    EXPECT_TRUE(Until([&] { return !lost.empty(); }));
    EXPECT_FALSE(game->net->webSocket);
}

TEST_F(NetWebSocketTest, LateWordsOfAReplacedConnectionAreIgnored) {
    Link();
    // Holding the replaced socket lets the test call its handlers by hand once a new one is in
    // place.
    Ref<WebSocketClient> old = game->net->webSocket;
    game->DestroyNet();
    Link();
    std::vector<Value>& lost = Listen(GameEventTypeDefine::NetConnectError);
    game->net->OnClose(old, 1000, "");
    game->net->OnError(old, "late");
    game->net->OnMessage(old, "{\"pd\":1000}");
    game->net->OnOpen(old);
    EXPECT_TRUE(game->net->Connected());
    EXPECT_TRUE(lost.empty());
    EXPECT_TRUE(pool->serverData->IsEmpty());
}

TEST_F(NetWebSocketTest, TheCaptureHoldsNoSecrets) {
    Ref<NetWebSocket> net = game->net;
    net->saveData = true;
    // Setting heatTime to now keeps a heartbeat out of the next 1.5 seconds, so the capture holds
    // just the login and the identity packet.
    net->heatTime = Clock::Time();
    Link();
    Seconds(1.5f);
    Ref<FcmPacket> identity = New<FcmPacket>();
    identity->sfz = "110105199003070017";
    GameMain::Send(identity);
    Resources::SetFolder(storage + "/app");
    net->SaveData();
    std::string capture = Files::Read(storage + "/app/copydata.txt").value();
    std::vector<std::string> entries = Text::Split(capture, "#");
    ASSERT_EQ(entries.size(), 2u);
    EXPECT_NE(entries[0].find(R"("userName":"ann","passWord":"")"), std::string::npos) << entries[0];
    EXPECT_NEAR(Number::ParseDouble(entries[1].substr(0, entries[1].find('|'))), 1.5, 0.1);
    // Only the first ten digits are searched for, so a number that was merely shortened at its end
    // would be found too.
    EXPECT_EQ(capture.find("1101051990"), std::string::npos);
}
