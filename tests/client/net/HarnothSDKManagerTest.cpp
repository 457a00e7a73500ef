/*
 * Drives the publisher's SDK manager from both ends: the tests call it as the game would and speak
 * to it as the native side through NativeHost. A login result from the native side is checked with
 * the web server before the game hears of it, a payment goes to the native side and leaves a local
 * record, and reports go both to the native side and to the log server. The requests the server
 * received are collected in asked, where the newest one is last.
 */
#include "client/net/HarnothSDKManager.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/base/Digest.h"
#include "tests/client/net/NetTest.h"

namespace {
class HarnothSDKManagerTest : public NetTest {
public:
    // The platform is set and the shared instance dropped before GetInstance is called, so that a
    // manager from an earlier platform is not carried over.
    Ref<HarnothSDKManager> Sdk(PlatDefine platform) {
        game->platId = platform;
        HarnothSDKManager::instance = nullptr;
        return HarnothSDKManager::GetInstance();
    }
    /// What the log server got, newest report.
    Ref<Json> Report() { return Json::Parse(asked.back().Field("params")); }
    // Keeps the order in which the keys were written, so comparing the result pins the order of
    // the fields as well as their presence.
    static std::string Keys(const Ref<Json>& json) {
        std::string keys;
        for (int i = 0; i < json->Count(); ++i) keys += (i ? " " : "") + json->KeyAt(i);
        return keys;
    }
};
// A native message is a code, the separator %% and a parameter, which here is JSON.
const char* const LOGIN =
    R"(LoginResult%%{"status":"1","userId":"u5","game":"g","channelNo":"12","token":"tok-en-12345"})";
}

TEST_F(HarnothSDKManagerTest, OtherBuildsAreSilent) {
    Ref<HarnothSDKManager> sdk = Sdk(PlatDefine::Plat_Test);
    // Reading the calls also clears them, so the check below sees just what the SDK methods
    // caused.
    NativeCalls();
    sdk->Login();
    sdk->Pay("USD", "", "", "", "", "", 1, 4.99f, 1);
    sdk->ReportLogin("7", "ann", "Ann", "3", "Seven", 2);
    sdk->Share("", "", "", "", "");
    Frames(5);
    EXPECT_EQ(NativeCalls(), "");
    EXPECT_TRUE(asked.empty());
}

TEST_F(HarnothSDKManagerTest, PayingTellsTheStoreAndKeepsARecord) {
    struct Case {
        PlatDefine platform;
        const char* keys;
    };
    for (const Case& test : {Case{PlatDefine::Plat_OverSeaAndroid,
                                  "userId zoneId money currency notifyUri orderId roleId roleName "
                                  "extInfo productName productId showGameArea"},
                             {PlatDefine::Plat_OverSeaIOS,
                              "userId zoneId money currency productId orderId notifyUri extInfo "
                              "roleName roleId noShowZone"}}) {
        Ref<HarnothSDKManager> sdk = Sdk(test.platform);
        sdk->Pay("USD", "http://pay", "ann", "ext", "Card", "card1", 3, 4.99f, 2);
        const std::vector<NativeHost::Request>& requests = NativeHost::Requests();
        // The cart event must go out just before the payment, which makes it the last request but
        // one.
        EXPECT_EQ(requests[requests.size() - 2].message,
                  R"({"plugName":"FF","eventKey":"AddCart,AddCart","eventValue":{"type":"15"}})");
        Ref<Json> order = Json::Parse(requests.back().message);
        EXPECT_EQ(requests.back().type, "pay");
        EXPECT_EQ(Keys(order), test.keys);
        // The price is sent in hundredths with the fraction cut off: 4.99f is slightly less than
        // 4.99, so times 100 it gives 498 and not 499.
        EXPECT_EQ(order->Text("money"), "498");
        EXPECT_EQ(order->Int("zoneId"), 7);
        Ref<Json> record = Json::Parse(localStorage::getItem("paylogann1info"));
        EXPECT_EQ(Keys(record), "productId currency price moneyType orderId id");
        EXPECT_EQ(record->Text("price"), "498");
        // The shared order id is what ties the stored record to the payment sent to the store.
        EXPECT_EQ(record->Text("orderId"), order->Text("orderId"));
    }
}

