/*
 * Drives the figure panels through levelling, breakthrough, feeding, exchange, tasks and draws. A
 * test sets the player's means in the models or sends a figure message, taps, and then checks the
 * request, the tip or the text on screen. Many cases concern the time between a request and its
 * answer: what is locked, what a refusal releases, and what may not be shown as done too early.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/expedition/figures/LaXiangChouJiangPanel.h"
#include "client/expedition/figures/LaXiangExchangePanel.h"
#include "client/expedition/figures/LaXiangInfoPanel.h"
#include "client/expedition/figures/LaXiangPerfectPanel.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TaskVo.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

class FigureHallTest : public PlayerTest {
public:
    static constexpr int Pip = 80400001;

    // Sends a message with this one figure and no draw slots. The marks ^1 to ^4 are filled in the
    // order of the list, so the two must be changed together.
    void ReceivePip(int grade, int progress, int level = 1) {
        Receive(Opcodes::RESPONSE_LAXIANG,
                FillMarks(R"("choujiangs":[],"laxiangs":[{"id":^1,"jie":^2,"progress":^3,"level":^4,"open":true,
                                   "star6":false,"jie6":false}])",
                          {Pip, grade, progress, level}));
    }
    Ref<LaXiangInfoPanel> OpenPip() {
        auto panel = Open<LaXiangInfoPanel>();
        // The panel opens without a figure. Create hands it the static row of the same id that
        // ReceivePip uses, which ties the two together.
        panel->Create(Tables().staticLaXiangPool->GetStaticDataVo(Pip));
        return panel;
    }
    // An exchange needs an item on both sides, and each side is picked from a list that its own
    // button opens.
    void ChooseBothSides() {
        for (const char* side : {"btnChooese", "btnResult"}) {
            Tap(side);
            Tap("NormalSelectItemBar[1]/items0");
        }
    }
};

TEST_F(FigureHallTest, TheSumsAndTheBarFollowGradeAndProgress) {
    ReceivePip(3, 2);
    Open<BasePanel>(PANEL_ID::LaXiangGuanPanel);
    EXPECT_EQ(Shown("txtSuDu"), "+4.5");  // 2 + 0.5 * (3 + 2)
    auto panel = OpenPip();
    EXPECT_EQ(panel->imgProgress->Width(), 216);
    EXPECT_EQ(panel->groupCost->ChildCount(), 4);
}

TEST_F(FigureHallTest, ALevelUpTellsWhatItLacks) {
    OpenPip();
    // The first two cases have plenty of everything, so only grade and level can stop them. The
    // third lacks both bond and gold and is told about the bond, which shows that it is checked
    // before the gold.
    const struct {
        int grade, level, bond, gold;
        const char* tip;
    } cases[] = {{1, 40, 999, 999999, "diqipi0005"},
                 {9, 200, 999, 999999, "diqipi0004"},
                 {0, 5, 0, 0, "diqipi0006"},
                 {0, 5, 999, 0, "diqipi0007"}};
    for (const auto& each : cases) {
        ReceivePip(each.grade, 0, each.level);
        Data().roleVo->jiban = each.bond;
        Data().roleVo->gold = each.gold;
        Tap("btnLevelUp");
        EXPECT_EQ(Tips(), Tr(each.tip));
    }
    EXPECT_EQ(Sent(), "");
}

// One tap starts the series, and after that each answer triggers the next request.
TEST_F(FigureHallTest, ASeriesTakesAStepWithEveryAnswerUntilTheTabChanges) {
    ReceivePip(3, 0);
    OpenPip();
    Tap("tabBreakthrough");
    Tap("btnQiangHua");
    Seconds(1);
    EXPECT_EQ(Sent({"operate"}), "2");
    ReceivePip(3, 1);
    Seconds(1);
    EXPECT_EQ(Sent({"operate"}), "2");
    // The second request is still unanswered when the tab changes. Its answer arrives under the
    // other tab and must not trigger a third.
    Tap("tabLevel");
    ReceivePip(3, 2);
    Seconds(1);
    EXPECT_EQ(Sent(), "");
}

// The refusal arrives while the breakthrough tab is hidden and still has to release the step, or
// the second round would send nothing.
TEST_F(FigureHallTest, AStepThatIsRefusedUnderAnotherTabCanBeTakenAgain) {
    ReceivePip(3, 0);
    OpenPip();
    for (const char* step : {"first", "second"}) {
        Tap("tabBreakthrough");
        Tap("btnQiangHua");
        Seconds(1);
        EXPECT_EQ(Sent({"operate"}), "2") << step;
        Tap("tabLevel");
        Refuse(Opcodes::REQUEST_LAXIANG);
    }
}

TEST_F(FigureHallTest, ThePreviewOfFeedingEndsAtTheLastLevel) {
    Data().laxiangModel->eightLevel = 99;
    auto panel = Open<LaXiangPerfectPanel>();
    // The items go straight into the selection without a tap on their cells, so the preview has to
    // be refreshed by hand. However much they are worth, 99 can rise only to 100.
    Data().laxiangModel->itemSelectVos->AddAll(Data().laxiangModel->allItemVos);
    panel->ShowViewHope();
    EXPECT_EQ(Shown("txtAddLevel"), "+1");
}

// The pick is taken back completely: the cost returns to 0 and the cell loses its mark.
TEST_F(FigureHallTest, APickThatCostsTooMuchIsUndone) {
    Open<BasePanel>(PANEL_ID::LaXiangPerfectPanel);
    Data().roleVo->jiban = 149;
    Tap("LaXiangPerfectCell[1]");
    EXPECT_EQ(Tips(), Tr("diwupi0078"));
    EXPECT_EQ(Shown("txtNeedJiBan"), "0");
    EXPECT_EQ(Count("selectImg"), 0);
}

TEST_F(FigureHallTest, WhatIsFedIsNoLongerMarkedAsChosen) {
    Open<BasePanel>(PANEL_ID::LaXiangPerfectPanel);
    Tap("LaXiangPerfectCell[1]");
    EXPECT_EQ(Count("selectImg"), 1);
    Tap("btnXianJi");
    EXPECT_NE(Sent(), "");
    // No answer has arrived at this point, so the marks are cleared by sending and do not wait for
    // the server.
    EXPECT_EQ(Count("selectImg"), 0) << "also when the answer is lost";
}

TEST_F(FigureHallTest, ARefusedExchangeIsNotShownAsDone) {
    Open<BasePanel>(PANEL_ID::LaXiangExchangePanel);
    ChooseBothSides();
    Tap("btnExchange");
    // This tap falls while the first request is pending and sends nothing. The refusal below lifts
    // the lock, so the last tap sends again.
    Tap("btnExchange");
    EXPECT_EQ(Sent({"num"}), "1");
    Refuse(Opcodes::REQUEST_LAXIANGDUIHUAN);
    EXPECT_EQ(Tips(), "No.");
    EXPECT_FALSE(IsOpen(PANEL_ID::GetRewardPanel));
    Tap("btnExchange");
    EXPECT_EQ(Sent({"num"}), "1");
}

TEST_F(FigureHallTest, APriceBeyond32BitsIsTooHigh) {
    auto panel = Open<LaXiangExchangePanel>();
    ChooseBothSides();
    // The full price is 4294967300, which is 4 more than 2 to the power of 32. Cut to 32 bits it
    // would look affordable, and the exchange would be sent.
    panel->nowChooseItem->num = 85899346;  // at 50 each, 32 bits would make it 4
    panel->ShowView();
    Tap("btnMax");
    Tap("btnExchange");
    EXPECT_EQ(Tips(), Tr("diwupi0058"));
    EXPECT_EQ(Sent(), "");
}

TEST_F(FigureHallTest, ADoubleTapClaimsATaskOnce) {
    Data().laxiangModel->tasks->First()->complateTimes = 99;
    Open<BasePanel>(PANEL_ID::LaXiangFuBenTaskPanel);
    Tap("btnGet");
    Tap("btnGet");
    EXPECT_EQ(Sent({"operate"}), "3");
}

TEST_F(FigureHallTest, ARefusedDrawRevealsNothing) {
    Open<BasePanel>(PANEL_ID::LaXiangChouJiangPanel);
    Refuse(Opcodes::REQUEST_LAXIANG);
    // This is the group that a success packet brings up, so it may not appear on a refusal.
    EXPECT_FALSE(Find("groupYiJiHuo"));
}

TEST_F(FigureHallTest, PaidPrizesShowAlsoWhenAnEarlierDrawIsAnsweredBeforeThem) {
    auto receiveSlot = [this](int left, int most) {
        Receive(Opcodes::RESPONSE_LAXIANG,
                FillMarks(R"("laxiangs":[],"choujiangs":[{"pos":1,"itemNum":^1,"maxNum":^2,"reward":"3|0|5"}])",
                          {left, most}));
    };
    Data().roleVo->laxiangbi = 4000;
    receiveSlot(3, 3);
    Ref<LaXiangChouJiangPanel> panel = Open<LaXiangChouJiangPanel>();
    Tap("btnReset");
    Agree();
    // This answers an earlier draw and arrives after the reset was paid for. The panel must not
    // take it for the reset's own answer, which is the 5 of 5 that follows.
    receiveSlot(2, 3);
    receiveSlot(5, 5);
    EXPECT_EQ(Shown(panel->cells->First()->txtNum), "5/5");
}

TEST_F(FigureHallTest, TheBackKeyClosesThePrizeAndThenTheDraw) {
    Open<BasePanel>(PANEL_ID::LaXiangChouJiangPanel);
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":9,"c":"3|0|50","d":263)");
    EXPECT_TRUE(Find("groupYiJiHuo"));
    // Each press closes one layer, the prize first, and the panel beneath stays open until the
    // next press.
    Back();
    EXPECT_FALSE(Find("groupYiJiHuo"));
    EXPECT_TRUE(IsOpen(PANEL_ID::LaXiangChouJiangPanel));
    Back();
    EXPECT_FALSE(IsOpen(PANEL_ID::LaXiangChouJiangPanel));
}

TEST_F(FigureHallTest, TheDungeonShowsTheBonusOfTheNewDay) {
    Open<BasePanel>(PANEL_ID::LaXiangFuBenPanel);
    std::string yesterday = Shown("txtAdd");
    // The panel stays open over midnight and must update itself. The check relies on two
    // neighbouring days having different bonuses.
    Server("clock.next_day()");
    Frames(2);
    EXPECT_NE(Shown("txtAdd"), yesterday);
}
