/*
 * Checks the panels of timed events: tasks by day, rebates, lucky boxes, wishes, word exchanges
 * and the quiz. State comes in by three ways: Server() runs a script on the sandbox server,
 * Receive() delivers one message, and direct writes to the model need Post() before an open panel
 * redraws. Several tests let an answer fail to come, because a button that waits must send once
 * and still work again later. Where opening a panel sends requests itself, Sent() is called once
 * to drop them.
 */
#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDaTiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/events/EventTool.h"
#include "client/events/bonus/DoubleSystemPanel.h"
#include "client/events/bonus/LuckyBoxGetRewardPanel.h"
#include "client/events/bonus/LuckyBoxPanel.h"
#include "client/events/days/Active7Panel.h"
#include "client/events/fifteen/Active15Panel.h"
#include "client/events/offers/XiaoFeiFanLiPanel.h"
#include "client/events/quiz/DaTiPanel.h"
#include "client/events/thirty/Active30Panel.h"
#include "client/events/wish/XinYuanPanel.h"
#include "client/events/words/JiZiDuiHuanPanel.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/Active15Model.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/model/MengXinModel.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/XinYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

namespace {
class TimedEventsTest : public PlayerTest {
protected:
    // Raises the event of a message without its data, so that panels redraw from the model the
    // test has just changed. The two frames give them time to do so.
    void Post(int message) {
        Events().CallEvent(message, {});
        Frames(2);
    }
    // Changes the count without telling anybody. The model must have an entry for the item, even
    // if none is held.
    static void SetHeld(int item, int count) { Data().packageModel->GetItemByTemplateId(item)->num = count; }
    void ReceiveBoxes(int boxes) {
        Receive(Opcodes::RESPONSE_XINYUN_BOX, R"("a":)" + std::to_string(boxes) + R"(,"b":88,"c":0,"d":0)");
    }
    // The last part of the reward text is the amount. A different amount for each box makes its
    // result recognisable in the popup.
    void ReceiveBoxResult(int gold) {
        Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":0,"d":2001,"c":"1|0|)" + std::to_string(gold) + "\"");
    }
};

// The largest unit has no leading zero, the ones below it have two digits and stay even when they
// are zero. 125000 ms is 2 minutes and 5 seconds, so 2m05s; 59999 ms is cut to 59s, not rounded
// up; a negative time counts as zero.
TEST_F(TimedEventsTest, ADurationStartsAtItsLargestUnit) {
    const std::pair<int64_t, const char*> rows[] = {
        {-5000, "0s"}, {59999, "59s"}, {125000, "2m05s"}, {3600000, "1h00m00s"}, {86405000, "1d00h00m05s"}};
    for (auto [millis, text] : rows) EXPECT_EQ(EventTool::Duration(millis), text);
}

TEST_F(TimedEventsTest, EarnedRebatesOfNewcomersAreThereAsLongAsTheirEvent) {
    Server(
        "state(RESPONSE_ACTIVE15).startTime = now() - DAY set(state(RESPONSE_MXFL), {d = now() - DAY, f = 1000000})");
    Open<BasePanel>(PANEL_ID::Active15PanelMenu);
    Tap("btnFanLi");
    Seconds(2);
    // Drops what the opening sent, so that the claim stands alone below.
    Sent();
    ASSERT_TRUE(IsOpen(PANEL_ID::XiaoFeiFanLiPanel)) << "spending no longer counts, but claims do";
    Tap("XiaoFeiFanLiBar[1]/btnGetReward");
    EXPECT_EQ(Sent({"pktId", "operate"}), "2003 2");
}

TEST_F(TimedEventsTest, APaidDailyPackIsNotForSaleAgainWhileThePlayerLinksAgain) {
    Server("state(RESPONSE_ACTIVE15).startTime = now() - DAY set(state(RESPONSE_MXFL), {b = {32}})");
    Open<BasePanel>(PANEL_ID::Active15PanelMeiRi);
    ASSERT_TRUE(Find("btnLiBao2"));
    // Lets the requests under way finish before the link is cut.
    LetSandboxAnswer();
    game.DropLink();
    Agree();
    // The check sits in the waiting condition, so it runs again on every try. It would catch the
    // pack being on sale for a moment while the data is still loading.
    game.Await("a new link", [] {
        EXPECT_FALSE(Find("btnLiBao1"));
        return Data().loadfinished;
    });
    Seconds(1);
    EXPECT_TRUE(Find("objYiGouMai1"));
    EXPECT_FALSE(Find("btnLiBao1"));
    // The other pack was not bought and has to stay on sale, so the panel has not simply hidden
    // everything.
    EXPECT_TRUE(Find("btnLiBao2"));
}