/// The game server may credit a payment minutes later, and players buy on.
TEST_F(HarnothSDKManagerTest, ARecordWaitsForItsCredit) {
    Ref<HarnothSDKManager> sdk = Sdk(PlatDefine::Plat_OverSeaAndroid);
    auto pay = [&](const char* product, const char* result) {
        // The answer has to be in place before Pay sends its request. The frames afterwards give
        // it time to arrive.
        NativeHost::Answer("pay", {R"(PayResult%%{"status":")" + std::string(result) + "\"}"});
        sdk->Pay("USD", "http://pay", "ann", product, "Card", product, 3, 4.99f, 2);
        Frames(3);
    };
    auto record = [](const std::string& number) {
        std::string stored = localStorage::getItem("paylogann" + number + "info");
        return stored.empty() ? "" : Json::Parse(stored)->Text("productId");
    };
    pay("a", "1");
    pay("b", "0");  // given up
    pay("c", "1");
    // Joined in order of number, the records read a, then c: the payment that was given up leaves
    // nothing, and c has not overwritten a, which still waits for its credit.
    EXPECT_EQ(record("1") + record("2") + record("3"), "ac");
    pool->End(Lifetime::Player);  // somebody else plays
    pay("d", "1");
    // For the next player the numbers start over, so d takes number 1.
    EXPECT_EQ(record("1"), "d");
}

TEST_F(HarnothSDKManagerTest, ATokenIsCheckedBeforeItCounts) {
    Ref<HarnothSDKManager> sdk = Sdk(PlatDefine::Plat_OverSeaAndroid);
    std::vector<Value>& loggedIn = Listen(GameEventTypeDefine::SDKLogin);
    // The first three replies must not log anybody in: one has no status, one has the number 1
    // instead of the text, and one is not JSON. The check at the top of each turn covers the reply
    // before it.
    for (const char* reply : {R"({"code":1})", R"({"status":1})", "no", R"({"status":"1","token":"tok-en-67890"})"}) {
        EXPECT_TRUE(loggedIn.empty());
        EXPECT_EQ(sdk->harnothUserId, "");
        pages["/login/verifyLoginToken.do"] = reply;
        size_t before = asked.size();
        NativeHost::Say(LOGIN);
        EXPECT_TRUE(Until([&] { return asked.size() > before; }));
        // Gives a wrong login time to show up. The result is not checked, because for the first
        // three replies this wait is meant to run out.
        Until([&] { return !loggedIn.empty(); }, 0.2f);
    }
    EXPECT_EQ(loggedIn.size(), 1u);
    EXPECT_EQ(sdk->harnothUserId, "u5");
    EXPECT_EQ(asked.back().body, "userId=u5&game=g&channelNo=12&token=tok-en-12345");
    // The token sent and the one in the reply share this beginning, so one search covers both.
    for (const std::string& line : log) EXPECT_EQ(line.find("tok-en-"), std::string::npos) << line;
}

TEST_F(HarnothSDKManagerTest, ATokenThatCouldNotBeCheckedIsAskedForAgain) {
    Sdk(PlatDefine::Plat_OverSeaAndroid);
    // Each time the manager asks for a login, the native side hands over the same token again,
    // which is what keeps the retries going.
    NativeHost::Answer("login", {LOGIN});
    std::vector<Value>& loggedIn = Listen(GameEventTypeDefine::SDKLogin);
    NativeHost::Say(LOGIN);  // there is no such page yet
    EXPECT_TRUE(Until([&] { return asked.size() == 1; }));
    // A page that is not JSON counts as a check that did not happen, not as a refusal, so a second
    // request must follow.
    pages["/login/verifyLoginToken.do"] = "<html>Sign in to the Wi-Fi</html>";
    EXPECT_TRUE(Until([&] { return asked.size() == 2; }));
    pages["/login/verifyLoginToken.do"] = R"({"status":"1"})";
    EXPECT_TRUE(Until([&] { return !loggedIn.empty(); }));
}

TEST_F(HarnothSDKManagerTest, AnotherAccountFromInsideTheGameLogsOut) {
    Sdk(PlatDefine::Plat_OverSeaAndroid);
    std::vector<Value>& left = Listen(GameEventTypeDefine::Logout);
    // A settings panel in the list of open panels marks the player as inside the game. The same
    // login message then raises Logout, and the token is not sent for checking.
    Ref<BasePanel> settings = Node::Make("SetPanel")->Add<BasePanel>();
    settings->intPanelId = static_cast<int>(PANEL_ID::SetPanel);
    Panels().goList->Add(settings->GetNode());
    NativeHost::Say(LOGIN);
    Frames(5);
    EXPECT_EQ(left.size(), 1u);
    EXPECT_TRUE(asked.empty());
}

TEST_F(HarnothSDKManagerTest, ARefusedLoginIsTriedAgainEverySecond) {
    Sdk(PlatDefine::Plat_OverSeaAndroid);
    NativeHost::Answer("login", {R"(LoginResult%%{"status":"0"})"});
    NativeCalls();
    NativeHost::Say(R"(LoginResult%%{"status":"0"})");
    Seconds(0.9f);
    EXPECT_EQ(NativeCalls(), "");
    // Together with the 0.9 seconds before, 3.2 seconds have passed, which leaves room for tries
    // at one, two and three seconds.
    Seconds(2.3f);
    EXPECT_EQ(NativeCalls(), "login; login; login");
    // Status 9 ends the retries with a call to Activate instead of another login.
    NativeHost::Answer("login", {R"(LoginResult%%{"status":"9"})"});
    Seconds(2);
    EXPECT_TRUE(NativeCalls().ends_with("Activate"));
    // A result without a status and one that is not JSON must not start the retries again.
    NativeHost::Say("LoginResult%%{}");
    NativeHost::Say("LoginResult%%x");
    Seconds(2);
    EXPECT_EQ(NativeCalls(), "");
}

