/*
 * Plays the real client against a server that is steered by scripts, and compares what Data()
 * holds on the client with what the scripts did. EnterAs chooses the server's starting state, logs
 * in and waits for the data; the tests on game state begin with it. From there scripts go to the
 * server through Run or Server, packets go out through GameMain::Send, and Until bridges the time
 * to the answer. The last two tests need no login: they check who may run scripts and which files
 * a script can reach.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticExpPool.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/LaXiangModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/net/RolePackets.h"
#include "engine/native/NativeHost.h"
#include "engine/net/TcpClient.h"
#include "harness/StandIns.h"
#include "tests/client/login/RoadTest.h"

#include <random>

namespace {
/// The sandbox as the real client meets it.
class SandboxTest : public RoadTest {
public:
    // The situation is set before the login, so that the player who enters already meets it. A
    // failed ASSERT_TRUE leaves just this method: the calling test goes on, with data that is not
    // loaded.
    void EnterAs(const std::string& situation) {
        servers->game->situation = situation;
        StartOn(PlatDefine::Plat_Test, LanguageDefine::English);
        LogIn(Account::OwnName);
        Enter();
        ASSERT_TRUE(Until([] { return Data().loadfinished; }));
    }
};

class SituationsTest : public SandboxTest, public testing::WithParamInterface<const char*> {};
}

INSTANTIATE_TEST_SUITE_P(All, SituationsTest, testing::Values("new", "veteran", "crowded"));

TEST_P(SituationsTest, LogInAndMeetANewDayWithoutALogLine) {
    const std::string situation = GetParam();
    EnterAs(situation);
    // Each condition must hold exactly in its own situation, so "veteran" has to fail both:
    // neither a level 1 player with one hero nor one with 500 heroes and 1000 pieces of equipment.
    EXPECT_EQ(Data().roleVo->level == 1 && Data().heroModel->cells->Count() == 1, situation == "new");
    EXPECT_EQ(Data().heroModel->cells->Count() == 500 && Data().equipModel->items->Count() == 1000,
              situation == "crowded");

    // A request that is on its way when the clock moves is still taken, and so are those after it.
    const int64_t before = Data().GetServerTime();
    GameMain::Send(New<GuidePacket>());
    servers->game->Run("give('3|0|100') clock.advance(40 * 86400)");
    Server("");
    // The clock moved by 40 days and 39 are demanded. That is 3,369,600,000 milliseconds, more
    // than a 32-bit int holds, hence the LL.
    EXPECT_GE(Data().GetServerTime() - before, 39 * 86400000LL);
    Ref<ChangeRoleNamePacket> rename = New<ChangeRoleNamePacket>();
    rename->roleName = "Annabel";
    GameMain::Send(rename);
    EXPECT_TRUE(Until([] { return RoleName() == "Annabel"; }));
    std::erase_if(problems, StandIns::Excuses);
    EXPECT_EQ(problems, std::vector<std::string>());
}

// Keeps a ledger beside the server: 1000 random trades are sent as scripts, the same sums are done
// on expected, and the client's counts must match it after the trades and again after a restart.
TEST_F(SandboxTest, PayingAndGivingAddUpAndOutliveTheServer) {
    using Goods = std::pair<int, int>;  // kind and id
    // The order matters: a price is drawn from the first six entries, so equipment, heroes and the
    // last entry are given but never paid with. New goods that cannot be a price belong at the
    // end.
    const std::vector<Goods> goods = {{1, 0},       {3, 0},        {18, 0},       {19, 0},       {5, 4000001},
                                      {5, 4000010}, {6, 10000010}, {8, 80500001}, {8, 80100001}, {14, 0}};
    // Counts what the client holds. A piece or hero whose id is not in goods gets an entry of its
    // own, so one that turns up unasked makes the maps differ.
    auto held = [&] {
        std::map<Goods, int64_t> counts;
        for (auto [kind, id] : goods)
            counts[{kind, id}] =
                kind == 5 ? Data().packageModel->GetItemNumByTemplateId(id) : Data().roleVo->GetResByType(kind);
        for (const Ref<EquipVo>& piece : *Data().equipModel->items) ++counts[{6, piece->equipTemlateId}];
        for (const Ref<HeroVo>& hero : *Data().heroModel->cells) ++counts[{8, hero->templateId}];
        // Experience starts again at each level, so the levels already passed are added back. At
        // level 3 with 10 points the count is 10 plus the roleExp of levels 1 and 2; without this
        // a level gained would look like a loss.
        counts[{14, 0}] = Data().roleVo->exp;
        for (int level = 1; level < Data().roleVo->level; ++level)
            counts[{14, 0}] += Tables().staticExpPool->GetStaticDataVo(level)->roleExp;
        return counts;
    };
    EnterAs("new");
    std::map<Goods, int64_t> expected = held();
    // With a fixed seed mt19937 gives the same numbers on each run, so a failing trade can be
    // repeated.
    std::mt19937 random(7);
    for (int step = 0; step < 1000; ++step) {
        const Goods wanted = goods[random() % goods.size()], price = goods[random() % 6];
        // Equipment and heroes come one at a time, other goods 1 to 90 at once; the cost is 0 to
        // 39 and may therefore be nothing.
        const int amount = 1 + random() % (wanted.first == 6 || wanted.first == 8 ? 1 : 90), cost = random() % 40;
        auto text = [](Goods what, int count) {
            return "'" + std::to_string(what.first) + "|" + std::to_string(what.second) + "|" + std::to_string(count) +
                   "'";
        };
        // Giving first shows that a refusal takes the goods back.
        servers->game->Run("give(" + text(wanted, amount) + ") pay(" + text(price, cost) + ")");
        // Foretells the server's refusal, which leaves the ledger as it was. Goods just given
        // count towards a price of the same kind: with 5 held, 10 given and 12 to pay, 15 are
        // enough and 3 remain. With another price of which 5 are held, the whole trade is void.
        if (expected[price] + (price == wanted ? amount : 0) < cost) continue;
        expected[wanted] += amount;
        expected[price] -= cost;
    }
    Server("");
    EXPECT_EQ(held(), expected);
    EXPECT_EQ(Data().heroModel->GetMainRole()->level, Data().roleVo->level);
    EXPECT_EQ(Data().laxiangModel->laxiangs->Count(), 3);

    Restart();
    StartGame();
    Press("FirstPanel/btnStart");
    ASSERT_TRUE(Arrives());
    ASSERT_TRUE(Until([] { return Data().loadfinished; }));
    EXPECT_EQ(held(), expected);
    EXPECT_EQ(servers->game->problems, std::vector<std::string>());
}

TEST_F(SandboxTest, APaymentIsCreditedDeclinedOrLeftOpen) {
    EnterAs("new");
    // Three payments are made but two answers expected, since the silent one gives none.
    std::vector<std::string> answers;
    NativeHost::Listen([&](std::string answer) { answers.push_back(answer); });
    const std::string order = "annABCDE11ABCDE6ABCDE1";

    Server("payments.mode = 'fail'");
    NativeHost::setExternalInterfaces("IAP", servers->Address() + "/ziji|" + order);
    ASSERT_TRUE(Until([&] { return answers.size() == 1; }));

    // A silent payment gives the client nothing to wait for. The script therefore wraps server.pay
    // with a counter that passes the order on, and the test waits until the counter is 1 before it
    // changes the mode.
    Server(
        "payments.mode = 'silent'; pay_orders = 0; local take = server.pay\n"
        "server.pay = function(order) pay_orders = pay_orders + 1 return take(order) end");
    NativeHost::setExternalInterfaces("Alipay", servers->Address() + "/zfb|" + order);
    ASSERT_TRUE(Until([&] { return servers->game->Run("return pay_orders") == "1"; }));

    Server("payments.mode = 'credit'");
    NativeHost::setExternalInterfaces(
        "pay", R"({"notifyUri":")" + servers->Address() + R"(/haiwai","extInfo":")" + order + "\"}");
    ASSERT_TRUE(Until([&] { return answers.size() == 2 && Data().tipData->requestId == 1054; }));
    EXPECT_EQ(answers, (std::vector<std::string>{"OnPayFail%%", R"(PayResult%%{"status":"1"})"}));
    // Just the credited payment may show, although the same order string went out three times.
    EXPECT_EQ(Data().roleVo->rmb, 60);
    EXPECT_EQ(Data().payModel->pays->Count(), 1);
}

TEST_F(SandboxTest, WhoeverKnowsTheSecretControlsIt) {
    struct Case {
        std::string secret, script, status, answer;
    };
    const Case cases[] = {{servers->secret, "return {1 + 1}", "200", "[2]"},
                          {servers->secret, "\nerror('oh')", "500", "script:2: oh"},
                          {"guessed", "return 1", "403", ""},
                          {"", "return 1", "403", ""}};
    for (const Case& test : cases) {
        std::string heard;
        Ref<TcpClient> line = New<TcpClient>();
        line->onOpen = [&] {
            line->Send("POST /control/run?secret=" + test.secret + " HTTP/1.1\r\n" +
                       "Content-Length: " + std::to_string(test.script.size()) + "\r\n\r\n" + test.script);
        };
        // TCP may deliver the answer in pieces, so they are gathered until the text ends with the
        // blank line and the expected body.
        line->onReceive = [&](std::string bytes) { heard += bytes; };
        line->Connect("127.0.0.1", servers->Port());
        EXPECT_TRUE(Until([&] { return heard.ends_with("\r\n\r\n" + test.answer); }, 10)) << heard;
        EXPECT_TRUE(heard.starts_with("HTTP/1.1 " + test.status)) << heard;
        // The handlers refer to locals of this round, so the line is closed before those go out of
        // scope.
        line->Close();
    }
}

TEST_F(SandboxTest, ItsScriptsReachNoFilesButItsOwn) {
    for (const std::string& call : {"host.read('/etc/hostname')", "host.list('/etc')",
                                    "host.read(host.content .. '/../x')", "host.write(host.content .. '/x', '')",
                                    "host.write(host.storage .. '/../x', '')", "host.move_aside('/tmp/x')"})
        EXPECT_ANY_THROW(servers->game->Run("return " + call)) << call;
    // The file is read back if the write returned a true value. Run gives its result as text in
    // which a string keeps its quotes, hence "\"y\"".
    EXPECT_EQ(servers->game->Run("return host.write(host.storage .. '/x', 'y') and host.read(host.storage .. '/x')"),
              "\"y\"");
    EXPECT_EQ(servers->game->Run("return rawget(debug, 'getregistry') == nil"), "true");
}