TEST_F(TimedEventsTest, TheSevenDaysSortByNumWhileTheirRowsGoByParam) {
    Ref<Active7Model> model = Data().active7Model;
    // Equal values everywhere, so that the order depends on the tasks changed below.
    for (const Ref<Active7Vo>& task : *model->cells) task->num = task->param = 0;
    // Gives it the highest num and so the place before 7012, but its param stays 0. The row
    // therefore shows 0/10 and offers no claim.
    model->GetActive(7010)->num = 10;  // a stage, which counts in `param`
    model->GetActive(7012)->num = 5;
    // Its row stays in the table without an entry in the model. It has to be drawn, without
    // buttons, and not break the list.
    model->cells->Remove(model->GetActive(7014));
    Open<Active7Panel>();
    // Opening asks for the state with operate=1. Reading it here leaves the claim alone in the
    // last check.
    EXPECT_EQ(Sent(), "REQUEST_ACTIVE7 id=0 operate=1");

    EXPECT_FALSE(Find("Active7Bar[1]/btnDo") || Find("Active7Bar[1]/btnLingQu")) << "no entry comes first";
    EXPECT_EQ(Shown("Active7Bar[2]/txtTime"), "0/10");
    EXPECT_TRUE(Find("Active7Bar[2]/btnDo"));
    Tap("Active7Bar[3]/btnLingQu");
    EXPECT_EQ(Sent(), "REQUEST_ACTIVE7 id=7012 operate=0");
}

// Day 2 begins one day after startTime, which is 2 seconds from now. The tap before that gets a
// tip; after 4 seconds the day is open, though no message has come.
TEST_F(TimedEventsTest, ADayOfTheSevenOpensAsTheClockReachesIt) {
    // The server told of day 2 a moment before the client's own clock got there.
    Server(R"(
        finish_day_tasks(state(RESPONSE_ACTIVE7), "Active7", function() return true end)
        state(RESPONSE_ACTIVE7).startTime = now() - DAY + 2 * SECOND)");
    Open<Active7Panel>();
    ASSERT_FALSE(Find("Active7Panel/day2/pt"));
    Tap("Active7Panel/day2");
    EXPECT_EQ(Tips(), Tr("diqipi0086", 2));
    Seconds(4);
    EXPECT_TRUE(Find("Active7Panel/day2/pt")) << "its finished tasks call";
    Tap("Active7Panel/day2");
    EXPECT_EQ(Tips(), "");
}

TEST_F(TimedEventsTest, AMessageKeepsTheListsPlaceAndAnotherDayStartsAtTheTop) {
    Data().active15Model->nowDay = 17;
    Ref<Active15Panel> panel = Open<Active15Panel>();
    // Day 17 lies past the last tab, so the selection stops at 15 and the strip of days is
    // scrolled along to show it.
    EXPECT_EQ(panel->nowSelect, 15);
    EXPECT_EQ(panel->barScroller->ClipOffset().x, 1020);

    Ref<ClipPanel> window = panel->myScroller->panel;
    const float top = window->ClipOffset().y;
    // The list has to be away from its top, or keeping the place and going back to the start would
    // look alike.
    panel->myScroller->MoveToEnd();
    const float end = window->ClipOffset().y;
    ASSERT_NE(end, top);
    Post(Opcodes::RESPONSE_ACTIVE15);
    EXPECT_EQ(window->ClipOffset().y, end);
    // Another day has another list, so the old position must not carry over.
    Tap("Active15Panel/day14");
    EXPECT_EQ(window->ClipOffset().y, top);
}