TEST_F(HarnothSDKManagerTest, ReportsAreSigned) {
    Ref<HarnothSDKManager> sdk = Sdk(PlatDefine::Plat_OverSeaIOS);
    sdk->harnothUserId = "u5";
    sdk->key = "reportkey";
    // The same moment is 01:05:03 in UTC, so the date in the report shows that the server's zone
    // is used.
    pool->SetServerTime(1709255103000);  // 2024-03-01 09:05:03 of the server
    const std::string common = "gameType gameCode channel accountName osVer terminInfo mac imei createDate sign ";
    struct Case {
        std::function<void()> report;
        const char *path, *native, *keys;
    };
    const Case cases[] = {
        {[&] { sdk->ReportLogin("7", "ann", "Ann", "3", "Seven", 2); }, "/api/mg_log!addMgLoginLog.action",
         R"({"type":"4","userId":"u5","creditAccount":"2","loginMode":"1","loginType":"1","newAccount":"2","roleName":"Ann","roleId":"ann","roleLevel":"3","serverName":"Seven","serverId":"7"})",
         "roleName roleId roleLevel serverName serverId loginMode loginType newAccount creditAccount"},
        {[&] { sdk->ReportLogout("7", "ann", "Ann", "3", "Seven", 1); }, "/api/mg_log!addMgLoginLog.action",
         R"({"type":"4","userId":"u5","creditAccount":"1","loginMode":"2","loginType":"1","newAccount":"2","roleId":"ann","roleName":"Ann","roleLevel":"3","serverName":"Seven","serverId":"7"})",
         "roleName roleId serverName serverId loginMode loginType roleLevel newAccount creditAccount"},
        {[&] { sdk->ReportCreateRole("7", "ann", "Ann", "Seven"); }, "/api/mg_log!addMgCreateRoleLog.action",
         R"({"type":"3","userId":"u5","roleName":"Ann","roleId":"ann","serverName":"Seven","serverId":"7"})",
         "roleName roleId serverName serverId"},
        {[&] { sdk->ReportPay("7", "ann", "Ann", "3", "Seven", 2, "USD", "card1", "498", "order1"); },
         "/api/mg_log!addMgChargeLog.action",
         R"({"type":"5","userId":"u5","moneyType":"2","roleName":"Ann","roleId":"ann","roleLevel":"3","serverName":"Seven","serverId":"7","orderId":"order1","payChannel":"iap","currency":"USD","price":"498"})",
         "type moneyType roleName roleId roleLevel serverName serverId orderId extend price"}};
    for (const Case& test : cases) {
        size_t before = asked.size();
        test.report();
        // Read before the wait, since the native side is told within the call itself while the log
        // server gets its copy later.
        EXPECT_EQ(Json::Parse(NativeHost::Requests().back().message)->At("eventValue")->ToText(), test.native);
        ASSERT_TRUE(Until([&] { return asked.size() > before; }));
        EXPECT_EQ(asked.back().path, test.path);
        // Each report starts with the same ten fields, followed by those of its kind.
        EXPECT_EQ(Keys(Report()), common + test.keys);
    }
    EXPECT_EQ(Report()->Text("createDate"), "2024-03-01 09:05:03");
    // The signature is the MD5 of a fixed number, the user id, the key and the creation date. The
    // date is part of it, so the text signed must be the very one sent as createDate.
    std::string sign = Digest::Md5Hex("410001u5reportkey2024-03-01 09:05:03");
    EXPECT_EQ(Report()->Text("sign"), sign);
    EXPECT_EQ(Report()->Text("extend"), R"({"currency":"USD","productId":"card1"})");
    for (const std::string& line : log) EXPECT_EQ(line.find(sign), std::string::npos);
}

TEST_F(HarnothSDKManagerTest, ALogoutLeavesOnlyARunningGame) {
    Sdk(PlatDefine::Plat_OverSeaAndroid);
    // With no level loaded there is no game to leave, and the logout result must change nothing.
    GameMain::CurLoadLevelName = "";
    NativeHost::Say(R"(LogoutResult%%{"status":"1"})");
    Frames(2);
    EXPECT_EQ(GameMain::CurLoadLevelName, "");
    GameMain::CurLoadLevelName = "MainScene";
    NativeHost::Say(R"(LogoutResult%%{"status":"1"})");
    Frames(2);
    // From a loaded level the same message leads to the restart scene and marks the exit as
    // forced.
    EXPECT_EQ(GameMain::CurLoadLevelName, "RestartScene");
    EXPECT_TRUE(game->forceOut);
}
