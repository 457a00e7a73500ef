/*
 * Taps the shop's panels the way a player would and checks what reaches the phone, what reaches
 * the server and what is on screen. Show() opens a panel, Tap() presses a node found by its path,
 * and NativeCalls() and Sent() return what was asked since they were last read, so reading them
 * also clears the record for the next step. The phone stays silent about payments, which lets a
 * test choose with EndPayment() when an order ends and how. Server-side changes come through
 * Server(), through Hear(), or by writing straight into the models behind Data(). Panels react
 * over the following frames, so the helpers run some before a test looks.
 */
#include "client/config/StaticServerListPool.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhanLingModel.h"
#include "client/net/Opcodes.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/shop/ads/ChaoZhiLiBaoPanel.h"
#include "client/shop/ads/GuangGaoBoxRewardPanel.h"
#include "client/shop/giftpack/XianShiLiBaoPanel.h"
#include "client/shop/recharge/YueKaPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/native/NativeHost.h"
#include "engine/storage/Settings.h"
#include "engine/ui/TouchArea.h"
#include "tests/PlayerTest.h"

namespace {
/// Every pack runs, and the phone answers no payment by itself.
class OffersTest : public PlayerTest {
public:
    // Platform 5 or 6 is what tests rely on when they expect a tap to reach the phone without the
    // method panel in between. The last NativeCalls() throws away whatever set-up asked of the
    // phone, so a test's first read holds just its own calls.
    OffersTest() : PlayerTest("packs") {
        GameMain::instance->platId = PlatDefine::Plat_OverSeaAndroid;
        for (const char* request : {"Alipay", "IAP", "pay"}) NativeHost::Answer(request, {});
        NativeCalls();
    }

    // Clears the open panels first, so that nodes left from an earlier panel can't satisfy a
    // Find() or catch a Tap(). XianShiLiBaoPanel needs a Create() call after opening, which the
    // other panels opened here do without.
    void Show(PANEL_ID id) {
        Panels().ClearMainUpPanel(0);
        Frames(2);
        Open<BasePanel>(id);
        if (id == PANEL_ID::XianShiLiBaoPanel) Open<XianShiLiBaoPanel>(id)->Create(nullptr);
        Frames(2);
    }
    void Hear(int event) {
        Events().CallEvent(event, {});
        Frames(2);
    }
    /// The publisher's answer: "1" is paid.
    void EndPayment(const std::string& status) {
        // A phone message is a name, then "%%", then its data. Status "1" counts as paid, while
        // the tests use "0" to end an order without a purchase.
        NativeHost::Say(R"(PayResult%%{"status":")" + status + "\"}");
        Frames(2);
    }
    static PayModel& Pay() { return *Data().payModel; }
};