// The shown target is the number of claims made plus one, and at most 8. With 2 heroes reached and
// 1 claimed it reads 2/2 and can be claimed; after the second claim it reads 2/3 and is in
// progress.
TEST_F(TimedEventsTest, AGroupOfHeroesCountsTowardsItsNextClaim) {
    constexpr int FirstHero = 30300, Heroes = 8;
    const struct {
        int claimed, reached;
        const char *progress, *mark;
    } rows[] = {{0, 2, "2/1", "objKeLingQu"},
                {1, 2, "2/2", "objKeLingQu"},
                {2, 2, "2/3", "objJinXingZhong"},
                {8, 8, "8/8", "objYiLingQu"}};
    Ref<Active30Model> model = Data().active30Model;
    Open<Active30Panel>();
    for (const auto& row : rows) {
        for (int i = 0; i < Heroes; ++i) {
            // The first heroes of the group count as reached, the rest as not.
            model->GetActive(FirstHero + i)->num = i < row.reached;
            model->GetActive(FirstHero + i)->hadGetReward = i < row.claimed;
        }
        Post(Opcodes::RESPONSE_ACTIVE30);
        EXPECT_EQ(Shown("Active30Bar[1]/txtTime"), row.progress);
        EXPECT_TRUE(Find(std::string("Active30Bar[1]/") + row.mark)) << row.progress;
    }
    // If one hero of the group has no entry, the whole group falls back to 0/9999 and cannot look
    // claimable.
    model->cells->Remove(model->GetActive(FirstHero + 3));
    Post(Opcodes::RESPONSE_ACTIVE30);
    EXPECT_EQ(Shown("Active30Bar[1]/txtTime"), "0/9999");
}

TEST_F(TimedEventsTest, ClaimedRebatesGoLastAndAClaimNamesTheThreshold) {
    Data().payModel->ljxfRmb = 500;
    // A claimed rebate, which leaves the first row to one that can be claimed.
    Data().payModel->leijiXiaoFeiReward->Add(8001);
    Open<XiaoFeiFanLiPanel>();
    EXPECT_EQ(Shown("XiaoFeiFanLiBar[2]/txtProgress"), "500/1000");
    Tap("XiaoFeiFanLiBar[1]/btnGetReward");
    // The id is the amount of 500 to be spent, not the number of the table row.
    EXPECT_EQ(Sent(), "REQUEST_SHOUCHONG oprate=15 id=500");
}

TEST_F(TimedEventsTest, TheTwoRebatesWriteDayAndMonthInOppositeOrders) {
    // Noon leaves room on both sides, so a modest shift of the time zone does not change the day.
    constexpr int64_t Noon = 1709640000000;  // on 2024-03-05
    Data().payModel->ljxfStartTime = Data().mengXinModel->startTime = Noon;
    // Three days after the 5th is the 8th, but the label ends with the 7th: it names the last full
    // day before the end.
    Data().payModel->ljxfEndTime = Data().mengXinModel->endTime = Noon + 3 * ServerTime::Day;
    Ref<XiaoFeiFanLiPanel> panel = Open<XiaoFeiFanLiPanel>();
    EXPECT_EQ(Shown("XiaoFeiFanLiPanel/txtTime"), "5/3/2024 - 7/3/2024");
    // Turns the same panel to the other rebate, which takes its times from the other model.
    panel->Create(1);
    panel->ShowView({});
    EXPECT_EQ(Shown("XiaoFeiFanLiPanel/txtTime"), "3/5/2024 - 3/7/2024");
}

TEST_F(TimedEventsTest, ASecondTouchStartsNoSecondRunOfBoxes) {
    ReceiveBoxes(2);
    Open<LuckyBoxPanel>();
    Tap("BtnOpenAll");
    Frames(30);
    // Half a second into the run at 60 frames a second. It must neither start a second run nor
    // send a second request.
    Tap("BtnOpenAll");
    Frames(120);
    EXPECT_EQ(Sent(), "REQUEST_XINYUN_BOX");

    ReceiveBoxResult(1);
    // One box is left, which makes the run go on by itself.
    ReceiveBoxes(1);
    // Going back must not close the popup in the middle of the run. Its closing area is missing
    // for the same reason.
    Back();
    Frames(30);
    EXPECT_EQ(Sent(), "REQUEST_XINYUN_BOX");
    EXPECT_TRUE(IsOpen(PANEL_ID::LuckyBoxGetRewardPanel));
    EXPECT_FALSE(Find("LuckyBoxGetRewardPanel/btnCloseBg"));

    // The second answer never comes: the popup lets go, and the button works again.
    Seconds(16);
    Tap("LuckyBoxGetRewardPanel/btnCloseBg");
    Tap("BtnOpenAll");
    Frames(120);
    EXPECT_EQ(Sent(), "REQUEST_XINYUN_BOX");
}

