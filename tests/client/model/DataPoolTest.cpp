/*
 * Runs the data pool behind a test connection and follows texts from AddServerData, through a
 * queue worked off on later frames, into the models and on to the event listeners. It covers the
 * requests sent after login and role messages, what a reset or another player clears, and how
 * unreadable texts are contained. Init() is the reset; it replaces many of the pool's models, so a
 * reference taken before it may point to an old one.
 */
#include "client/core/EventCenter.h"
#include "client/core/forms/MyDateTime.h"
#include "client/model/ChatDaTiModel.h"
#include "client/model/ConfigVo.h"
#include "client/model/JiZiModel.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/RoleVo.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/XueZhanModel.h"
#include "client/net/NetWebSocket.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/ranking/RankingPanel.h"
#include "tests/Thrown.h"
#include "tests/client/net/NetTest.h"

#include <thread>

namespace {
const std::string ROLE =
    R"({"pd":1001,"a":80000001,"b":"r1","c":"r1","e":50,"f":300,"g":5,"h":12,"i":1,"platUserName":"ann",
    "j":7,"k":1,"m":90,"o":30,"jjJifen":1,"jjcTime":2,"buyJjcTimes":3,"rongyu":4,"youqingdian":5,"ronglian":10,"jiban":18,
    "xuejing":19,"totalRmb":6,"wujingbi":26,"tzSuiPian":29,"shenqiSuiPian":32,"yuanzhengBi":34})";
// Pairs of pktId and operate in the order they are sent; the dash marks a request without operate.
const char* const START = "260 1; 10 1; 7 4; 272 4; 271 3; 282 3; 293 5; 293 3; 303 -; 301 3; 300 4";

class DataPoolTest : public NetTest {
public:
    // Gives only what was sent since the last call, so tests also call it to clear earlier
    // requests.
    std::string Asked() { return Sent({"pktId", "operate"}); }
};
}

TEST_F(DataPoolTest, TheStartRequestsGoOutOnceAfterEachReset) {
    Link();
    EXPECT_EQ(Asked(), "0 -");
    Receive(ROLE);
    EXPECT_EQ(Asked(), START);
    Receive(ROLE);
    EXPECT_EQ(Asked(), "");

    session->Drop();
    EXPECT_TRUE(Until([&] { return !panels->asked.empty(); }));
    // Taken before ok(), so that the wait ends only on a request of the new link.
    size_t before = received.size();
    panels->asked.back().ok();
    EXPECT_TRUE(Until([&] { return received.size() > before; }));
    EXPECT_EQ(Asked(), "0 -");
    EXPECT_EQ(pool->roleVo->roleId, "");
    Receive(ROLE);
    EXPECT_EQ(Asked(), START);
}

TEST_F(DataPoolTest, ALoginEntersTheWorldAtOnceWhereTheMainSceneStayed) {
    Link();
    Asked();
    Receive(Opcodes::RESPONSE_LOGIN_MSG, R"("a":false,"roleName":"Ann")");
    EXPECT_EQ(pool->roleName, "Ann");
    EXPECT_FALSE(pool->callLogin);

    // With the main scene already loaded no loading screen will ask to enter the world, so the
    // login message itself has to send request 2.
    GameMain::CurLoadLevelName = "MainScene";
    Receive(Opcodes::RESPONSE_LOGIN_MSG, R"("a":true,"roleName":"Bea")");
    EXPECT_TRUE(game->reOnline);
    EXPECT_EQ(Asked(), "2 -");

    GameMain::CurLoadLevelName = "StartScene";
    pool->callLogin = game->reOnline = false;
    Receive(Opcodes::RESPONSE_LOGIN_MSG, R"("a":true,"roleName":"Bea")");
    EXPECT_TRUE(pool->callLogin);
    EXPECT_FALSE(game->reOnline);
    EXPECT_EQ(GameMain::CurLoadLevelName, "MainScene");
    EXPECT_EQ(Asked(), "");  // the loading screen asks
}