TEST_F(OffersTest, EveryPayButtonOrdersItsOwnProductByItsOwnRoutes) {
    // By platform: the method panel, the phone's store, the publisher's SDK, or nothing.
    const char *const tiers = "M---MSS", *const cards = "MMMMMSS", *const packs = "M-IM-SS";
    const struct {
        PANEL_ID panel;
        const char* button;
        int product;
        int price;
        const char* routes;
        // A node to tap before the button is looked for, such as the tab that holds it. Rows that
        // leave it out get null and skip that tap.
        const char* before = nullptr;
    } cases[] = {{PANEL_ID::ChongZhiPanel, "chongZhiBars1/btnBuy", 12, 30, tiers},
                 {PANEL_ID::QiYuePanel, "btnQianDing0", 1, 30, cards},
                 {PANEL_ID::QiYuePanel, "btnQianDing1", 2, 68, cards},
                 {PANEL_ID::QiYuePanel, "btnQianDing2", 3, 198, cards},
                 {PANEL_ID::ChengZhanJiJin, "BtnTouZi", 101, 98, packs},
                 {PANEL_ID::ZhanLingPanel, "btnBuy", 102, 68, tiers},
                 {PANEL_ID::NewShouChongPanel, "groupChengZhang/btnChongZhi", 103, 30, "-----SS", "tabWeek"},
                 {PANEL_ID::ZhanLingPanel, "ZhanLingBar[1]/btnJiXuLingQu", 102, 68, tiers},
                 {PANEL_ID::ZhengYiLiBaoPanel, "btnBuy", 10009, 6, packs},
                 {PANEL_ID::ShenQiLiBaoPanel, "btnBuy", 10013, 30, packs},
                 {PANEL_ID::JueXingLiBaoPanel, "btnBuy", 10014, 30, packs},
                 {PANEL_ID::MeiZhouLiBaoPanel, "bars1/btnBuy", 10016, 68, packs},
                 {PANEL_ID::SSLiBaoPanel, "btnBuy", 10017, 6, packs},
                 {PANEL_ID::SSsuiJiLiBaoPanel, "btnBuy", 10024, 6, packs},
                 {PANEL_ID::XianShiLiBaoPanel, "XianShiLiBaoBar[1]/btnBuy", 10031, 6, packs},
                 {PANEL_ID::HuoDongShenQiLiBaoPanel, "btnBuy", 10071, 68, packs},
                 {PANEL_ID::ZhuangBeiLiBaoPanel, "bars0/btnBuy", 10099, 30, packs},
                 {PANEL_ID::ChaoZhiLiBaoPanel, "btnRiLiBaoYiJian", 20000, 18, packs},
                 {PANEL_ID::ChaoZhiLiBaoPanel, "ChaoZhiLiBaoBar[2]/btnBuy", 20001, 6, packs}};
    // Runs before a panel opens, because two of the rows use buttons of the ZhanLingPanel, one of
    // them inside a bar whose state depends on progress and on what was already claimed.
    Server("count(TASK.tower, 50) find(state(RESPONSE_ZHANLING).als, {id = 50900}).lqNum = 1");
    for (auto [panel, button, product, price, expected, before] : cases) {
        // The order text joins user, product, price and server with "ABCDE". Product 12 at price
        // 30 gives the user id, then ABCDE12ABCDE30ABCDE, then the server id. A button wired to
        // another product or price fails on this text even when its route is right.
        const std::string order = FillMarks("^1ABCDE^2ABCDE^3ABCDE^4", {Data().roleVo->GetPlatUserId(), product, price,
                                                                        Data().staticServerListVo->serverId});
        Show(panel);
        if (before) Tap(before);
        std::string routes;
        // The panel stays open while the platform changes under it, so the route has to be chosen
        // at the tap and not when the panel is built.
        for (int platform = 0; platform <= 6; ++platform) {
            GameMain::instance->platId = static_cast<PlatDefine>(platform);
            Tap(button);
            // Opening the method panel asks the phone for nothing yet. Choosing Alipay there
            // produces the request that carries the order, so the order text can be checked on
            // this route too.
            const bool asksMethod = IsOpen(PANEL_ID::ChongZhiMethodPanel);
            if (asksMethod) Tap("btnAlipay");
            const std::string asked = NativeCalls();
            // The method panel has to be tested first: after the Alipay tap its request is not
            // empty either and would otherwise be counted as 'S'.
            routes += asksMethod ? 'M' : asked.empty() ? '-' : asked.starts_with("IAP") ? 'I' : 'S';
            EXPECT_TRUE(routes.back() == '-' || asked.find(order) != std::string::npos) << order << " in " << asked;
            // Both steps reset the round. A method panel left open would make the next platform
            // read as 'M', and an unfinished order would block a limited pack on the next tap.
            Panels().Destroy(PANEL_ID::ChongZhiMethodPanel);
            EndPayment("0");
        }
        EXPECT_EQ(routes, expected) << button << " of " << product;
    }
}