TEST_F(TimedEventsTest, BoxesThatComeAfterARefusedOrLostOpeningStayClosed) {
    // First a refusal, then silence until the wait runs out. Both have to end the run for good.
    for (bool refused : {true, false}) {
        SCOPED_TRACE(refused);
        ReceiveBoxes(1);
        Open<LuckyBoxPanel>();
        Tap("BtnOpenAll");
        Seconds(1.5f);
        ASSERT_EQ(Sent(), "REQUEST_XINYUN_BOX");
        if (refused) Refuse(Opcodes::REQUEST_XINYUN_BOX);
        else Seconds(16);
        // The count rises as it would in a run, but nobody asked to open these boxes.
        ReceiveBoxes(3);  // a recharge
        Seconds(2);
        EXPECT_EQ(Sent(), "");
        // A result that comes after the wait is still shown, in a popup that can be closed.
        ReceiveBoxResult(1);  // late after all
        EXPECT_TRUE(Find("LuckyBoxGetRewardPanel/btnCloseBg"));
        Tap("LuckyBoxGetRewardPanel/btnCloseBg");
        // The next pass needs a fresh panel, without anything left of this run.
        Panels().Destroy(PANEL_ID::LuckyBoxPanel);
        Frames(2);
    }
}

// Five results share a row and rows count from 0, so row 16 begins with result 16 * 5 + 1 = 81.
// The last row has the three left over, 86 to 88.
TEST_F(TimedEventsTest, EveryResultOfALongRunStandsInItsOwnRow) {
    constexpr int Boxes = 88;
    ReceiveBoxes(Boxes);
    for (int box = 1; box <= Boxes; ++box) ReceiveBoxResult(box);
    EXPECT_EQ(Shown("LuckyBoxGetRewardPanel/bar16"), "81\n82\n83\n84\n85");
    EXPECT_EQ(Shown("LuckyBoxGetRewardPanel/bar17"), "86\n87\n88");
    EXPECT_EQ(Find("bar17/container")->Position().x, 110);
}

// The icon tells which currency is asked for, the flag whether there is enough of it. With 10
// crystals and no voucher the crystal prices are shown and neither can be paid. With 3 vouchers
// the ten draws show the voucher price, which is still too high. After 20 draws 500 crystals no
// longer help, and the single voucher pays for one draw.
TEST_F(TimedEventsTest, WhichCostAWishShowsAndWhetherItCanBePaidAreTwoRules) {
    const struct {
        int crystals, drawsUsed, vouchers;
        const char *one, *ten;
        bool payOne, payTen;
    } rows[] = {{250, 15, 3, "txtXueJingOne", "txtXinYuanJuanT", true, false},
                {150, 0, 12, "txtXueJingOne", "txtXinYuanJuanT", true, true},
                {10, 0, 0, "txtXueJingOne", "txtXueJingTen", false, false},
                {500, 20, 1, "txtXinYuanJuanO", "txtXinYuanJuanT", true, false}};
    Ref<XinYuanModel> wish = Data().xinYuanModel;
    wish->heroId = wish->heroIds->First();
    wish->ifFree = false;
    Ref<XinYuanPanel> panel = Open<XinYuanPanel>();
    for (const auto& row : rows) {
        SCOPED_TRACE(row.crystals);
        Data().roleVo->xuejing = row.crystals;
        wish->xuejingChouQuTime = row.drawsUsed;
        SetHeld(4300033, row.vouchers);
        // The values were written straight into the models, so the panel has to be told.
        Post(Opcodes::RESPONSE_XINYUAN);
        EXPECT_TRUE(Find(row.one) && Find(row.ten));
        EXPECT_EQ(panel->couldDan, row.payOne);
        EXPECT_EQ(panel->couldTen, row.payTen);
    }
    // The last row left ten draws unpayable, so the tap sends nothing.
    Tap("btnZhaoMuTen");
    EXPECT_EQ(Sent(), "");
    EXPECT_GT(Find("xinYuanLiBaoBars4")->Position().y, Find("xinYuanLiBaoBars0")->Position().y);
    SetHeld(4300033, 10);  // a pack was bought
    // A message about the bag has to refresh the flags too, not just one about wishes. Ten
    // vouchers are exactly enough.
    Post(Opcodes::RESPONSE_PACKAGE);
    EXPECT_TRUE(panel->couldTen);
}

