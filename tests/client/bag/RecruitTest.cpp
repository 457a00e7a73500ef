/*
 * Checks the recruiting panel from the price on its button to the panel of ten cards and its
 * button for another ten. Requests start with a tap, and Reply plays the server's answer, so a
 * test decides when, or whether, an answer comes. Between the two the panel holds back further
 * pulls. HeroFirstGetManager's delayStart is state outside the panel that must not stay set once
 * nobody waits for the cards.
 */
#include "client/bag/recruit/ZhaoMuPanel.h"
#include "client/config/StaticChouJiangPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticVipPool.h"
#include "client/core/forms/VipTool.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
class RecruitTest : public PlayerTest {
public:
    Ref<ZhaoMuPanel> OpenRecruiting() { return Open<ZhaoMuPanel>(); }
    // The answer names the request it belongs to, because the same opcode answers other requests
    // too; kind is the id of the pull, 1 or 2 in these tests.
    void Reply(int request, int kind, const std::string& drops) {
        Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"d":)" + std::to_string(request) + R"(,"b":)" +
                                                       std::to_string(kind) + R"(,"c":")" + drops + "\"");
    }
    static std::string TenHeroes() { return Text::Join(std::vector<std::string>(10, "8|80100001|1"), "#"); }
};

TEST_F(RecruitTest, TenCallsCostThePriceLessVipAndTalentAndNotADiamondLess) {
    Data().packageModel->items->Clear();
    Tables().staticChouJiangPool->GetStaticDataVo(2)->price = 2800;
    VipTool::GetVip(Data().payModel->rmb)->SiLianChouCostReduce = 10;
    Data().tianfuModel->shilianchou = 20;
    OpenRecruiting();
    // The percentage comes off first and the talent's diamonds after it: 2800 less 10% is 2520,
    // less 20 is 2500. The other order would give 2502.
    EXPECT_EQ(Shown("txtTenRmb"), "2500");
    EXPECT_EQ(Shown("groupSale"), "-10%");
    Data().roleVo->rmb = 2499;
    Tap("btnTenRmb");
    EXPECT_EQ(Tips(), Tr("diwupi0107"));
    Data().roleVo->rmb = 2500;
    Tap("btnTenRmb");
    Tap("btnTenRmb");
    EXPECT_EQ(Sent(), "REQUEST_CHOUJIANG id=2");
    Reply(Opcodes::REQUEST_CHOUJIANG, 2, TenHeroes());
    // Long enough for all ten cards to be dealt, after which the button for another ten can be
    // read.
    Frames(720);
    EXPECT_EQ(Shown("btnAgain/txtRmb"), "2500");
}

TEST_F(RecruitTest, LettersStandInPlaceOfThePriceThatTenCallsNeed) {
    Data().packageModel->items->Clear();
    OpenRecruiting();
    Receive(Opcodes::RESPONSE_PACKAGE, R"("a":[{"a":1,"b":4300027,"c":7}])");
    // Seven letters are shown as the cost, but they do not pay for ten calls: with no diamonds the
    // tap below is still refused.
    EXPECT_EQ(Shown("btnTenRmb/cost"), "7");
    Data().roleVo->rmb = 0;
    Tap("btnTenRmb");
    EXPECT_EQ(Tips(), Tr("diwupi0107"));
    Data().roleVo->rmb = 5000;
    Reply(Opcodes::REQUEST_CHOUJIANG, 2, TenHeroes());
    Frames(720);
    EXPECT_EQ(Shown("btnAgain/cost"), "7");
}

TEST_F(RecruitTest, OnlyItsOwnReplyCountsAsAPullAndAnyOfThemFreesTheButtons) {
    Ref<ZhaoMuPanel> panel = OpenRecruiting();
    Tap("btnTenRmb");
    // The drops are the same, but they answer another request, so the panel must neither take them
    // as its pull nor stop waiting.
    Reply(Opcodes::REQUEST_TANSUO, 2, TenHeroes());
    EXPECT_TRUE(panel->ifClick);
    EXPECT_EQ(panel->shilianDrop, "");
    // This answers a pull, though of the other kind than the one asked for. It still ends the
    // wait, as the next tap proves by getting its request through.
    Reply(Opcodes::REQUEST_CHOUJIANG, 1, "1|0|5");
    EXPECT_FALSE(HeroFirstGetManager::Instance()->delayStart);
    Tap("btnOneRmb");
    EXPECT_EQ(Sent(), "REQUEST_CHOUJIANG id=2; REQUEST_CHOUJIANG id=1");
}