// The second tap comes while the first order is still open and must ask for nothing. No result is
// ever sent, so the third tap shows that the button is released by time alone, within 200 frames.
TEST_F(OffersTest, ADoubleTapOrdersOnceAndAnOrderWithoutAResultDoesNotKillItsButton) {
    Show(PANEL_ID::ChengZhanJiJin);
    Tap("BtnTouZi");
    EXPECT_NE(NativeCalls(), "");
    Tap("BtnTouZi");
    EXPECT_EQ(NativeCalls(), "");
    Frames(200);
    Tap("BtnTouZi");
    EXPECT_NE(NativeCalls(), "");
}

TEST_F(OffersTest, APackWhoseWindowIsOverIsRefusedAndOneWithoutRowsShowsNothing) {
    Server("become('packs-over')");
    for (PANEL_ID id : {PANEL_ID::ZhengYiLiBaoPanel, PANEL_ID::SSLiBaoPanel, PANEL_ID::JueXingLiBaoPanel,
                        PANEL_ID::ZhuangBeiLiBaoPanel}) {
        Show(id);
        Tap("btnBuy");
        EXPECT_EQ(Tips(), Tr("dishisipi0010"));
    }
    // Read once after the loop, so it covers the refusals of the four panels together.
    EXPECT_EQ(NativeCalls(), "");

    // A fresh model holds no pack rows, unlike the packs above, which exist but have run out. The
    // panels must cope with that by leaving out the buy button and the rewards.
    Data().chuFaLiBaoModel = New<ChuFaLiBaoModel>();
    for (PANEL_ID id : {PANEL_ID::SSLiBaoPanel, PANEL_ID::ShenQiLiBaoPanel, PANEL_ID::HuoDongHuoBanLiBaoPanel,
                        PANEL_ID::MeiZhouLiBaoPanel, PANEL_ID::XianShiLiBaoPanel}) {
        Show(id);
        EXPECT_FALSE(Find("btnBuy"));
        EXPECT_FALSE(Find("dropItems0"));
    }
}

TEST_F(OffersTest, APackIsBoughtByItsOwnPaymentAlone) {
    // The same paid answer arrives in both rounds while the pack's panel is open. In the first it
    // belongs to product 12, started from elsewhere, so the pack must not turn to bought. In the
    // second it follows the panel's own button and must.
    for (bool own : {false, true}) {
        Show(PANEL_ID::HuoDongShenQiLiBaoPanel);
        if (own) Tap("btnBuy");
        else PayTool::StartPay(Offers::Product(12), PayButton::ChongZhiBar);
        EndPayment("1");
        EXPECT_EQ(static_cast<bool>(Find("btnYiGouMai")), own);
    }
}

// A purchase is reported twice, by the phone's result and by the server's list, in either order.
// The number left must go 3, 2, 1 and not drop twice for one purchase.
TEST_F(OffersTest, APaymentCountsOnceWhicheverAnswerComesFirst) {
    Show(PANEL_ID::ShenQiLiBaoPanel);
    PayTool::StartPay(Offers::Product(12), PayButton::ChongZhiBar);
    EndPayment("1");
    EXPECT_EQ(Shown("left/txtNum"), "3") << "that was for something else";
    Tap("btnBuy");
    EndPayment("1");
    EXPECT_EQ(Shown("left/txtNum"), "2");

    // Now the server is first. Its list replaces the local count with two purchases of 10013, so 3
    // - 2 = 1 is left, and the phone's late "1" for the same order must not bring it to 0.
    Tap("btnBuy");
    *Pay().allPays = {10013, 10013};
    Hear(Opcodes::RESPONSE_CHONGZHI);
    EndPayment("1");
    EXPECT_EQ(Shown("left/txtNum"), "1");
}

TEST_F(OffersTest, ALimitedPackWaitsForTheResultOfThePaymentBefore) {
    Show(PANEL_ID::XianShiLiBaoPanel);
    Tap("XianShiLiBaoBar[1]/btnBuy");
    // Drops the first order's request, so that the check after the second tap sees that tap alone.
    NativeCalls();
    Tap("XianShiLiBaoBar[1]/btnBuy");
    EXPECT_EQ(Tips(), Tr("fenhang0343"));
    EXPECT_EQ(NativeCalls(), "");
    // Even an unpaid result frees the pack, since what blocks it is the open order and not a
    // purchase.
    EndPayment("0");
    Tap("XianShiLiBaoBar[1]/btnBuy");
    EXPECT_NE(NativeCalls(), "");
}

