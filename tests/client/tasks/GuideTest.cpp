/*
 * Runs the tutorial and the tip bubbles on rows that the tests write themselves. A test adds rows
 * in the order they are to be played, calls Start, and then taps, opens panels or closes a battle
 * result to complete them one by one. The guide manager is a single shared object that keeps the
 * current row and index, so its Init has to clear what an earlier run left. A button to be pressed
 * is moved into the mask panel, which covers the rest of the screen. When the last row is done,
 * the number of the next guide is sent.
 */
#include "client/battle/BattleResultPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticGuidePool.h"
#include "client/config/StaticGuideTipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/GuideDefine.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
// Rows hold panel ids as plain numbers.
constexpr int Bar = static_cast<int>(PANEL_ID::MainDownPanel), Mailbox = static_cast<int>(PANEL_ID::EMAILPANEL);
constexpr int Stage = 50, Guide = 4;

/// A player at the start of a tutorial whose rows the test writes.
class GuideTest : public PlayerTest {
public:
    GuideTest() : PlayerTest("settler") {
        // The table is emptied and the player's state set before Init, so that no row of the real
        // tutorial can start.
        Tables().staticGuidePool = New<StaticGuidePool>();
        Data().zhuanShenModel->zhuanshen = 0;
        Data().fubenModel->guajiLevel = Stage;
        Data().roleVo->guideId = Guide;
        guide->Init();
    }

    Ref<StaticGuideVo> Row(int type, std::initializer_list<int> param = {}) {
        RefList<StaticGuideVo> rows = Tables().staticGuidePool->datapool;
        Ref<StaticGuideVo> row = New<StaticGuideVo>();
        // The index is taken before the row is added, so it begins at 0. The row is returned for a
        // test to change, which must happen before the guide comes to it.
        row->id = Guide;
        row->goIndex = rows->Count();
        row->guideType = type;
        row->param = New<List<int>>(param);
        row->level = Stage;
        row->desc = "Look here.";
        row->guideTipPos = 7;
        rows->Add(row);
        return row;
    }
    Ref<StaticGuideVo> ButtonRow(int panelId, const std::string& name) {
        Ref<StaticGuideVo> row = Row(GuideDefine::ClickBtn);
        row->system = panelId;
        row->btnName = name;
        return row;
    }
    void Start() {
        guide->StartGuide();
        // Two frames let the guide carry out its row and put up the mask.
        Frames(2);
    }
    /// As the real one does, it tells of its end when it is destroyed.
    void CloseBattleResult() {
        Events().CallEvent(GameEventTypeDefine::PnClose, New<BattleResultPanel>());
        Frames(2);
    }
    static bool Masked() { return IsOpen(PANEL_ID::GuideMaskPanel); }
    // A lifted button is a child of the mask panel, so its path tells whether it is lifted.
    static bool Lifted(const std::string& name) { return Find("GuideMaskPanel/" + name) != nullptr; }
    static int Page() { return MainDownPanel::instance->GetNowPage(); }

    // Set after the base class has started the game and before the constructor's body runs, which
    // already uses it.
    Ref<GuideManager> guide = GuideManager::Instance();
};

TEST_F(GuideTest, LeadsThroughButtonsPanelsAndStagesAndSavesAtTheEnd) {
    ButtonRow(Bar, "btnZhuCheng");
    Row(GuideDefine::PanelOpen, {Mailbox});
    Row(GuideDefine::Close, {Stage + 1});
    ButtonRow(Bar, "btnMap")->level = Stage + 1;
    // Lifting changes the button's parent, so the old one is kept to check that the button returns
    // to it, and its place to check that it does not move on the screen.
    Ref<Node> town = Find("btnZhuCheng"), parent = town->Parent();
    const Vector3 place = town->WorldPosition();
    Start();
    EXPECT_TRUE(Lifted("btnZhuCheng"));
    EXPECT_EQ(town->WorldPosition(), place);
    Click(Find("btnBuZhen"));
    EXPECT_EQ(Page(), 2) << "only the lifted button can be pressed";

    Tap(town);
    EXPECT_EQ(Page(), 1);
    EXPECT_EQ(town->Parent(), parent);
    // The guide now waits for the mailbox and keeps the screen covered; once the panel is open,
    // the next row waits for a stage and leaves the screen free.
    EXPECT_TRUE(Masked());
    Panels().Create(Mailbox);
    EXPECT_FALSE(Masked());
    Panels().Destroy(Mailbox);
    EXPECT_EQ(Sent(), "");

    Data().fubenModel->guajiLevel = Stage + 1;
    // A button reported for another panel must not be taken for the one that the row names.
    guide->AddGuideBtns(Mailbox, Find("btnJueSe"));
    Tap("GuideMaskPanel/btnMap");
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");
    EXPECT_FALSE(Masked()) << "no row follows";
    EXPECT_FALSE(guide->nowGuideVo);
}

