/*
 * Checks the role as messages fill it, and what hangs on it: level reports, resource amounts, the
 * stored server list, battle settings and a relink. Messages are one whole sample with some keys
 * changed, sent through the client's normal receiving path. The stored settings are found by the
 * role's name, or by login name and server, so a role has to be received before its settings are
 * read.
 */
#include "client/config/StaticLanguagePool.h"
#include "client/core/localStorage.h"
#include "client/model/ConfigVo.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "engine/script/Scripts.h"
#include "sandbox/LocalServer.h"
#include "tests/Thrown.h"
#include "tests/client/model/ModelTest.h"

namespace {
// Several amounts equal the number of their resource type, such as 10, 18, 19, 26 and 30, so a
// mix-up shows at once. The value of g is larger than a 32-bit int can hold.
const char* const ROLE =
    R"({"pd":1001,"a":80000001,"b":"r1","c":"r1","e":50,"f":300,"g":5000000000,"h":12,"i":1,"platUserName":"ann",
    "j":7,"k":1,"m":90,"o":30,"jjJifen":1,"jjcTime":2,"buyJjcTimes":3,"rongyu":4,"youqingdian":5,"ronglian":10,"jiban":18,
    "xuejing":19,"totalRmb":6,"wujingbi":26,"tzSuiPian":29,"shenqiSuiPian":32,"yuanzhengBi":34})";

class RoleVoTest : public ModelTest {
public:
    RoleVoTest() { tables->staticLanguagePool = New<StaticLanguagePool>(); }
    void Send(const char* changes) { Receive(Message(ROLE, changes)); }
};
}

TEST_F(RoleVoTest, MessagesLeaveAloneWhatTheyDoNotTell) {
    RoleVo& role = *data->roleVo;
    Send(R"({"p":2,"q":111,"r":40,"s":-18000000,"sfz":"x","year":16,"onlineTime":5})");
    EXPECT_EQ(role.zoneTime, -18000000);
    EXPECT_EQ(role.guideId, 7);
    // Optional keys that are missing, null or of the wrong kind leave the old value, as with p,
    // sfz and s. The required e is taken over as usual. A guide step of 5 does not undo the 7
    // already reached, while 9 below moves it on.
    Send(R"({"j":5,"s":"soon","sfz":null,"year":null,"e":51})");
    EXPECT_EQ(role.tili, 51);
    EXPECT_EQ(role.guideId, 7);
    EXPECT_EQ(role.gm, 2);
    EXPECT_EQ(role.createTime, 111);
    EXPECT_EQ(role.zhengying, 40);
    EXPECT_EQ(role.zoneTime, -18000000);
    EXPECT_EQ(role.sfz, "x");
    EXPECT_EQ(role.year, 16);
    Send(R"({"j":9})");
    EXPECT_EQ(role.guideId, 9);
}

TEST_F(RoleVoTest, TheLevelIsReportedWhenItChanges) {
    Send("{}");
    Send("{}");
    // Neither an unchanged level nor a level of 0 is reported. The 11 sent afterwards is reported
    // although it is lower than the 12 reported first.
    Send(R"({"h":0})");
    EXPECT_EQ(reported, std::vector<std::string>{"ReportLevelUp 7 ann r1 12 Seven 0"});
    Send(R"({"h":11})");
    EXPECT_EQ(reported.size(), 2u);
}

TEST_F(RoleVoTest, AMessageCountsUpToItsFaultyKey) {
    Thrown::Expect(R"(server message 1001: no key "k")");
    Thrown::Expect("server message 1001: f: an int wanted, found 5000000000");
    // f is read before the missing k, so rmb already has its new value when the message fails,
    // while the 2 under m does not reach nextExp. Neither this message nor the next, whose f is
    // too large, gets as far as the level report.
    Send(R"({"f":1,"k":"-","m":2})");
    EXPECT_EQ(data->roleVo->rmb, 1);
    EXPECT_EQ(data->roleVo->nextExp, 1);
    Send(R"({"f":5000000000})");
    EXPECT_TRUE(reported.empty());
}

TEST_F(RoleVoTest, OnlySomeResourcesPay) {
    Send("{}");
    const std::map<int, int64_t> held = {{1, 5000000000}, {3, 300}, {4, 4},   {10, 10},
                                         {18, 18},        {19, 19}, {26, 26}, {30, 30}};
    // A fresh RoleVo gives the amounts of the role that was received, so they do not come from the
    // object asked. Types such as 5, 6, 29, 32 and 34 give 0 although ROLE has amounts with these
    // values.
    for (int type = 0; type <= 47; ++type)
        EXPECT_EQ(New<RoleVo>()->GetResByType(type), held.count(type) ? held.at(type) : 0) << type;
}