TEST_F(OffersTest, OneTapClaimsTheRunningCardsThatAreShown) {
    // The end times are in milliseconds. 86'399'000 is one second short of a day, so the cards
    // still run but show 0 whole days. The third card ended a millisecond ago and must not be
    // claimed.
    Pay().jikaEndTime = Pay().zskaEndTime = Data().GetServerTime() + 86'399'000;
    Pay().yuekaEndTime = Data().GetServerTime() - 1;
    for (auto [view, claims] : {std::pair{YueKaPanel::AllCards, "3; 4"}, {YueKaPanel::Quarterly, "3"}}) {
        Open<YueKaPanel>()->Create(view);
        EXPECT_EQ(Shown("txtTimeJiKa"), Tr("yonghengqiyue0020", 0));
        // The first tap sends one claim per running card in view, joined here as "3; 4". The
        // second adds nothing while those are unanswered.
        Tap("btnYiJianLingQu");
        Tap("btnYiJianLingQu");
        EXPECT_EQ(Sent({"oprate"}), claims);
        // No answer comes for these claims, so the link's end is signalled before the next view
        // has to send claim 3 again.
        OpenRequest::OnLinkEnd();
    }
    // An end time of 0 differs from one in the past: it means no purchase, and the time text is
    // left out altogether.
    Pay().jikaEndTime = 0;
    Open<YueKaPanel>()->Create(YueKaPanel::Quarterly);
    EXPECT_FALSE(Find("txtTimeJiKa")) << "it was never bought";
}

TEST_F(OffersTest, TheTotalsShowWhatIsReachedAndTwoMore) {
    const struct {
        int total;
        // With a total of 0 nothing is reached and two rows show. A total of 100 gives 4 rows, two
        // reached and two ahead.
        int rows;
    } cases[] = {{0, 2}, {100, 4}, {20000, 8}};
    for (auto [total, rows] : cases) {
        Pay().rmb = total;
        Show(PANEL_ID::LeiChongPanel);
        EXPECT_EQ(Find("LeiChongPanel")->GetFirstBelow<EndlessScrollView>()->datas->Count(), rows) << total;
    }
    // The panel from the last round, with a total of 20000, is still open. Holding the node lets
    // both rounds tap the same button.
    Ref<Node> claim = Find("LeiChongBar[1]/cell1/btnLingqu");
    for (int answered = 0; answered < 2; ++answered) {
        for (int twice = 0; twice < 2; ++twice) Tap(claim);
        EXPECT_EQ(Sent({"oprate", "id"}), "14 30");
        // The answer releases the button. The total and the claimed rewards are unchanged by it,
        // so the next round must send the same "14 30" once more.
        Hear(Opcodes::RESPONSE_CHONGZHI);
    }
}

TEST_F(OffersTest, ARefusedClaimCanBeTriedAgain) {
    Pay().rmb = 100;
    Pay().jijin = true;
    for (auto [panel, button] : {std::pair{PANEL_ID::LeiChongPanel, "LeiChongBar[1]/cell0/btnLingqu"},
                                 {PANEL_ID::ChengZhanJiJin, "btnLiJiLingQu"}}) {
        Show(panel);
        // The second attempt sends something just because the refusal in between released the
        // button. Both panels claim through the same opcode, so one refusal covers either.
        for (int attempt = 0; attempt < 2; ++attempt) {
            Tap(button);
            EXPECT_NE(Sent(), "") << button << ", attempt " << attempt;
            Refuse(Opcodes::REQUEST_SHOUCHONG);
            Frames(2);
        }
    }
}