TEST_F(GuideTest, APanelThatTheLastButtonOpenedAtOnceIsNotWaitedFor) {
    constexpr int AfterPanel = 1;
    ButtonRow(Bar, "btnZhuCheng");
    Row(GuideDefine::PanelOpen, {Mailbox});
    Ref<StaticGuideVo> delayed = ButtonRow(Bar, "btnMap");
    delayed->delayType = AfterPanel;
    delayed->delayParam = Mailbox;
    // The mailbox opens within the tap itself, before the guide comes to the row that waits for
    // it. Both that row and the delay of the next have to notice that it is already open, or the
    // tutorial would stand still.
    Listener::Of(Find("btnZhuCheng"))->AddClick([](Ref<Node>) { Panels().Create(Mailbox); });
    Start();
    Tap("GuideMaskPanel/btnZhuCheng");
    EXPECT_EQ(guide->nowIndex, 2);
    EXPECT_TRUE(Lifted("btnMap"));
}

TEST_F(GuideTest, ARelinkFreesTheScreenAndTheStepFindsItsButtonAgain) {
    ButtonRow(Bar, "btnZhuCheng");
    for (bool withDialog : {false, true}) {
        Start();
        ASSERT_TRUE(Lifted("btnZhuCheng"));
        if (withDialog) {
            // Destroy takes the guide off the screen but keeps its row; Init has to clear the row
            // as well.
            guide->Destroy();
            EXPECT_TRUE(guide->nowGuideVo) << "the dialog asks for it";
        }
        guide->Init();
        EXPECT_FALSE(Masked());
        EXPECT_FALSE(guide->nowGuideVo);
        // The button is back in its place and the tap belongs to no row, so nothing is saved. In
        // the second round Start has to find and lift it once more.
        Tap("btnZhuCheng");
        EXPECT_EQ(Sent(), "");
    }
}

TEST_F(GuideTest, OneTapCompletesOneAreaRowHoweverOftenItWasRun) {
    ButtonRow(Bar, "btnMap");
    for (int i = 0; i < 3; ++i) Row(GuideDefine::AreaClick, {140, 2000})->px = -143;
    // The second area row starts half a second late, so running it again can leave several delays
    // under way at once.
    Tables().staticGuidePool->datapool->At(2)->delayType = 2;
    Tables().staticGuidePool->datapool->At(2)->delayParam = 0.5f;
    Start();
    Tap("btnMap");
    EXPECT_EQ(guide->nowIndex, 1);
    for (int next : {2, 3}) {
        // With its arrival the row has now run three times. If each run added its own listener,
        // one tap would complete several rows and the index would jump past the expected one.
        guide->OnGuideEvent({});
        guide->OnGuideEvent({});
        // Longer than the delay of half a second, so the hole is open in both rounds.
        Seconds(1);
        Click(Find("btnZhuCheng"));
        EXPECT_EQ(Page(), 2) << "beside the hole";
        Click(Find("btnMap"));
        EXPECT_EQ(guide->nowIndex, next);
    }
}

TEST_F(GuideTest, AQuickDoubleTapCompletesOneSentence) {
    for (int i = 0; i < 2; ++i) Row(GuideDefine::AreaClick, {500, 380});
    Start();
    Ref<Node> hole = Find("guideAreaMask/texC");
    Click(hole);
    // The second click falls on the next row, whose hole is the same node, and comes too soon to
    // count. Half a second later a click is accepted again.
    Click(hole);
    EXPECT_EQ(guide->nowIndex, 1);
    Seconds(0.5f);
    Click(hole);
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");
}

