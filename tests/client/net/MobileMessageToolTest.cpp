/*
 * Tests the bridge between the game and the device. SendMessage carries a request out, and the
 * native side's answers come back in a later frame as a code and a parameter joined by %%.
 * CallFunc handles such an answer directly, so tests that skip the round trip call it themselves.
 * The results show up as events, as fields of game, in local storage or in the shop's prices. The
 * last tests cover what depends on the platform: the group key, the buttons and the server list.
 */
#include "client/config/StaticDataPool.h"
#include "client/net/MobileMessageTool.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/mainhub/MainPanel.h"
#include "client/net/PlatConfig.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/draw/Screen.h"
#include "engine/storage/Settings.h"
#include "tests/client/net/NetTest.h"

using MobileMessageToolTest = NetTest;
using Tool = MobileMessageTool;

TEST_F(MobileMessageToolTest, TheStartAsksWhatDeviceThisIs) {
    // The fixture's start has already sent these questions, but their answers are not in until a
    // frame has run.
    EXPECT_EQ(NativeCalls(), "GetNotchSize; GetQQInstalled; GetWeiXinInstalled; getDeviceID; getAndroidID; getMac");
    Frames();
    EXPECT_EQ(game->imei.size(), 32u);
    EXPECT_EQ(game->androidId.size(), 16u);
    EXPECT_EQ(game->mac, "02:00:00:00:00:00");
}

TEST_F(MobileMessageToolTest, AnswersComeLaterAndAsTold) {
    std::vector<Value>& paid = Listen(GameEventTypeDefine::PaySuccess);
    std::vector<Value>& failed = Listen(GameEventTypeDefine::PayFail);
    Tool::SendMessage(Tool::Request_IAP, "order");
    // Nothing may arrive within the call itself, so a caller can finish its own work before the
    // result comes.
    EXPECT_TRUE(paid.empty());
    Frames();
    EXPECT_EQ(paid, std::vector<Value>{""});
    // One request can bring several answers. The second holds the separator twice, and just the
    // part between the two is taken, so the mac becomes "a".
    NativeHost::Answer(Tool::Request_Alipay, {"OnPayFail%%no money", "OnMac%%a%%b"});
    Tool::SendMessage(Tool::Request_Alipay, "order");
    NativeHost::Say("OnPaySuccess");  // no parameter: no answer
    Frames();
    EXPECT_EQ(failed, std::vector<Value>{"no money"});
    EXPECT_EQ(game->mac, "a");
    // Still the one success from before: the message without a separator raised no event.
    EXPECT_EQ(paid.size(), 1u);
}

TEST_F(MobileMessageToolTest, APayResultOfThePublisherFailsUnlessItsStatusIsTheTextOne) {
    std::vector<Value>& failed = Listen(GameEventTypeDefine::PayFail);
    // CallFunc acts at once, so no frame has to pass before the failures are counted.
    for (const char* result : {R"({"status":""})", R"({"status":0})", R"({"status":1})", R"({"status":"1"})", "{}"})
        Tool::CallFunc("PayResult", result);
    EXPECT_EQ(failed.size(), 3u);
}

TEST_F(MobileMessageToolTest, PaymentsCoverTheMainScreen) {
    // With no main panel open there is nothing to cover, and the payment must still go through
    // without an error.
    Tool::SendMessage(Tool::Request_IAP, "order");  // without a main screen
    Ref<MainPanel> main = Node::Make("MainPanel")->Add<MainPanel>();
    main->intPanelId = static_cast<int>(PANEL_ID::MainPanel);
    main->payRect = Node::Make("payRect", main->GetNode())->Add<ClipPanel>();
    main->payRect->GetNode()->Active(false);
    // The tool finds the main panel through this list, so the panel has to be in it with its id
    // set.
    Panels().goList->Add(main->GetNode());
    // Opening a link is no payment, so the cover stays hidden.
    Tool::SendMessage(Tool::Request_OpenUrl, "http://x");
    EXPECT_FALSE(main->payRect->GetNode()->Active());
    Tool::SendMessage(Tool::Request_WeChatPay, "order");
    EXPECT_TRUE(main->payRect->GetNode()->Active());
    EXPECT_EQ(main->payRect->Depth(), 30000);
}

TEST_F(MobileMessageToolTest, TheStoreTellsPricesInBothItsForms) {
    struct Case {
        const char *platform, *asked, *price;
    };
    Ref<StaticChongZhiPool> shop = game->staticDataPool->staticChongZhiPool = New<StaticChongZhiPool>();
    Ref<StaticChongZhiVo> row = New<StaticChongZhiVo>();
    row->androidId = row->iosId = "card";
    shop->datapool->Add(row);
    // Platform 5 asks with an object and platform 6 with a bare array, and both get the store's
    // price. On platform 4 the row keeps the price it had.
    for (const Case& test : {Case{"4", R"(["card"])", "￥0"},
                             {"5", R"({"productInfo":["card"]})", "4.99USD"},
                             {"6", R"(["card"])", "4.99USD"}}) {
        Settings::Set("platId", test.platform);
        game->platId = static_cast<PlatDefine>(std::stoi(test.platform));
        // Put back for each case, or a price from the case before could pass for an answer.
        row->showPriceStr = "￥0";
        Tool::SendMessage(Tool::Request_PayInfo, test.asked);
        Frames();
        EXPECT_EQ(row->showPriceStr, test.price);
    }
}