TEST_F(OffersTest, AClaimWhoseAnswerIsLostCanBeTriedAgainAfterAWhile) {
    Pay().rmb = 100;
    Pay().jijin = true;
    for (auto [panel, button] : {std::pair{PANEL_ID::LeiChongPanel, "LeiChongBar[1]/cell0/btnLingqu"},
                                 {PANEL_ID::ChengZhanJiJin, "btnLiJiLingQu"}}) {
        Show(panel);
        Tap(button);
        EXPECT_NE(Sent(), "") << button;
        // Neither an answer nor a refusal arrives here, so the wait for one has to run out within
        // 16 seconds. Otherwise the button would stay dead until the panel was reopened.
        Seconds(16);
        Tap(button);
        EXPECT_NE(Sent(), "") << button;
    }
}

TEST_F(OffersTest, TheNextDaysGiftIsThereAtMidnightThoughTheServerSaysNothing) {
    // In milliseconds, 86,400,000. Moving the clock by exactly one day crosses one midnight
    // whatever the time at which the test runs.
    constexpr int64_t Day = 24 * 3600 * 1000;
    Pay().allPays->Add(10013);
    Pay().ifQiRiLiBao = true;
    // Marks both gifts as taken today, which is why neither the claim button nor its red dot may
    // show at first.
    Pay().shouChongLingQuTime = Pay().qiRiLingQuTime = Data().GetServerTime();
    Show(PANEL_ID::NewShouChongPanel);
    EXPECT_FALSE(Find("groupShouChong/btnLingQu") || Find("ptShouChong"));
    Data().SetServerTime(Data().GetServerTime() + Day);
    // No server event is raised, so the open panel has to notice the new date by itself while
    // frames run.
    Frames(70);
    EXPECT_TRUE(Find("groupShouChong/btnLingQu") && Find("ptShouChong") && Find("ptQiRi"));
}

TEST_F(OffersTest, APassThatIsOverSellsNothingButStillHandsOut) {
    // The progress is made before the pass ends, which leaves a reward earned but not yet claimed.
    Server("count(TASK.tower, 50) become('pass-over')");
    Show(PANEL_ID::ZhanLingPanel);
    Tap("ZhanLingPanel/btnBuy");
    EXPECT_EQ(Tips(), Tr("dishiwupi0253"));
    EXPECT_EQ(NativeCalls(), "");
    // The end of the pass stops the sale alone; a claim for the earned row must still go out.
    Tap("ZhanLingBar[2]/btnLingQu");
    EXPECT_EQ(Sent(), "REQUEST_ZHANLING id=50901");
}

TEST_F(OffersTest, WhileThePlayerLinksAgainNothingPaidIsOfferedAnew) {
    Pay().allPays->Add(10013);
    Data().roleVo->zoneTime = 0;  // of a server far from home; a new link starts with the game's own
    Show(PANEL_ID::NewShouChongPanel);
    Frames(70);
    EXPECT_FALSE(Find("groupShouChong/btnChongZhi"));
    // Resets the data under the open panel, as the start of a new link does. The recharge button
    // must stay hidden in the frames before the server has sent the player's state again.
    Data().Init();
    Frames(70);
    EXPECT_FALSE(Find("groupShouChong/btnChongZhi"));
}

TEST_F(OffersTest, APassThatEndsWhileItsPanelIsOpenSellsNothing) {
    Show(PANEL_ID::ZhanLingPanel);
    // Without a running pass the refusal below would prove nothing, so the test stops here in that
    // case.
    ASSERT_TRUE(Data().zhanLingModel->huodongBool);
    // The clock is set to the end time itself, so that moment already counts as over.
    Data().SetServerTime(Data().zhanLingModel->nowEndTime);
    Frames(2);
    Tap("ZhanLingPanel/btnBuy");
    EXPECT_EQ(Tips(), Tr("dishiwupi0253"));
    EXPECT_EQ(NativeCalls(), "");
}