TEST_F(RoleVoTest, TheDeviceKnowsItsServers) {
    Ref<LocalServer> login = New<LocalServer>();
    std::vector<ServerRequest> asked;
    login->onRequest = [&](ServerRequest request) {
        asked.push_back(request);
        return ServerAnswer();
    };
    // The login address is replaced by that of the local server, so the request can be caught
    // here.
    Scripts::Define("loginServer", [&](std::span<Value>) { return Value("http://" + login->Host()); });
    Scripts::Run("hotfix(LoginManager, 'GetLoginUrl', function() return loginServer() end)", "login");
    game->userName = "Ann B&C";

    const std::string own = R"({"serverId":7,"loginName":"ann","name":"新角色","level":12})";
    const std::string friends = R"({"serverId":7,"loginName":"bob","name":"Bob","level":3})";
    const std::string other = R"({"serverId":6,"loginName":"ann","name":"Ann","level":9})";
    const std::string old = R"({"serverId":7,"loginName":"ann","name":"Ann","level":1})";
    // The entry for the current server and login comes first and replaces an older one with the
    // same pair: old goes, while Bob on server 7 and ann on server 6 stay in their order. Text
    // that cannot be parsed counts as an empty list, and entries that are no objects or lack their
    // keys are dropped.
    const struct {
        std::string before, after;
    } CASES[] = {
        {"", "[" + own + "]"},
        {"[" + friends + "," + old + "," + other + "]", "[" + own + "," + friends + "," + other + "]"},
        {"[" + friends, "[" + own + "]"},
        {"[5,{\"name\":\"Ann\"}," + other + "]", "[" + own + "," + other + "]"},
    };
    for (const auto& c : CASES) {
        localStorage::setItem("myServer1", c.before);
        // A new role makes the level news again in each case. The second Send must cause no
        // request, so four cases give four.
        data->roleVo = New<RoleVo>();
        Send("{}");
        Send("{}");  // tells nothing new
        EXPECT_EQ(localStorage::getItem("myServer1"), c.after) << c.before;
    }
    // The requests arrive while frames run. The limit makes a request that never comes fail the
    // check below instead of hanging the test.
    for (int i = 0; i < 20000 && asked.size() < std::size(CASES); ++i) Frames();
    ASSERT_EQ(asked.size(), std::size(CASES));
    EXPECT_EQ(asked[0].path, "/JiLu");
    // The name's space and & must be encoded, or the & would begin another parameter. Other
    // letters are sent as percent-encoded UTF-8.
    EXPECT_EQ(asked[0].query, "nickName=Ann+B%26C&serverId=7&level=12&userName=%E6%96%B0%E8%A7%92%E8%89%B2");
}

TEST_F(RoleVoTest, BattleSettingsBelongToTheRole) {
    Send("{}");
    localStorage::setItem("r1nowBattleSpeed", "3");
    localStorage::setItem("r1#showSkillEft", "true");
    localStorage::setItem("blacklistann7", "12#Anna|Bob|");
    UIDataModel& ui = *data->uiData;
    ui.GetNowBattleSpeed();
    ui.LoadBlackList();
    EXPECT_EQ(ui.nowBattleSpeed, 3);
    EXPECT_FALSE(ui.showSkillEft);  // only nothing at all means on
    EXPECT_TRUE(ui.showSkillYinXiao);
    ASSERT_EQ(ui.blackList->Count(), 2);
    EXPECT_EQ(ui.blackList->At(0), "12#Anna");

    // The stored text parts its entries with |, so a name containing that sign must still come
    // back as one entry after loading.
    ui.Block("3#A|B");
    ui.LoadBlackList();
    EXPECT_EQ(ui.blackList->Last(), "3#A|B");

    // Text that is no number gives speed 1 and does not leave the 3 read before.
    localStorage::setItem("r1nowBattleSpeed", "fast");
    ui.GetNowBattleSpeed();
    EXPECT_EQ(ui.nowBattleSpeed, 1);
}

TEST_F(RoleVoTest, ARelinkForgetsWhatPanelsLeftButNotTheSettings) {
    data->configVo->SetShowHPText(true);
    // The extra key 9 must be gone after Init, which puts the panels' data back to its starting
    // entries while configVo keeps its setting.
    data->uiData->xuezhanShouFaData->Set(9, nullptr);
    data->Init();
    EXPECT_TRUE(data->configVo->ShowHpText());
    EXPECT_EQ(data->uiData->xuezhanShouFaData->Count(), 6);
    EXPECT_EQ(data->uiData->xuezhanQianPaiData->Count(), 5);
    EXPECT_EQ(data->uiData->zhenYingZhanFirstData->Count(), 0);
    EXPECT_EQ(data->uiData->tanSuoSelectHero->Count(), 3);
    data->configVo->showhp = "Open";
    EXPECT_FALSE(data->configVo->ShowHP());
}