TEST_F(TimedEventsTest, AnExchangeNamesTheLackingWordsAndSurvivesARedrawUnderItsQuestion) {
    // One missing word is enough to refuse the exchange, and the tip names it.
    SetHeld(4500002, 0);
    Open<JiZiDuiHuanPanel>();
    Sent();
    Tap("bar0/btnDuiHuan");
    EXPECT_EQ(Tips(), Tr("dishiwupi0058", Tr("dishiwupi0055")));

    SetHeld(4500002, 1);
    Tap("bar0/btnDuiHuan");
    // Redraws the rows while the question is open. The agreement must still refer to the row that
    // asked.
    Post(Opcodes::RESPONSE_JIZI);
    Agree();
    EXPECT_EQ(Sent(), "REQUEST_JIZI operate=4 id=1");
}

TEST_F(TimedEventsTest, AnExchangeWaitsForItsResultAndOtherRewardsDoNotWaitForIt) {
    // Enough of every word, so that an exchange held back is held back by the wait and not by a
    // lack.
    for (int word : {4500001, 4500002, 4500003, 4500004}) SetHeld(word, 9);
    Open<JiZiDuiHuanPanel>();
    Sent();
    // Gives the id that was sent, or an empty text if the exchange was held back.
    auto exchange = [&](const char* row) {
        Tap(std::string(row) + "/btnDuiHuan");
        Agree();
        return Sent({"id"});
    };
    EXPECT_EQ(exchange("bar0"), "1");
    // A mere update of the event is not the result, so row 0 keeps waiting while row 1 is free to
    // ask.
    Post(Opcodes::RESPONSE_JIZI);
    EXPECT_EQ(exchange("bar0"), "");
    EXPECT_EQ(exchange("bar1"), "2");
    // The rewards are the result, and they free row 0 again.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":4,"c":"3|0|5","d":298)");
    Back();
    EXPECT_EQ(exchange("bar0"), "1");
}

TEST_F(TimedEventsTest, EachAttemptIsARequestAndAPriceOfZeroBuysNothing) {
    Ref<StaticDaTiVo> rules = Tables().staticDaTiPool->GetStaticDataVo();
    // Enough for three attempts with 1 left over, which must not count as a fourth.
    Data().roleVo->gold = rules->goldNum * 3 + 1;
    rules->wujinbiNum = 0;
    Open<DaTiPanel>();
    // Announced before the tap, because a price of zero is reported as a problem instead of being
    // divided by or giving attempts away.
    ExpectProblem("no price");
    Tap("groupDrop1");
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyDaTiTimePanel));

    Tap("groupDrop0");
    Tap("BuyDaTiTimePanel/btnOK");
    // Three attempts make three requests, not one with a count.
    EXPECT_EQ(Sent({"operate", "id"}), "1 1; 1 1; 1 1");
}

TEST_F(TimedEventsTest, ADoubleRewardThatEndsUnderItsTipLeadsNowhere) {
    constexpr int Arena = 4;
    Open<DoubleTipPanel>()->Create(Arena);
    // The end comes while the tip is already open, so the button has to look at the time when it
    // is tapped.
    Data().activeXueJingModel->jjcEndTime = Data().GetServerTime();
    Tap("DoubleTipPanel/btnGo");
    EXPECT_FALSE(IsOpen(PANEL_ID::PVPPanel));
}