TEST_F(DataPoolTest, ARefusedRelinkAsksAgain) {
    Link();
    GameMain::CurLoadLevelName = "MainScene";
    pool->AddServerData(R"({"pd":1000,"a":false})");
    Frames(3);
    EXPECT_FALSE(game->net->Connected());
    ASSERT_EQ(panels->asked.size(), 1u);
    panels->asked[0].ok();
    EXPECT_TRUE(Until([&] { return game->net->Connected(); }));
}

TEST_F(DataPoolTest, AnUnreadableLoginIsAskedForAgain) {
    Thrown::Expect("server message 1000");
    Link();
    // The key a is missing, so the login can neither succeed nor be refused; by second 16 the link
    // is closed and the question is up.
    Receive(Opcodes::RESPONSE_LOGIN_MSG, R"("roleName":"Ann")");
    Seconds(16);
    EXPECT_FALSE(game->net->Connected());
    EXPECT_EQ(panels->asked.size(), 1u);
}

TEST_F(DataPoolTest, ModelsAreFilledBeforeTheEventTellsIt) {
    std::vector<int> seen;
    // Records the model's value at the moment of the event; if listeners ran first, each entry
    // would be one message behind.
    Events().AddListener(Opcodes::RESPONSE_PACKET_INDEX, [&](Value) { seen.push_back(pool->nowGetPacketIndex); });
    std::vector<Value>& unknown = Listen(77777);
    Seconds(1);
    // The empty text is skipped, and the unknown id still reaches its listeners with the JSON
    // unchanged.
    Receive({R"({"pd":1114,"a":1})", "", R"({"pd":1114,"a":2})", R"({"pd":77777,"x":[1,"二"]})"});
    EXPECT_EQ(seen, (std::vector<int>{1, 2}));
    ASSERT_EQ(unknown.size(), 1u);
    EXPECT_EQ(unknown[0].As<Json>()->ToText(), R"({"pd":77777,"x":[1,"二"]})");
    EXPECT_EQ(game->receivePktTime, Clock::Time());
}

TEST_F(DataPoolTest, ALoginIsToldOnceAllOfItIsThere) {
    Thrown::Expect("red dots");  // they need the tables
    std::vector<std::string> heard;
    auto note = [&](int id) {
        Events().AddListener(id, [&, id](Value) {
            heard.push_back(Number::ToText(id) + (pool->loadfinished ? " later " : " login ") +
                            Number::ToText(pool->nowGetPacketIndex));
        });
    };
    for (int id : {1000, 1004, 1006, 1114, 1139}) note(id);
    // Sends a login except for its end. 1000 and 1004 are told at once, 1006 and 1114 are held
    // back, though their models are filled already: 1004 sees index 1 before 1114 was told.
    auto logIn = [&] {
        pool->Init();
        pool->nowGetPacketIndex = 0;
        Receive({R"({"pd":1000,"a":true,"roleName":"x"})", R"({"pd":1006,"a":1700000000123,"b":"k"})"});
        Receive(Opcodes::RESPONSE_PACKET_INDEX, R"("a":1)");
        Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":-1,"b":0,"c":"","d":0)");
        Receive(Opcodes::RESPONSE_PACKET_INDEX, R"("a":2)");
    };
    using Heard = std::vector<std::string>;
    logIn();
    EXPECT_EQ(std::exchange(heard, {}), (Heard{"1000 login 0", "1004 login 1"}));
    Receive(Opcodes::RESPONSE_STARTPACKET_END);
    // The held events come out in their order of arrival. Both 1114 report index 2, since the
    // second message had been read before either was told. loadfinished changes between them and
    // 1139.
    EXPECT_EQ(std::exchange(heard, {}), (Heard{"1006 login 2", "1114 login 2", "1114 login 2", "1139 later 2"}));
    Receive(Opcodes::RESPONSE_PACKET_INDEX, R"("a":3)");
    EXPECT_EQ(std::exchange(heard, {}), (Heard{"1114 later 3"}));

    logIn();
    heard.clear();
    // After ten seconds the held events are let go without the end message. loadfinished stays
    // false, yet the next 1114 is told at once.
    Seconds(10);  // the end of the login never comes
    EXPECT_EQ(std::exchange(heard, {}), (Heard{"1006 login 2", "1114 login 2", "1114 login 2"}));
    Receive(Opcodes::RESPONSE_PACKET_INDEX, R"("a":3)");
    EXPECT_EQ(std::exchange(heard, {}), (Heard{"1114 login 3"}));

    logIn();
    heard.clear();
    pool->Init();  // what an earlier link held back is for nobody
    Seconds(10);
    EXPECT_TRUE(heard.empty());
}