TEST_F(OffersTest, ANewLinkDoesNotEndThePassOnSale) {
    Show(PANEL_ID::ZhanLingPanel);
    // A new link starts with an empty model, and the panel is still open on the old one. Once the
    // server has sent the pass again, the panel must sell from the new data instead of taking the
    // pass for ended.
    Data().zhanLingModel = New<ZhanLingModel>();
    Server("send(RESPONSE_ZHANLING)");
    Tap("ZhanLingPanel/btnBuy");
    EXPECT_EQ(Tips(), "");
    EXPECT_NE(NativeCalls(), "");
}

// Just "rewarded" may be reported to the server. "closed" and "failed" pass in silence, and "none"
// shows a tip.
TEST_F(OffersTest, OnlyAVideoThatWasWatchedToItsEndCounts) {
    for (auto [outcome, sent] :
         {std::pair{"closed", ""}, {"failed", ""}, {"none", ""}, {"rewarded", "REQUEST_GUANGGAO operate=2 id=0"}}) {
        Settings::Set("videoOutcome", outcome);
        Show(PANEL_ID::GuangGaoPanel);
        Tap("btnBoFang");
        Frames(3);
        EXPECT_EQ(Sent(), sent) << outcome;
        // The outcome is a plain char pointer, so it is turned into a string to compare the text
        // and not the address.
        EXPECT_EQ(Tips(), std::string(outcome) == "none" ? Tr("fenhang0437") : "");
        EXPECT_FALSE(Find("btnBoFang"));
    }
    // The play button is withheld after a video and returns on the open panel within 310 frames.
    Frames(310);
    EXPECT_TRUE(Find("btnBoFang"));
}

TEST_F(OffersTest, AViewThatWentDownWithItsLinkIsReportedAgain) {
    Settings::Set("videoOutcome", "rewarded");
    Show(PANEL_ID::GuangGaoPanel);
    Tap("btnBoFang");
    Frames(3);
    EXPECT_EQ(Sent(), "REQUEST_GUANGGAO operate=2 id=0");
    auto reportsAfterRelink = [this] {
        Hear(Opcodes::RESPONSE_STARTPACKET_END);
        // Searches for the report instead of comparing the whole text, because other requests sent
        // after a new link don't matter here.
        return Sent().find("REQUEST_GUANGGAO operate=2 id=0") != std::string::npos;
    };
    EXPECT_TRUE(reportsAfterRelink());
    // The server had counted it, and only its answer was lost. Meanwhile a new day began.
    ++Data().guangGaoModel->totalSeeTimes;
    EXPECT_FALSE(reportsAfterRelink());
}

TEST_F(OffersTest, ABoxShowsItsRewardsMergedAfterTwoSeconds) {
    // Rewards are separated by "#" and their fields by "|". The two "3|0" entries merge to
    // 2147483647 + 6 = 2147483653, which no longer fits a 32-bit int. "5|4000001|1" stays separate
    // and the incomplete "7" is dropped, so two amounts remain.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":3,"c":"3|0|2147483647#3|0|6#5|4000001|1#7","d":401)");
    EXPECT_FALSE(Find("BattleFourResultBar"));
    Frames(130);
    EXPECT_EQ(Count("BattleFourResultBar/txtNum"), 2);
    EXPECT_EQ(Shown("BattleFourResultBar/txtNum"), "2147483653");
}

TEST_F(OffersTest, TheDailySetCountsAsEveryPackOfTheDay) {
    // 20000 is the product of the one-tap daily purchase. It must mark the three daily packs as
    // bought and open their claims, yet leave the three weekly packs for sale.
    Pay().dayPays->Add(20000);
    Ref<ChaoZhiLiBaoPanel> packs = Open<ChaoZhiLiBaoPanel>();
    EXPECT_EQ(Count("ChaoZhiLiBaoBar/objYiGouMai"), 3);
    EXPECT_TRUE(Find("ChaoZhiLiBaoBar[1]/btnLingQu"));
    packs->Create(ChaoZhiLiBaoPanel::WeekTab);
    Frames(2);
    EXPECT_EQ(Count("ChaoZhiLiBaoBar/btnBuy"), 3);
}
}