// Every button has the same contract: two quick taps make one request, and without an answer it
// works again within 16 seconds. Otherwise a lost message would block a reward until the panel is
// opened anew.
TEST_F(TimedEventsTest, ADoubleTapSendsOnceAndAnUnansweredButtonWorksAgain) {
    // Brings all the events into a state where their buttons can be used, since a missing button
    // could not be tapped.
    Server(R"(
        for number, name in pairs{[1083] = "Active7", [1082] = "Active15", [1140] = "Active30", [1128] = "ZhounianRenWu"} do
            finish_day_tasks(state(number), name, function() return true end)
        end
        for _, entry in ipairs(state(RESPONSE_ACTIVE7).als) do entry.num = 9999 end
        set(state(RESPONSE_CHONGZHI), {a = 500, lastQianDao = 0, lastQianDaoDay = 0})
        state(RESPONSE_LAOQU_REWARD).e = 20
        state(RESPONSE_DATI).jifen = 30
        state(RESPONSE_XINYUAN).c = row("XinYuanHero", 1)[1]
        give("5|4500005|200"))");
    Frames(2);
    const std::pair<PANEL_ID, const char*> buttons[] = {{PANEL_ID::Active7Panel, "Active7Bar/btnLingQu"},
                                                        {PANEL_ID::Active7Panel, "Active7Panel/boxes0"},
                                                        {PANEL_ID::Active15Panel, "Active15Bar/btnLingQu"},
                                                        {PANEL_ID::Active30Panel, "Active30Bar/btnLingQu"},
                                                        {PANEL_ID::QianDaoPanel, "day1/lq"},
                                                        {PANEL_ID::LaoQuQianDaoPanel, "cell0/btnLingQu"},
                                                        {PANEL_ID::XiaoFeiFanLiPanel, "btnGetReward"},
                                                        {PANEL_ID::JiZiTaskPanel, "JiZiTaskPanel/btnLingQu"},
                                                        {PANEL_ID::JiZiHeChengPanel, "btnHeCheng"},
                                                        {PANEL_ID::DaTiPanel, "DaTiPanel/btnStart"},
                                                        {PANEL_ID::DaTiPanel, "boxes0/box"}};
    for (auto [panel, button] : buttons) {
        SCOPED_TRACE(button);
        Open<BasePanel>(panel);
        Sent();
        Tap(button);
        Tap(button);
        EXPECT_EQ(SentRequests().size(), 1u);
        Seconds(16);
        Tap(button);
        // One and not two, because the earlier request was taken away by the check above.
        EXPECT_EQ(SentRequests().size(), 1u);
        Panels().Destroy(panel);
        Frames(2);
    }
}

TEST_F(TimedEventsTest, AfterAnUnansweredWishButtonsAndHeroesFromElsewhereAreShown) {
    Data().xinYuanModel->heroId = Data().xinYuanModel->heroIds->First();
    Open<XinYuanPanel>();
    for (bool refused : {true, false}) {
        SCOPED_TRACE(refused);
        Tap("btnZhaoMuOne");
        // The buttons are hidden while the wish is under way, so they have to be brought back
        // however it ends.
        EXPECT_FALSE(Find("btnZhaoMuOne"));
        // A hero gained elsewhere in the meantime. His reveal is held back during the wish and
        // must not be lost with it.
        HeroFirstGetManager::Instance()->delays->Add(Tables().staticHeroPool->GetStaticDataVo(80400001));
        if (refused) Refuse(Opcodes::REQUEST_XINYUAN);
        else Seconds(15.1f);
        Frames(2);
        EXPECT_TRUE(IsOpen(PANEL_ID::HeroFirstGetPanel));
        EXPECT_FALSE(HeroFirstGetManager::Instance()->delayStart);
        Panels().Destroy(PANEL_ID::HeroFirstGetPanel);
        Frames(2);
        // The next pass taps the same button in the same panel, so it depends on this.
        EXPECT_TRUE(Find("btnZhaoMuOne") && Find("btnZhaoMuTen") && Find("btnBide"));
    }
}

TEST_F(TimedEventsTest, WhoLeavesBeforeHisWishIsAnsweredStillSeesWhatItBrought) {
    Data().xinYuanModel->heroId = Data().xinYuanModel->heroIds->First();
    Open<XinYuanPanel>();
    Tap("btnZhaoMuOne");
    EXPECT_TRUE(HeroFirstGetManager::Instance()->delayStart);
    // Closing the panel has to lift the delay, for nothing else would do it once the panel is
    // gone.
    Panels().Destroy(PANEL_ID::XinYuanPanel);
    EXPECT_FALSE(HeroFirstGetManager::Instance()->delayStart) << "heroes from elsewhere are revealed";
    // The field d holds the opcode of the request, which ties the rewards to the wish. With the
    // panel gone, the common reward popup shows them.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE,
            R"("a":1,"b":1,"c":"1|0|5","d":)" + std::to_string(Opcodes::REQUEST_XINYUAN));
    EXPECT_TRUE(IsOpen(PANEL_ID::GetRewardPanel));
}

TEST_F(TimedEventsTest, AnAnswerThatWasLostCanBeGivenAgain) {
    // Starts the question now, so that it is still open after the 16 seconds of waiting.
    Server("state(RESPONSE_DATI).answerStartime = now()");
    Open<DaTiPanel>();
    Tap("DaTiPanel/btnB");
    Seconds(16);
    Tap("DaTiPanel/btnB");
    // The same answer twice: the first tap must not mark the question as answered until the server
    // confirms it.
    EXPECT_EQ(Sent({"operate", "id"}), "3 2; 3 2");
}
}