TEST_F(DataPoolTest, OneBadMessageCostsOnlyItself) {
    Thrown::Expect("that is no message");
    Thrown::Expect("server message 100");
    problems.clear();
    std::vector<Value>& later = Listen(999);
    std::vector<Value>& bad = Listen(Opcodes::RESPONSE_NOTE);
    // Eight unreadable texts cost one problem each, whether broken JSON, no object, no id or a
    // wrong type, and the ninth still arrives.
    Receive({"{", "[1]", "7", R"({"a":1})", R"({"pd":"1006"})", R"({"pd":1006,"a":"soon"})",
             R"({"pd":1001,"a":1,"b":110105199003070017})",
             R"({"pd":1002,"ok":true,"roleName":123456789012345678,"sfz":123456789012345678})", R"({"pd":999})"});
    EXPECT_EQ(later.size(), 1u);
    EXPECT_TRUE(bad.empty());
    EXPECT_EQ(problems.size(), 8u);
    EXPECT_TRUE(Logged("server message 1006"));
    EXPECT_TRUE(Logged("server message 1001"));
    // A refused message held this number in its values; the problem text must not repeat such
    // content.
    EXPECT_FALSE(Logged("123456789012345678"));
}

TEST_F(DataPoolTest, AResetDropsWhatWaits) {
    std::vector<Value>& heard = Listen(999);
    pool->AddServerData(R"({"pd":999})");
    pool->Init();
    Frames();
    // Here the reset happens inside a listener, while the queue is being worked off; the 999
    // behind it must be dropped too.
    Events().AddListener(998, [&](Value) { pool->Init(); });
    Receive({R"({"pd":998})", R"({"pd":999})"});
    EXPECT_TRUE(heard.empty());
}

TEST_F(DataPoolTest, AResetKeepsTheClockTheServerAndThreeModels) {
    pool->SetServerTime(1700000000000);
    pool->callLogin = true;
    pool->roleId = 5;
    Ref<Object> quiz = pool->chatDaTiModel, mastery = pool->skillZhuanJingModel, words = pool->jiziModel,
                config = pool->configVo;
    Ref<Object> role = pool->roleVo, home = pool->jiaYuanModel;
    pool->loadfinished = pool->tixiaxian = pool->getRoleConfig = true;
    pool->Init();
    EXPECT_GE(pool->GetServerTime(), 1700000000000);
    EXPECT_TRUE(pool->callLogin);
    EXPECT_EQ(pool->roleId, 5);
    // Compared by identity: these four must be the same objects after the reset, role and home new
    // ones.
    EXPECT_TRUE(quiz == pool->chatDaTiModel && mastery == pool->skillZhuanJingModel && words == pool->jiziModel &&
                config == pool->configVo);
    EXPECT_FALSE(role == pool->roleVo || home == pool->jiaYuanModel);
    EXPECT_FALSE(pool->loadfinished || pool->tixiaxian || pool->getRoleConfig);
    EXPECT_EQ(pool->xueZhanModel->xueZhanType, 0);
    EXPECT_EQ(pool->xuezhanQuanMingModel->xueZhanType, 1);
}

TEST_F(DataPoolTest, StateEndsWithWhatItLivesWith) {
    const std::pair<Lifetime, std::string> cases[] = {{Lifetime::Link, "series panel team partner pause"},
                                                      {Lifetime::Scene, "role partner pause"},
                                                      {Lifetime::Player, "role series panel team pause"}};
    // Each case names what is still there after that end: a link takes only the role with it, a
    // scene the series, panel and team, a player only the chat partner.
    for (const auto& [ended, left] : cases) {
        pool->roleVo->level = pool->lianXuTiaoZhanTime = RankingPanel::nowRankType = pool->uiData->nowTanSuoGroup = 9;
        ChatPanel::nowChatRole = "Bea";
        pool->lastShowTime = 9;
        pool->End(ended);
        std::vector<std::string> living;
        if (pool->roleVo->level == 9) living.push_back("role");
        if (pool->lianXuTiaoZhanTime != -1) living.push_back("series");
        if (RankingPanel::nowRankType == 9) living.push_back("panel");
        if (pool->uiData->nowTanSuoGroup == 9) living.push_back("team");
        if (!ChatPanel::nowChatRole.empty()) living.push_back("partner");
        if (pool->lastShowTime == 9) living.push_back("pause");
        EXPECT_EQ(Text::Join(living, " "), left);
    }
}