TEST_F(RecruitTest, NoPullBeginsBetweenAgainAndItsCards) {
    Ref<ZhaoMuPanel> panel = OpenRecruiting();
    Reply(Opcodes::REQUEST_CHOUJIANG, 2, TenHeroes());
    Frames(720);
    Tap("btnAgain");
    // The handler is called directly, so the panel's own check is tested and not whether something
    // covers the button.
    panel->BtnClick(panel->btnTenRmb);
    Reply(Opcodes::REQUEST_CHOUJIANG, 2, TenHeroes());
    // Tries on each frame while the new cards are being prepared, since a gap of a single frame
    // would be enough for a second paid pull.
    for (int frame = 0; frame < 280; ++frame) {
        panel->BtnClick(panel->btnTenRmb);
        Frames(1);
    }
    EXPECT_EQ(Sent(), "REQUEST_CHOUJIANG id=2");
}

TEST_F(RecruitTest, AFingerThatTapsOnCallsNoTenMoreButMayClose) {
    OpenRecruiting();
    for (bool closes : {true, false}) {
        Reply(Opcodes::REQUEST_CHOUJIANG, 2, TenHeroes());
        Tap("ZhaoMuPanel/btnSkip");
        Tap("ZhaoMuRewardTenPanel/btnSkip");
        Ref<Node> again;
        // Taps 0.4 seconds apart must not get through, however many there are, while a click after
        // a further 0.6 seconds does. The button appears at some point during the loop, hence the
        // new search each time.
        for (int tap = 0; tap < 10; ++tap) {
            Seconds(0.4f);
            if ((again = Find("btnAgain"))) Click(again);
        }
        ASSERT_TRUE(again);
        EXPECT_EQ(Sent(), "");
        // Closing is tried right after the last tap, because the pause guards only the button that
        // spends.
        if (closes) Tap("ZhaoMuRewardTenPanel/btnCloseBg");
        else Seconds(0.6f);
        EXPECT_EQ(IsOpen(PANEL_ID::ZhaoMuRewardTenPanel), !closes);
        if (!closes) Click(again);
    }
    EXPECT_EQ(Sent(), "REQUEST_CHOUJIANG id=2");
}

TEST_F(RecruitTest, WhoLeavesEarlyIsShownWhatHePaidForAndAllLaterHeroes) {
    // The unanswered round must come first: the answered one ends with a request still on its way,
    // which would hold back the next round's tap.
    for (bool answered : {false, true}) {
        OpenRecruiting();
        Tap("btnTenRmb");
        if (answered) Reply(Opcodes::REQUEST_CHOUJIANG, 2, TenHeroes());
        Panels().Destroy(PANEL_ID::ZhaoMuPanel);
        if (!answered) Reply(Opcodes::REQUEST_CHOUJIANG, 2, TenHeroes());
        // Heroes that arrive after the panel has gone are shown in the general reward panel; those
        // that arrived before it was closed still get their ten cards.
        EXPECT_TRUE(IsOpen(answered ? PANEL_ID::ZhaoMuRewardTenPanel : PANEL_ID::GetRewardPanel));
        EXPECT_FALSE(HeroFirstGetManager::Instance()->delayStart);
        if (answered) {
            Frames(720);
            Tap("ZhaoMuRewardTenPanel/btnAgain");
            EXPECT_FALSE(HeroFirstGetManager::Instance()->delayStart) << "nobody awaits these";
            Sent();
            OpenRecruiting();
            Tap("btnTenRmb");
            EXPECT_EQ(Sent(), "") << "they are on their way";
        }
        for (PANEL_ID shown : {PANEL_ID::ZhaoMuRewardTenPanel, PANEL_ID::GetRewardPanel}) Panels().Destroy(shown);
        Seconds(1);
    }
}
}
