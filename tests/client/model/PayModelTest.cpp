/*
 * Checks what the payment model keeps, replaces or reports as payment messages arrive. Messages
 * are made from one whole sample with a few keys changed, so a test names just the keys it is
 * about. Reporting also depends on records in local storage, which are looked up by login name and
 * the number of payments, and on time passing for the follow-up events.
 */
#include "client/config/StaticActivePool.h"
#include "client/config/StaticChongZhiPool.h"
#include "client/core/localStorage.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "tests/Thrown.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

namespace {
const char* const PAYS =
    R"({"pd":1054,"pays":[],"lastQianDao":0,"lastQianDaoDay":1,"leijiXiaoFeiReward":[],"rmb":0,"vipLevel":0,"zuanshi":0,
    "rewardShouChong":false,"yuekaEndTime":0,"yuekaGet":false,"jikaEndTime":0,"jikaGet":false,"zskaEndTime":0,"zskaGet":false,
    "isdanchong":false,"danchongGet":false,"qiandaoReward":false,"linkLoginTime":0,"linkLoginReward":false,"jijin":false,
    "jijinGet":false,"share":false,"chengzhangjihua":false,"chengzhangReward":[],"danChongReward":[],"leijiChongReward":[]})";

class PayModelTest : public ModelTest {
public:
    void Send(const char* changes) { Receive(Message(PAYS, changes)); }
};
}

TEST_F(PayModelTest, ListsThatAMessageLeavesOut) {
    PayModel& pays = *data->payModel;
    Send(
        R"({"pays":[5,5,6],"payIds":[5,6],"weekPayIds":[20101],"d":[20099],"g":[20201],"jijinReward":[1],"a":7,"b":8,"c":9})");
    // Both lists are held over the next message to tell a replaced list from a kept one. Without
    // payIds the model gets a new empty allPays and the old list keeps its two entries, while
    // jijinReward must remain the same object.
    Ref<List<int>> all = pays.allPays;
    Ref<List<int>> claimed = pays.jijinReward;
    EXPECT_EQ(pays.HadSamePay(5), 2);
    EXPECT_TRUE(pays.CanRewardShouChong());
    EXPECT_TRUE(pays.IfByRiLiBao());
    EXPECT_TRUE(pays.GetHadBuyChaoZhiLiBao(20101, 2));
    EXPECT_TRUE(pays.GetHadBuyChaoZhiLiBao(20201, 3));
    EXPECT_FALSE(pays.GetHadBuyChaoZhiLiBao(20201, 4));

    // 19999 and 20100 lie just outside the range that counts as a daily purchase, whereas 20099
    // above lies inside it. The message has none of a, b and c, which is accepted and leaves
    // ljxfRmb at 7. Sending a and b without c, as below, is an error.
    Send(R"({"d":[19999,20100]})");
    EXPECT_EQ(pays.allPays->Count(), 0);
    EXPECT_EQ(all->Count(), 2) << "somebody may still show it";
    EXPECT_EQ(pays.weekPays->Count(), 1);
    EXPECT_EQ(pays.jijinReward, claimed);
    EXPECT_EQ(pays.ljxfRmb, 7);
    EXPECT_FALSE(pays.IfByRiLiBao());
    EXPECT_FALSE(pays.CanRewardShouChong());
    Thrown::Expect(R"(server message 1054: no key "c")");
    Send(R"({"a":8,"b":9})");
}

TEST_F(PayModelTest, ACreditedPaymentIsReportedOnce) {
    tables->staticChongZhiPool = Filled<StaticChongZhiPool>({Line(12, {{0, "2"}, {1, "328"}})});
    data->roleVo->roleName = "Ann";
    data->roleVo->level = 30;
    const std::string record =
        R"({"productId":"p.2","currency":"USD","price":"4999","moneyType":1,"orderId":"o1","id":2})";
    // The place is made of the login name and the payment's number. Four payments leave this
    // record alone, and the fifth makes it due.
    const std::string place = "paylogann5info";
    localStorage::setItem(place, record);
    Send(R"({"pays":[1,1,1,1]})");
    EXPECT_TRUE(reported.empty());
    Send(R"({"pays":[1,1,1,1,2]})");
    EXPECT_EQ(reported, std::vector<std::string>{"ReportPay 7 ann Ann 30 Seven 1 USD p.2 4999 o1"});
    EXPECT_EQ(localStorage::getItem(place), "");
    // ReportPay comes with the message itself, but the two events follow a little later, so time
    // has to pass before they are counted. The price 4999 appears as 49.99 in the event's name.
    Seconds(0.2f);
    ASSERT_EQ(reported.size(), 3u);
    EXPECT_EQ(reported[1], "ReportEvent Quarter card,Quarter card 7");
    EXPECT_EQ(reported[2], "ReportEvent Buy49.99,Buy49.99 10");

    // The game was closed while the server credited two more.
    reported.clear();
    // The list grows from five payments to seven at once, so both records are due in one message.
    // Repeating the message adds no report, and the total is two payments with three reports each,
    // which makes 6.
    for (const char* number : {"6", "7"}) localStorage::setItem("paylogann" + std::string(number) + "info", record);
    Send(R"({"pays":[1,1,1,1,2,2,2]})");
    EXPECT_EQ(reported.size(), 2u);
    Send(R"({"pays":[1,1,1,1,2,2,2]})");
    Seconds(0.2f);
    EXPECT_EQ(reported.size(), 6u) << "each once, with two events";
    reported.clear();

    // The records are cut-off JSON, an object without keys, an array and a bare number. Each is
    // removed without a report, so it cannot come up again with the next message.
    for (const char* damaged : {"{\"productId\":", "{}", "[]", "7"}) {
        localStorage::setItem(place, damaged);
        Send(R"({"pays":[1,1,1,1,2]})");
        EXPECT_EQ(localStorage::getItem(place), "") << damaged;
    }
    EXPECT_TRUE(reported.empty());
}

TEST_F(PayModelTest, FifteenRewardsMakeAStep) {
    tables->staticActivePool =
        Filled<StaticActivePool>({Line(8, {{0, "1"}, {1, "7"}, {7, "1"}}), Line(8, {{0, "2"}, {1, "7"}, {7, "3"}})});
    PayModel& pays = *data->payModel;
    // Each 15 claimed rewards lead to the next step: 14 / 15 + 1 is 1 and 15 / 15 + 1 is 2. With
    // 45 the sum would be 4, but the highest step in the table's column 7 is 3.
    for (auto [claimed, step] : {std::pair(0, 1), {14, 1}, {15, 2}, {45, 3}}) {
        pays.leijiChongReward->Clear();
        for (int i = 0; i < claimed; ++i) pays.leijiChongReward->Add(i);
        EXPECT_EQ(pays.GetLeiChongDangCi(), step) << claimed;
    }
    // 44 was added last and is expected first, so nobody may rely on this list keeping the order
    // of the Add calls.
    EXPECT_EQ(pays.leijiChongReward->First(), 44);
}