TEST_F(DataPoolTest, WhatAResetLeavesIsNotForAnotherPlayer) {
    // Account and server have to be set before the login message, which compares them with those
    // of the last login and, if they differ, clears what Init() had kept.
    auto logIn = [&](const std::string& account, int server = 2) {
        pool->Init();
        game->loginName = account;
        game->serverVo->serverId = server;
        Receive(Opcodes::RESPONSE_LOGIN_MSG, R"("a":true,"roleName":"x")");
    };
    logIn("ann");
    pool->achId->Add(1);
    pool->jiziModel->untoldPayment = "1|0|5";
    pool->skillZhuanJingModel->heroId = 3;
    pool->chatDaTiModel->ok = true;
    logIn("ann");
    EXPECT_EQ(pool->achId->Count(), 1);
    EXPECT_EQ(pool->jiziModel->untoldPayment, "1|0|5");
    logIn("ann1");
    pool->achId->Add(1);
    // ann1 on server 2 and ann on server 12 both join to ann12, so account and server have to be
    // compared one by one.
    logIn("ann", 12);  // their names and servers join to the same text
    EXPECT_TRUE(pool->achId->IsEmpty());
    EXPECT_EQ(pool->jiziModel->untoldPayment, "");
    EXPECT_EQ(pool->skillZhuanJingModel->heroId, -1);
    EXPECT_FALSE(pool->chatDaTiModel->ok);
}

TEST_F(DataPoolTest, TheServersClockGoesOnByItself) {
    Seconds(3);
    Receive({R"({"pd":1006,"a":1700000000123,"b":"k"})"});
    EXPECT_EQ(pool->key, "k");
    EXPECT_EQ(pool->GetServerTime(), 1700000000123);
    Ref<MyDateTime> date = pool->GetNowDate();
    // Copied, because GetNowDate() hands out the same object again and refreshes it; date changes
    // only with the next call.
    int minute = date->_minute;
    Seconds(60);
    EXPECT_NEAR(static_cast<double>(pool->GetServerTime()), 1700000060123.0, 20);
    EXPECT_EQ(date->_minute, minute);  // a picture of the last question
    EXPECT_EQ(pool->GetNowDate(), date);
    EXPECT_EQ(date->_minute, (minute + 1) % 60);
}

TEST_F(DataPoolTest, OtherThreadsMayAddTexts) {
    std::vector<Value>& heard = Listen(999);
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i)
        threads.emplace_back([&] {
            for (int text = 0; text < 500; ++text) pool->AddServerData(R"({"pd":999})");
        });
    // Frames run while the threads may still be adding. The one after the join takes what these
    // missed, and all 4 * 500 texts must arrive.
    for (int i = 0; i < 20; ++i) Frames();
    for (std::thread& thread : threads) thread.join();
    Frames();
    EXPECT_EQ(heard.size(), 2000u);
}

TEST_F(DataPoolTest, HomesAreToldApartByTheirOwner) {
    Thrown::Expect("server message 1116");
    pool->roleVo->roleId = "r1";
    Ref<JiaYuanModel> own = pool->jiaYuanModel, visited = pool->fJiaYuanModel;
    // The message has nothing after roleId and fails to read, but roleId alone already decides: r1
    // is the player's own role and goes to jiaYuanModel, r2 to fJiaYuanModel.
    Receive({R"({"pd":1116,"roleId":"r1"})"});
    std::string first = problems.empty() ? "" : problems.back();
    EXPECT_EQ(own->roleId, "r1") << first;
    Receive({R"({"pd":1116,"roleId":"r2"})"});
    EXPECT_EQ(own->roleId, "r1");
    EXPECT_EQ(visited->roleId, "r2");
}
