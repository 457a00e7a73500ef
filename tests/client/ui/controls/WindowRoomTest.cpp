/*
 * Opens windows on a screen taller than the design and measures how they use the height left over.
 * The fixture makes the screen 1600 high with a notch of 60, which leaves 260 units to spare. A
 * test creates a panel, lets a few frames pass so that the layout settles, then finds nodes by
 * path and compares heights and positions. Long lists take the whole 260, while short content
 * keeps or even shrinks its window.
 */
#include "client/core/Notch.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/shop/ShopPanel.h"
#include "client/shop/ShopTuJianPanel.h"
#include "client/stage/review/JuQingHuiGuPanel.h"
#include "client/team/map/ZuDuiZongLanPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

/// A long phone: 320 units more than the design's, of which a notch takes 60.
class WindowRoomTest : public PlayerTest {
public:
    // Screen and notch are set before a test's body creates its panel, so the panel is laid out
    // for them from the start.
    WindowRoomTest() {
        Screen::OpenHidden(Screen::DesignWidth, 1600);
        GameMain::instance->notchSize = Vector3(0, 60, 0);
    }
    // The screen outlives the test, so the design's size has to come back or later tests would
    // measure on the tall one.
    ~WindowRoomTest() override { Screen::OpenHidden(Screen::DesignWidth, Screen::DesignHeight); }

    static float ListHeight(const char* path) { return Find(path)->Get<ClipPanel>()->Height(); }
};

TEST_F(WindowRoomTest, TheLongestListGetsTheSpareRoom) {
    LetSandboxAnswer();
    Panels().Create(PANEL_ID::WeiMianZhanRankingPanel);
    Frames(2);
    EXPECT_EQ(ListHeight("ranks/barScroller"), 844 + 260);
    EXPECT_EQ(Find("WeiMianZhanRankingPanel/face")->Get<Widget>()->Height(), 1100 + 260);
    EXPECT_EQ(Find("WeiMianZhanRankingPanel/ranks")->Position().y, 40);
    // The window grows around its centre: what stands below the list moves down by half of the
    // 260, here from -460 to -590, while the list's own centre stays at 40.
    EXPECT_EQ(Find("WeiMianZhanRankingPanel/rankingMe")->Position().y, -460 - 130);
    Tap("btnCloseBg");
    EXPECT_FALSE(IsOpen(PANEL_ID::WeiMianZhanRankingPanel));
}

TEST_F(WindowRoomTest, ATextGetsNoMoreRoomThanItNeeds) {
    Panels().Create(PANEL_ID::WeiMianZhanInfoPanel);
    Frames(2);
    EXPECT_GT(ListHeight("scroller"), 780);
    // The text needs more than the 780 it has in the design but less than the full 1040, so the
    // window stops growing where the text ends.
    EXPECT_LT(ListHeight("scroller"), 780 + 260);
    EXPECT_LT(Find("btnRead")->Position().y, -432);
}

TEST_F(WindowRoomTest, EveryTabsPageGrowsAroundItsOwnList) {
    Panels().Create(PANEL_ID::PackagePanel);
    Frames(2);
    EXPECT_EQ(ListHeight("itemScroller"), 900 + 260);
    Tap("tabEquipment");
    EXPECT_EQ(ListHeight("groupEquip/pieces/myScroller"), 820 + 260);
    EXPECT_EQ(Find("groupEquip/pieces")->Position().y, -10);
    EXPECT_EQ(Find("groupEquip/radioGroup")->Position().y, -474 - 130);
}

TEST_F(WindowRoomTest, APageWithoutAListSpreadsItsCards) {
    Panels().Create(PANEL_ID::RiChangPanel);
    Frames(2);
    EXPECT_EQ(ListHeight("Container1"), 640 + 260);
    Tap("tabChallenges");
    // With no list to stretch, the spare room goes between the cards: the upper one moves up by
    // 130 to 442, the lower one down by 130 to -550.
    EXPECT_EQ(Find("RiChangFuBenPanelObj/SpecialFuBenPanel")->Position().y, 312 + 130);
    EXPECT_EQ(Find("RiChangFuBenPanelObj/YuanZhengPanel")->Position().y, -420 - 130);
}