/// Pages and windows keep to the middle of what a notch leaves.
TEST_F(GuideTest, LightsAPlaceWhateverTheNotch) {
    Row(GuideDefine::AreaClick, {500, 380});
    GameMain::instance->notchSize = Vector3(0, 60, 0);
    Start();
    // A notch of 60 moves the middle of the remaining screen down by half of it, to -30 in the
    // mask's own space.
    EXPECT_FLOAT_EQ(Find("guideAreaMask/texC")->WorldPosition().y, Find("GuideMaskPanel")->ToWorld({0, -30}).y);
    GameMain::instance->notchSize = {};
}

TEST_F(GuideTest, EachAfterBattleRowTakesItsOwnResultButNoneAtTheStart) {
    // No battle result is due at the start, so rows that wait for one would never end; all three
    // are passed at once.
    for (int i = 0; i < 3; ++i) Row(GuideDefine::Open);
    Start();
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");

    Tables().staticGuidePool->datapool->Clear();
    // With skipSend the guide is saved as soon as this row is done, not only at the end, so the
    // same request comes a second time after the last row.
    ButtonRow(Bar, "btnZhuCheng")->skipSend = true;
    for (int i = 0; i < 2; ++i) Row(GuideDefine::Open);
    guide->Init();
    Start();
    Tap("btnZhuCheng");
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");
    CloseBattleResult();
    // The button had led to page 1, and the row that follows brings the player back to page 2.
    EXPECT_EQ(Page(), 2);
    EXPECT_EQ(guide->nowIndex, 2);
    CloseBattleResult();
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");
}

TEST_F(GuideTest, TheButtonIsLiftedAfterTheNoticeAlsoWhenNothingFlies) {
    // Only 1 and 6 bring a flying notice; 0 and 7 bring none although they name an icon, and their
    // button must be lifted at once instead of waiting for a flight that does not come.
    for (int flyId : {1, 6, 0, 7}) {
        Ref<StaticGuideVo> row = ButtonRow(Bar, "btnMap");
        row->flyId = flyId;
        row->flyIcon = "icon_map";
    }
    Start();
    for (bool flies : {true, true, false, false}) {
        EXPECT_EQ(Lifted("btnMap"), !flies);
        // Runs the row again in the middle of the flight, which must neither lose the button nor
        // leave it waiting.
        guide->OnGuideEvent({});
        Seconds(2.2f);
        Tap("GuideMaskPanel/btnMap");
    }
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");
}

TEST_F(GuideTest, ARowWaitsForItsPanelAndThenForItsButtonWhichGoesWhenThePanelIsGone) {
    Ref<StaticGuideVo> row = ButtonRow(Mailbox, "btnDelete");
    row->delayType = 1;
    row->delayParam = Mailbox;
    Row(GuideDefine::Tip);
    Start();
    Ref<Node> button = Panels().Create(Mailbox)->FindBelow("btnDelete");
    Frames(2);
    // The open panel ends the delay, but the button is lifted only when it is reported under the
    // panel's id.
    guide->AddGuideBtns(Mailbox, button);
    EXPECT_TRUE(Lifted("btnDelete"));
    // The button hangs in the mask now and outlives its panel. A tap still completes the row, and
    // then it is destroyed, as it has no place to return to.
    Panels().Destroy(Mailbox);
    Seconds(1);
    Tap(button);
    EXPECT_EQ(guide->nowIndex, 1);
    EXPECT_FALSE(button);
}

TEST_F(GuideTest, AFormationRowWaitsForItsOwnSwap) {
    Row(GuideDefine::BuZhenMove, {0, 3})->guideTipPos = -2;
    auto formation = [&](const char* slots) {
        Receive(Opcodes::RESPONSE_BUZHEN, std::string(R"("arys":[],"buzhen":)") + slots);
    };
    formation("[1,0,0,2,0,0]");
    Start();
    // Only the first hero has moved, from slot 0 to slot 1, so this is not the swap of slots 0 and
    // 3. The next formation has 2 and 1 where the start had 1 and 2, and that completes the row.
    formation("[0,1,0,2,0,0]");
    EXPECT_EQ(Sent(), "");
    formation("[2,0,0,1,0,0]");
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");
}

