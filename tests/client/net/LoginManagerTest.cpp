/*
 * Runs the login manager against a local server that plays both the login server and the game
 * server. A test sets the reply, sends a login and then looks at the tips and panels, at the
 * account data in game and pool, and at local storage. The fixture's panels object records what
 * would have been shown. Requests to the login server end up in asked, while received fills once
 * the manager has gone on to the game server.
 */
#include "client/net/LoginManager.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/ConfigVo.h"
#include "client/net/NetWebSocket.h"
#include "tests/Thrown.h"
#include "tests/client/net/NetTest.h"

namespace {
class LoginManagerTest : public NetTest {
public:
    LoginManagerTest() {
        // During a review the manager does not ask for the server notice, so creating it under
        // this flag keeps a stray request out of asked.
        game->inReview = true;  // no notice yet
        login = Node::Make("login")->Add<LoginManager>();
        UIManager::instance = panels;
        game->inReview = false;
        // Points the game connection at the local server, so a login that goes on can be seen in
        // received.
        pool->logicIp = "127.0.0.1";
        pool->logicPort = server->Port();
        Frames();
    }
    /// Logs in, and the login server answers that.
    void Answered(const std::string& reply, const char* how = "login") {
        pages["/"] = reply;
        size_t before = asked.size();
        login->SendLoginPkt("安 n&", "pass=word1", how);
        EXPECT_TRUE(Until([&] { return asked.size() > before; }));
        // The condition never holds, so this simply lets 0.3 seconds pass for the reply to be
        // handled.
        Until([&] { return false; }, 0.3f);
    }
    Ref<LoginManager> login;
};
// The closing brace is left off so that each test can append fields of its own before it.
const std::string SUCCESS =
    R"({"code":"login","state":"success","userName":"ann","loginName":"ann1","passWord":"pass=word2")";
}

TEST_F(LoginManagerTest, TheQueryIsSigned) {
    Seconds(1);
    pool->SetServerTime(1700000000000);
    Answered("{}");
    const ServerRequest& request = asked.back();
    // Name and password hold a space, & and =, which would break the query unless they are escaped
    // as UTF-8 bytes. keyTime is the server time in seconds: 1700000000000 / 1000.
    EXPECT_EQ(request.query,
              "nickName=%E5%AE%89%20n%26&password=pass%3Dword1&quickReg=login&sign=6E0CB6&keyTime=1700000000");
    // An empty answer names no account, so the name as typed is kept, and without a year the age
    // is -1.
    EXPECT_EQ(pool->configVo->loginName, "安 n&");
    EXPECT_EQ(game->age, -1);
}

TEST_F(LoginManagerTest, WhatTheAnswerLeadsTo) {
    struct Case {
        std::string reply;
        const char* tip;
        std::vector<int> opened;
    };
    // The failure tip depends on both code and state: "wrong" gives one tip for a login and
    // another for a registration. Success alone opens panel 19.
    for (const Case& test :
         {Case{SUCCESS + "}", "denglu0101", {19}}, Case{R"({"code":"login","state":"fenghao"})", "denglu0103", {}},
          Case{R"({"code":"login","state":"wrong"})", "denglu0104", {}},
          Case{R"({"code":"reg","state":"wrong"})", "denglu0105", {}}}) {
        panels->tips.clear();
        panels->opened.clear();
        Answered(test.reply);
        EXPECT_EQ(panels->tips, std::vector<std::string>{Tr(test.tip)});
        EXPECT_EQ(panels->opened, test.opened);
    }
    for (const char* reply :
         {"", "error page", "[]", R"({"state":"success"})", R"({"code":"other","state":"success"})"}) {
        panels->tips.clear();
        Answered(reply);
        EXPECT_EQ(panels->tips.size(), 1u) << reply;  // it failed, and the player may try again
    }
    // Without quickLogin even a successful answer stops at the panel, and no connection to the
    // game server is made.
    EXPECT_FALSE(game->net->webSocket);
    for (const std::string& line : log) {
        // The typed password itself begins with "pass=", so this finds it in the log even outside
        // a query.
        EXPECT_EQ(line.find("pass="), std::string::npos) << line;
        EXPECT_EQ(line.find("sign="), std::string::npos) << line;
    }
}