TEST_F(WindowRoomTest, AShortTextShrinksItsWindowButNotTheShade) {
    Panels().Create(PANEL_ID::HeroShuXingPanel);
    Frames(2);
    int shade = Find("HeroShuXingPanel/shade")->Get<Widget>()->Height();
    EXPECT_GE(shade, 1600);
    EXPECT_LT(Find("HeroShuXingPanel/face")->Get<Widget>()->Height(), 1000);
    EXPECT_GT(Find("btnRead")->Position().y, -432);
}

TEST_F(WindowRoomTest, AWindowIsAsHighAsItsRows) {
    Panels().Open<ShopTuJianPanel>()->Create(ShopPanel::P_TAOZHUANG);
    Frames(2);
    Ref<EndlessScrollView> suits = Find("ShopTuJianPanel")->GetFirstBelow<EndlessScrollView>();
    // The case needs suits that don't fill the design's 964; with more of them the window would
    // have no reason to shrink.
    ASSERT_LT(suits->totalHeight, 964);
    float margin = suits->panel->Height() - suits->totalHeight;
    EXPECT_GT(margin, 0);
    EXPECT_LT(margin, 60);
    // Frame and heading take 1100 - 964 = 136 units, which stay the same whatever the height of
    // the list.
    EXPECT_EQ(Find("ShopTuJianPanel/face")->Get<Widget>()->Height(), 1100 - 964 + suits->panel->Height());
}

TEST_F(WindowRoomTest, TheResourceBarStaysAtTheTopOfTheScreenOverAShortWindow) {
    LetSandboxAnswer();
    localStorage::setItem(Notch::Key, "60");
    Frames(2);
    Ref<Node> above = Find("RoleResPanel/headIcon");
    Panels().Create(PANEL_ID::BossRankingPanel);
    Frames(5);
    ASSERT_LT(Find("BossRankingPanel/face")->Get<Widget>()->Height(), 990);
    // The second value shows that the bar follows a notch that changes while the window is open.
    for (float notch : {60, 20}) {
        Events().CallEvent(GameEventTypeDefine::OnNotichChange, notch);
        Frames(2);
        EXPECT_EQ(Find("BossRankingPanel/headIcon")->WorldPosition().y, above->WorldPosition().y) << notch;
    }
}

TEST_F(WindowRoomTest, AListThatOpensScrolledGrowsWithItsWindow) {
    LetSandboxAnswer();
    Ref<ZuDuiZongLanPanel> maps = Panels().Open<ZuDuiZongLanPanel>();
    maps->Create(ZuDuiZongLanPanel::NoGroup, 1);
    // The group is read from cellsTypes after the first Create, so the list has to be filled by
    // then.
    maps->Create(maps->cellsTypes->Last(), 1);
    Frames(2);
    EXPECT_EQ(Find("ZuDuiZongLanPanel/face")->Get<Widget>()->Height(), 1100 + 260);
}

TEST_F(WindowRoomTest, TheWindowOfFewRowsShrinksAndGrowsBackForMore) {
    LetSandboxAnswer();
    Ref<JuQingHuiGuPanel> review = Panels().Open<JuQingHuiGuPanel>();
    Frames(2);
    float height = ListHeight("JuQingHuiGuPanel/sections/myScroller");
    Ref<EndlessScrollView> list = review->myScroller;
    ASSERT_LT(list->totalHeight, 400);
    EXPECT_LT(height, list->totalHeight + 100);
    EXPECT_GT(height, list->totalHeight);

    Value section = list->datas->First()->data;
    // Thirty copies of the first row make the content far higher than the 900 the list can get, so
    // the window has to grow to its limit.
    for (int i = 0; i < 30; ++i) list->AddChild("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuBar", section);
    list->MoveToEnd();
    Frames(2);
    EXPECT_EQ(ListHeight("JuQingHuiGuPanel/sections/myScroller"), 640 + 260);
    // The list was moved to its end before it grew, and has to be there still at its new height.
    EXPECT_TRUE(list->CheckEnd());
    Tap("JuQingHuiGuPanel/btnCloseBg");
    EXPECT_FALSE(IsOpen(PANEL_ID::JuQingHuiGuPanel));
}