TEST_F(MobileMessageToolTest, FlagsTakeOnlyTheirWords) {
    struct Case {
        const char *code, *param;
        bool before, after;
    };
    // Spaces and case do not matter in the word, but the code must match exactly. A word that is
    // neither true nor false leaves the flag as it was, which is why "yes" is tried from both
    // states.
    for (const Case& test : {Case{"OnQQInstalled", " True ", false, true},
                             {"OnQQInstalled", "yes", false, false},
                             {"OnQQInstalled", "yes", true, true},
                             {"OnQQInstalled", "FALSE", true, false},
                             {"onqqinstalled", "true", false, false},
                             {"OnOSVersion", "true", false, false}}) {
        game->ifQQinstalled = test.before;
        Tool::CallFunc(test.code, test.param);
        EXPECT_EQ(game->ifQQinstalled, test.after) << test.code << test.param;
    }
    // This flag is stricter: "True" does not count as true, and coming second it also switches off
    // what "true" had switched on.
    for (const char* word : {"true", "True"}) {
        Tool::CallFunc("OnDebugMode", word);
        EXPECT_EQ(game->debugMode, word[0] == 't');
    }
}

TEST_F(MobileMessageToolTest, TheFirstNotchCounts) {
    struct Case {
        int width, height;
        const char *param, *stored, *after;
    };
    // A height of 40 on a screen 360 wide is stored as 80, which fits a scale to a width of 720:
    // 40 * 720 / 360. A height already stored wins over a new one, so 120 leaves the 80 in place,
    // and a text without a number stores nothing.
    for (const Case& test : {Case{720, 1600, "80", "", "80"},
                             {720, 1600, "120", "80", "80"},
                             {1080, 2400, "80", "", "0"},
                             {360, 800, "40", "", "80"},
                             {720, 1600, "none", "", ""}}) {
        Screen::OpenHidden(test.width, test.height);
        localStorage::setItem("NotichHeight", test.stored);
        // The -1 marks a size not yet set, so the check below can tell an untouched value from a
        // notch of 0.
        game->notchSize = Vector3(0, -1, 0);
        Tool::CallFunc("OnGetNotchSize", test.param);
        EXPECT_EQ(localStorage::getItem("NotichHeight"), test.after);
        EXPECT_EQ(game->notchSize.y, *test.after ? std::stof(test.after) : -1);
    }
}

TEST_F(MobileMessageToolTest, ThePlayersGroupComesFromTheUpdateServer) {
    for (const char* system : {"android", "ios", ""}) {
        Settings::Set("system", system);
        // Throws away the calls made so far, so that the later check sees just those of this turn.
        NativeCalls();
        server->onRequest = [&](ServerRequest request) {
            asked.push_back(request);
            // The file has three lines: the first is the Android key, and iOS needs the second and
            // third, joined by a bar. With no system set, the key is still read but no native call
            // follows.
            return ServerAnswer{.body = std::string("key\r\n123\r\nioskey")};
        };
        Tool::AddQQGroupKey(game);
        EXPECT_TRUE(Until([&] { return pool->QQGroupKey == "key"; }));
        Frames(2);
        EXPECT_EQ(NativeCalls(), !*system ? "" : *system == 'a' ? "addQQGroup key" : "addQQGroup 123|ioskey");
        // Cleared so that the wait in the next turn cannot be met by the old key.
        pool->QQGroupKey = "";
    }
    EXPECT_TRUE(asked.back().path.ends_with("/qqgroup.txt"));
}

TEST_F(MobileMessageToolTest, PlatformsShowDifferentThings) {
    struct Case {
        int platform;
        bool review;
        const char* shown;  // QQ, sharing, the settings panel
        const char* list;
    };
    game->nowLanguage = LanguageDefine::English;
    for (const Case& test : {Case{4, false, "11", "ServerList/ServerList_Plat_Test_English.csv"},
                             {4, true, "102", "ServerListInReview/ServerList_Plat_Test_English.csv"},
                             {3, false, "003", "ServerList/ServerList_Plat_IOS_NoPublish_English.csv"},
                             {5, false, "00", "ServerList/ServerList_Plat_OverSeaAndroid_English.csv"},
                             {0, false, "113", "ServerList/ServerList_Plat_NONE_English.csv"}}) {
        game->platId = static_cast<PlatDefine>(test.platform);
        game->inReview = test.review;
        game->ifQQinstalled = true;
        // Joins two flags as 0 or 1 with the index of the settings panel, which may be empty.
        // "102" means QQ shown, sharing hidden and panel 2.
        EXPECT_EQ(std::to_string(PlatConfig::ShowQQ()) + std::to_string(PlatConfig::ShowShare()) +
                      PlatConfig::LoadSetPanelIndex(),
                  test.shown);
        // A review changes the folder of the list, while platform and language make up the file
        // name.
        EXPECT_TRUE(PlatConfig::ServerUrl().ends_with(test.list)) << PlatConfig::ServerUrl();
        game->ifQQinstalled = false;
        // Without QQ on the device its button stays hidden, even on platforms that showed it
        // above.
        EXPECT_FALSE(PlatConfig::ShowQQ());
    }
}