TEST_F(LoginManagerTest, OpenAccountsAreKnownByTheirNames) {
    Answered(R"({"code":"login","state":"success","userName":"qqopenid_5","loginName":"x","passWord":"p","year":20})");
    EXPECT_EQ(game->openId, "qqopenid_5");
    EXPECT_EQ(game->age, 20);
    // The second account has neither an open id nor a year, and must not inherit those of the
    // first.
    Answered(SUCCESS + "}");
    EXPECT_EQ(game->openId, "");
    EXPECT_EQ(game->age, -1);
    EXPECT_EQ(game->loginName, "ann1");
    EXPECT_EQ(pool->configVo->loginPassword, "pass=word2");
}

TEST_F(LoginManagerTest, AQuickLoginGoesOnToTheServer) {
    login->quickLogin = true;
    std::vector<Value>& shown = Listen(GameEventTypeDefine::ShowLoginEft);
    Answered(SUCCESS + "}");
    EXPECT_EQ(shown.size(), 1u);
    EXPECT_EQ(pool->configVo->serverId, 7);
    // Something in received shows that the game server was reached. The panel of an ordinary login
    // stays closed.
    EXPECT_TRUE(Until([&] { return !received.empty(); }));
    EXPECT_TRUE(panels->opened.empty());
}

TEST_F(LoginManagerTest, ANewAccountIsLoggedInAtOnce) {
    Answered(R"({"code":"reg","state":"success","userName":"bea","passWord":"pw12","roleId":31})", "reg");
    EXPECT_EQ(pool->roleId, 31);
    // The answer gives just a userName, which has to fill all four names.
    EXPECT_EQ(pool->roleName + game->loginName + game->userName + pool->configVo->loginName, "beabeabeabea");
    EXPECT_EQ(panels->closed, std::vector<int>{1});
    EXPECT_TRUE(Until([&] { return !received.empty(); }));
}

TEST_F(LoginManagerTest, RolesOnOtherServersAreRemembered) {
    const std::string list = R"(,"serverIds":[3,5],"levels":[10,20],"names":["A","B"]})";
    struct Case {
        const char *stored, *after;
    };
    // Each expected list ends with this entry, so the cases spell out just what comes before it.
    const char* const five = R"({"serverId":5,"loginName":"ann1","name":"B","level":20}])";
    // An entry with the same server and login name is kept as stored, so "Old" survives. The same
    // server under another login name is a different role, so both stay. Entries that are no
    // object or lack one of the two keys are dropped, and text that cannot be parsed counts as an
    // empty list.
    for (
        const Case& test :
        {Case{"null", R"([{"serverId":3,"loginName":"ann1","name":"A","level":10},)"},
         {R"([{"serverId":3,"loginName":"ann1","name":"Old","level":1}])",
          R"([{"serverId":3,"loginName":"ann1","name":"Old","level":1},)"},
         {R"([{"serverId":3,"loginName":"bea","name":"Old","level":1}])",
          R"([{"serverId":3,"loginName":"bea","name":"Old","level":1},{"serverId":3,"loginName":"ann1","name":"A","level":10},)"},
         {R"([7,{"serverId":3},{"loginName":"ann1"}])", R"([{"serverId":3,"loginName":"ann1","name":"A","level":10},)"},
         {"[{", R"([{"serverId":3,"loginName":"ann1","name":"A","level":10},)"}}) {
        localStorage::setItem("myServer1", test.stored);
        Answered(SUCCESS + list);
        EXPECT_EQ(localStorage::getItem("myServer1"), std::string(test.after) + five);
    }
}