TEST_F(GuideTest, ASwapOfTwoEmptySlotsIsPassedOver) {
    Row(GuideDefine::BuZhenMove, {0, 3});
    // Slots 0 and 3 are both empty, so a swap would change nothing that could be noticed.
    Receive(Opcodes::RESPONSE_BUZHEN, R"("arys":[],"buzhen":[0,1,0,0,0,0])");
    Start();
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=5");
    EXPECT_FALSE(Masked());
}

TEST_F(GuideTest, ARowOfAnotherStageLeavesTheScreenFree) {
    ButtonRow(Bar, "btnMap");
    ButtonRow(Bar, "btnZhuCheng")->level = Stage + 1;
    Start();
    Tap("GuideMaskPanel/btnMap");
    EXPECT_FALSE(Masked());
}

TEST_F(GuideTest, TheStartSkipsToTheGuideOfTheStageAndShowsItsPage) {
    ButtonRow(Bar, "btnMap")->id = 13;
    // After a rebirth the guide of this stage is not started. The one request below covers all
    // three starts: the first sends nothing and the third does not repeat it.
    Data().zhuanShenModel->zhuanshen = 1;
    Start();
    EXPECT_FALSE(Masked());
    Data().zhuanShenModel->zhuanshen = 0;
    Start();
    Start();
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=13");
    EXPECT_EQ(Page(), 4);
}

class GuideTipTest : public GuideTest {
public:
    GuideTipTest() {
        Tables().staticGuideTipPool = New<StaticGuideTipPool>();
        // Clears the opened buttons, so that those of the player's account have no say in whether
        // a tip shows.
        Data().openSystemModel->openBtns->Clear();
    }
    // The row must be in the table before Create looks it up by its id. The default parent is
    // looked up anew at each call.
    Ref<GuideTipPanel> Bubble(int id, int level, Ref<Node> parent = Find("MainPanel")) {
        Ref<StaticGuideTipVo> row = New<StaticGuideTipVo>();
        row->id = id;
        row->level = level;
        row->desc = "Try it.";
        Tables().staticGuideTipPool->datapool->Add(row);
        Ref<GuideTipPanel> bubble = Make<GuideTipPanel>(parent);
        bubble->Create(id);
        return bubble;
    }
};

TEST_F(GuideTipTest, ShowsAboveItsStageAndLaterTipsOnlyToNewPlayers) {
    Data().fubenModel->guajiLevel = 200;
    // A tip needs a stage above its own: at 200, level 200 is too early and 199 is enough. Tips 62
    // and 73 stay away despite level 1, so the id has a say as well.
    for (auto [id, level, shown] :
         {std::tuple{1, 200, false}, {61, 199, true}, {62, 1, false}, {70, 1, true}, {73, 1, false}})
        EXPECT_EQ(Bubble(id, level)->CheckActive(), shown) << id;
}

TEST_F(GuideTipTest, IsSavedOnceWhenFollowedAlsoOnAPageThatWasHiddenAtFirst) {
    Ref<Node> page = Node::Make("page", Find("MainPanel"));
    page->Active(false);
    Ref<GuideTipPanel> bubble = Bubble(60, 1, page);
    // Asked while its page is hidden; the text must still be there when the page is shown.
    bubble->CheckActive();
    page->Active(true);
    EXPECT_EQ(Shown(bubble), "Try it.");
    bubble->ClickTip();
    bubble->ClickTip();
    EXPECT_EQ(Sent(), "REQUEST_BTNTIPS id=60");
    EXPECT_FALSE(bubble->CheckActive());
}

TEST_F(GuideTipTest, ARepeatingTipComesBackWithADefeatUntilItsStageIsPassed) {
    Ref<GuideTipPanel> bubble = Bubble(60, 1);
    bubble->vo->repeatLevel = Stage;
    bubble->CheckActive();
    bubble->ClickTip();
    // True stands for a won fight, after which the tip stays away; a defeat brings it back.
    // Following it sends nothing until the stage has passed repeatLevel, and only then is it saved
    // for good.
    GuideTipPanel::SettleRepeating(true);
    EXPECT_FALSE(bubble->CheckActive());
    GuideTipPanel::SettleRepeating(false);
    EXPECT_TRUE(bubble->CheckActive());
    bubble->ClickTip();
    EXPECT_EQ(Sent(), "");
    Data().fubenModel->guajiLevel = Stage + 1;
    GuideTipPanel::SettleRepeating(false);
    EXPECT_EQ(Sent(), "REQUEST_BTNTIPS id=60");
    EXPECT_FALSE(bubble->CheckActive());
}

