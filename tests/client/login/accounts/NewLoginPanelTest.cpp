/*
 * Turns accounts that a publisher's SDK or a store has checked into accounts of the login server.
 * One path begins with the SDKLogin event, the other with a token that SendAuthPkt has checked at
 * tokenCheckUrl. Both build an open id from the channel and the user's id, log in with
 * linkedAccountPassword and end at LoginPanel2. That panel is therefore closed between rounds, or
 * the next round would find the old one.
 */
#include "client/login/accounts/NewLoginPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/net/ChannelDefine.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/base/Digest.h"
#include "engine/storage/Settings.h"
#include "tests/client/login/StartTest.h"

namespace {
class NewLoginPanelTest : public StartTest {
public:
    NewLoginPanelTest() { StartGame(); }

    /// The publisher's SDK has checked an account.
    static void TellAccount() {
        using Account = MyDictionary<std::string, std::string>;
        // The open id is put together from these two: 12 and 345 give "harnothopenid_12_345".
        Ref<Account> account = New<Account>();
        account->Set("channelNo", "12");
        account->Set("userId", "345");
        Events().CallEvent(GameEventTypeDefine::SDKLogin, account);
    }
};
}

TEST_F(NewLoginPanelTest, AnAccountOfThePublisherIsRegisteredByItself) {
    // Set before SetQuDaoLogin, which then shows the publisher's button in place of the usual
    // login.
    game->platId = PlatDefine::Plat_OverSeaAndroid;
    Settings::Set("linkedAccountPassword", "");
    Panels().Open<NewLoginPanel>()->SetQuDaoLogin();
    Seconds(1);
    EXPECT_TRUE(Sees("btnQuDaoLogin"));
    EXPECT_FALSE(Sees("objLogin"));
    // Without a password for linked accounts nothing may be registered: the setting is named in
    // the log and the login goes no further.
    TellAccount();
    Seconds(1);
    EXPECT_TRUE(Logged("linkedAccountPassword"));
    EXPECT_FALSE(IsOpen(PANEL_ID::LoginPanel2));

    Settings::Set("linkedAccountPassword", "112233");
    // The SDK does not tell the account again, so the button has to use the one it told before.
    Press("btnQuDaoLogin");  // tries again
    ASSERT_TRUE(SoonSees("LoginPanel2"));
    Panels().Destroy(PANEL_ID::LoginPanel2);
    Panels().Create(PANEL_ID::NewLoginPanel);
    Frames(3);

    const ConfigVo& config = *Data().configVo;
    // The same account comes twice. The first answer leaves the age at 0, and the second brings 30
    // from the login server.
    for (int age : {0, 30}) {  // registered, then known
        TellAccount();
        EXPECT_TRUE(Until([&] { return config.openId == "harnothopenid_12_345"; }));
        EXPECT_EQ(game->loginName + "/" + config.loginPassword, "harnothopenid_12_345/112233");
        EXPECT_EQ(game->age, age);
        Seconds(1);
        EXPECT_TRUE(IsOpen(PANEL_ID::LoginPanel2));

        // The player changes the account: the publisher's own screen asks again, and tells the other one.
        Events().CallEvent(GameEventTypeDefine::Logout, {});
        EXPECT_TRUE(Until([&] { return config.openId == "harnothopenid_1_1"; }));
        Panels().Create(PANEL_ID::NewLoginPanel);
        Frames(3);
    }
}

TEST_F(NewLoginPanelTest, AStoreTokenBecomesAnAccount) {
    struct Case {
        std::string channel, data, account;
    };
    std::string posted, body;
    Ref<LocalServer> store = New<LocalServer>();
    // Keeps what was posted and answers with body as it is at that moment, so the loop can change
    // the answer without a new server.
    store->onRequest = [&](ServerRequest request) {
        posted = request.body;
        return ServerAnswer{.body = body};
    };
    Settings::Set("linkedAccountPassword", "112233");
    Settings::Set("tokenCheckUrl", "http://" + store->Host() + "/sdk/api/verifyToken");
    Settings::Set("tokenCheckKey", "KEY");
    Settings::Set("tokenCheckSecret", "SECRET");
    // The @ stands for the channel's id. OPPO takes mappingId although thirdId is there too, and
    // UC puts _ALI at the end.
    for (const Case& test : {Case{"0", R"({"thirdId":"t9"})", "qudaoopenid_0t9"},
                             {ChannelDefine::UC, R"({"thirdId":"u"})", "qudaoopenid_@u_ALI"},
                             {ChannelDefine::OPPO, R"({"mappingId":"m","thirdId":"t"})", "shangyouopenid_@_m"},
                             {ChannelDefine::VIVO, R"({"thirdId":"t"})", "qudaoopenid_@t"}}) {
        game->channelId = test.channel;
        body = R"({"code":"200","data":)" + test.data + "}";
        Panels().Open<NewLoginPanel>()->SendAuthPkt("", "", "token");
        ASSERT_TRUE(SoonSees("LoginPanel2"));
        EXPECT_EQ(game->openId, Text::Replace(test.account, "@", test.channel));
        // The signature is the MD5 of token, key and secret joined without separators, in this
        // order. The secret itself is not sent.
        EXPECT_EQ(posted, "appKey=KEY&token=token&sign=" + Digest::Md5Hex("tokenKEYSECRET"));
        Panels().Destroy(PANEL_ID::LoginPanel2);
        Seconds(1);
    }
    // An answer with another code than 200 and without data must not lead to a login.
    body = R"({"code":"500"})";
    Panels().Open<NewLoginPanel>()->SendAuthPkt("", "", "token");
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::LoginPanel2));
}