TEST_F(LoginManagerTest, ADamagedAnswerNeitherKeepsOutNorForgetsAnAccount) {
    // Lists that are null, incomplete or of mixed types, and a role id beyond the 32-bit limit of
    // 2147483647, must neither stop the login nor write anything to the stored roles.
    for (const char* odd :
         {R"("serverIds":null)", R"("serverIds":[3])", R"("serverIds":["x",3],"levels":[1,null],"names":["A","B"])",
          R"("roleId":null)", R"("roleId":3000000000)", R"("year":null)"}) {
        panels->opened.clear();
        Answered(SUCCESS + "," + odd + "}");
        EXPECT_EQ(panels->opened, std::vector<int>{19}) << odd;
        EXPECT_EQ(localStorage::getItem("myServer1"), "") << odd;
    }
    EXPECT_TRUE(Logged("the account's servers"));
    // With no names in the answer, the typed name and password stand in for them.
    Answered(R"({"code":"login","state":"success"})");
    const ConfigVo& config = *pool->configVo;
    EXPECT_EQ(game->loginName + "/" + config.loginName + "/" + config.loginPassword, "安 n&/安 n&/pass=word1");

    // A null name and the text "null" are both stored as an empty name.
    for (const char* nameless : {"null", R"("null")"}) {
        localStorage::setItem("myServer1", "");
        Answered(SUCCESS + R"(,"serverIds":[3],"levels":[7],"names":[)" + nameless + "]}");
        EXPECT_EQ(localStorage::getItem("myServer1"), R"([{"serverId":3,"loginName":"ann1","name":"","level":7}])");
    }
    LoginManager::loginInstance = nullptr;  // as when an account is tied inside the game
    Answered(SUCCESS + R"(,"serverIds":[5],"levels":[7],"names":["A"]})");
    EXPECT_EQ(game->loginName, "ann1");
}

TEST_F(LoginManagerTest, AnIdentityIsCheckedWhereTheLawAsks) {
    // Digits 7 to 14 of the number are the birth date. Here they read 19900307, so the age in
    // November 2023 is 33.
    Ref<Json> form = Json::Parse(R"({"IdCard":"110105199003070017","RealName":"安"})");
    game->platId = PlatDefine::Plat_IOS_Offical;
    game->userName = "ann";
    pages["/ShiMingRenZheng"] = R"({"code":"ShiMingRenZheng","state":"success"})";
    login->CheckRealName(form);
    EXPECT_TRUE(Until([&] { return game->age == 33; }));  // in November 2023
    EXPECT_TRUE(asked.back().query.starts_with("nickName=ann&sfz=110105199003070017&trueName=%E5%AE%89&year=33&sign="));
    EXPECT_TRUE(Until([&] { return !received.empty(); }));

    size_t before = asked.size();
    // Too short, a thirteenth month, and a birth date in 2090: each is turned down with a tip
    // before any request is made, as the count below confirms.
    for (const char* number : {"1101", "110105199013070017", "110105209001010017"}) {
        panels->tips.clear();
        form->Set("IdCard", number);
        login->CheckRealName(form);
        EXPECT_EQ(panels->tips, std::vector<std::string>{Tr("denglu0106")});
    }
    form->Set("IdCard", "");
    login->CheckRealName(form);
    Frames(5);
    EXPECT_EQ(asked.size(), before);
    for (const std::string& line : log) EXPECT_EQ(line.find("110105199003070017"), std::string::npos);
}

TEST_F(LoginManagerTest, TheNoticeOpensWhenTheUpdateServerSaysSo) {
    Thrown::Allow("empty reference to ServerStatePanel");  // this fixture opens no panels
    struct Case {
        const char* file;
        bool shown;
    };
    // The number on the first line decides: 10 opens the notice, 0 and 1 do not, even with a text
    // after it.
    for (const Case& test : {Case{"10\r\nclosed\r\nuntil noon", true}, {"0\r\nclosed", false}, {"1", false}}) {
        server->onRequest = [&](ServerRequest request) {
            asked.push_back(request);
            return ServerAnswer{.body = test.file};
        };
        panels->opened.clear();
        size_t before = asked.size();
        login->CheckServerState();
        EXPECT_TRUE(Until([&] { return asked.size() > before; }));
        // Ends early when a panel opens, and otherwise waits long enough for a wrong one to
        // appear.
        Until([&] { return !panels->opened.empty(); }, 0.3f);
        EXPECT_EQ(panels->opened, test.shown ? std::vector<int>{256} : std::vector<int>{});
    }
    // During a review the update server is not even asked.
    game->inReview = true;
    size_t before = asked.size();
    login->CheckServerState();
    Frames(5);
    EXPECT_EQ(asked.size(), before);
}