TEST_F(GuideTipTest, ARepeatingTipThatWasFollowedStaysAwayOverARelink) {
    Ref<GuideTipPanel> followed = Bubble(60, 1), open = Bubble(61, 1);
    followed->vo->repeatLevel = Stage;
    followed->CheckActive();
    followed->ClickTip();
    // Init empties the shared data, so the stage has to be set again. That the tip was followed
    // must be remembered elsewhere, or it would come back without a defeat.
    Data().Init();
    Data().fubenModel->guajiLevel = Stage;
    EXPECT_FALSE(followed->CheckActive());
    EXPECT_TRUE(open->CheckActive());
    GuideTipPanel::SettleRepeating(false);
    EXPECT_TRUE(followed->CheckActive());
}

TEST_F(GuideTipTest, BubblesWithAFlightAllAppearWhenABattleResultCloses) {
    Ref<GuideTipPanel> bubbles[] = {Bubble(50, 1), Bubble(60, 1)};
    for (const Ref<GuideTipPanel>& bubble : bubbles) {
        bubble->vo->flyId = 1;
        bubble->vo->flyIcon = "icon_home";
        // True means that the tip is due, not that it can be seen: one with a flight waits for a
        // battle result to close.
        EXPECT_TRUE(bubble->CheckActive());
    }
    // The same event for another panel must not set the bubbles free.
    Events().CallEvent(GameEventTypeDefine::PnClose, MainDownPanel::instance);
    EXPECT_FALSE(Find("GuideTipPanel"));
    CloseBattleResult();
    for (const Ref<GuideTipPanel>& bubble : bubbles) EXPECT_TRUE(bubble->GetNode()->ActiveInTree());
    // By now the icon has reached the button it flies to; shortly afterwards its panel closes.
    Seconds(1.9f);
    EXPECT_NEAR(Find("GuideIconFlyPanel/imgIcon")->WorldPosition().x, Find("btnZhuCheng")->WorldPosition().x, 1);
    Seconds(0.3f);
    EXPECT_FALSE(IsOpen(PANEL_ID::GuideIconFlyPanel));
}

TEST_F(GuideTipTest, AwaitsTheEndOfTheGuidesWords) {
    Ref<GuideTipPanel> bubble = Bubble(60, 1);
    EXPECT_TRUE(bubble->CheckActive());
    ButtonRow(Bar, "btnZhuCheng");
    Start();
    // Only the inner part is hidden, so the tip itself stays due and comes back without being
    // asked again.
    EXPECT_FALSE(bubble->bubble->GetNode()->ActiveInTree());
    guide->Destroy();
    Frames(2);
    EXPECT_TRUE(bubble->bubble->GetNode()->ActiveInTree());
}

TEST_F(GuideTipTest, OfBubblesThatTouchOneAnotherOnlyTheLastIsSeen) {
    Ref<GuideTipPanel> bubbles[] = {Bubble(50, 1), Bubble(51, 1), Bubble(52, 1), Bubble(53, 1)};
    for (int i = 0; i < 4; ++i) {
        // The first two stand on the same spot, the others 143 and 286 to the right, so each
        // touches its neighbours.
        bubbles[i]->GetNode()->Position({i < 2 ? 0 : (i - 1) * 143.0f, 0});
        EXPECT_TRUE(bubbles[i]->CheckActive());
    }
    auto seen = [&] {
        Frames(3);
        std::string ids;
        for (const Ref<GuideTipPanel>& bubble : bubbles)
            if (bubble->bubble->GetNode()->ActiveInTree()) ids += std::to_string(bubble->id) + " ";
        return ids;
    };
    // The last bubble hides 52. Since 52 is not seen it hides nothing, so 51 shows and covers 50.
    // Once 53 is followed, 52 appears and hides both on its left.
    EXPECT_EQ(seen(), "51 53 ");
    bubbles[3]->ClickTip();
    EXPECT_EQ(seen(), "52 ");
    bubbles[2]->ClickTip();
    EXPECT_EQ(seen(), "51 ");
}
}
