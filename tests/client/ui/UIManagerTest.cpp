/*
 * Checks how the panel manager opens, stacks and closes pages built from templates that the tests
 * write beforehand. Create() returns the page that is open under an id or builds one, and gives it
 * a depth within a layer; goList holds the open ones. A page can close through the manager, a tap
 * on btnCloseBg, the back key or the destruction of its node, and the manager's list has to agree
 * afterwards. A missing template or a locked feature can keep a page from opening.
 */
#include "client/ui/PanelId.h"
#include "client/ui/UIManager.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticStringPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Input.h"
#include "tests/client/config/Filled.h"
#include "tests/client/ui/PanelsTest.h"

namespace {
// btnCloseBg is the way out: a tap on it closes the panel, and the back key needs it too.
constexpr const char* Plain =
    "panel: ClipPanel BasePanel Widget size=720x1280\n    btnCloseBg: Widget size=80x80 touch=yes\n";
constexpr const char* Closed = "panel: ClipPanel BasePanel\n";
}

class UIManagerTest : public PanelsTest {};

TEST_F(UIManagerTest, PanelsOfALayerStandAboveEachOther) {
    Write(PANEL_ID::PackagePanel, Plain);
    Write(PANEL_ID::ShopPanel, Plain);
    Ref<Node> bag = panels->Create(PANEL_ID::PackagePanel);
    Ref<Node> shop = panels->Create(PANEL_ID::ShopPanel);
    EXPECT_EQ(DepthOf(bag), 50);
    EXPECT_EQ(DepthOf(shop), 100);
    // The first repeat lifts the bag from 50 to 100 and lets the shop sink to 50; further ones
    // must not push the depth higher.
    for (int again = 0; again < 3; ++again) EXPECT_TRUE(panels->Create(PANEL_ID::PackagePanel) == bag);
    EXPECT_EQ(DepthOf(bag), 100) << "a page that is asked for again comes to the front";
    // Coming to the front does not change the current id, which stays with the panel built last.
    EXPECT_EQ(panels->NowPanelId(), static_cast<int>(PANEL_ID::ShopPanel));
    panels->Destroy(PANEL_ID::PackagePanel);
    EXPECT_EQ(panels->maxDepth1, 50);
    panels->Destroy(PANEL_ID::ShopPanel);
    EXPECT_EQ(panels->maxDepth1, 0);
    EXPECT_EQ(panels->NowPanelId(), 0);

    // Inner panels take a place of their own each, hidden ones too.
    Write(PANEL_ID::VipPanel, "panel: ClipPanel BasePanel\n    inner: ClipPanel depth=2 active=no\n");
    Write(PANEL_ID::DaTiPanel, Plain);
    Ref<Node> vip = panels->Create(PANEL_ID::VipPanel);
    EXPECT_EQ(DepthOf(vip), 5050);
    // An inner depth counts in steps of 50 above its panel: 5050 + 2 * 50. The next panel goes
    // above that, to 5200, although inner is inactive.
    EXPECT_EQ(DepthOf(vip->Find("inner")), 5150);
    EXPECT_EQ(DepthOf(panels->Create(PANEL_ID::DaTiPanel)), 5200);

    // Into another layer than its own, and into none.
    Write(PANEL_ID::EquipRongLianPanel, Plain);
    Write(PANEL_ID::TanSuoPanel, Plain);
    // Layer 1 is empty again, so it starts at 50. In layer 9 the depth stays 0. A panel that is
    // already open keeps its place when another layer is asked for: TanSuoPanel stays at 0 and
    // VipPanel at 5050.
    EXPECT_EQ(DepthOf(panels->Create(PANEL_ID::EquipRongLianPanel, 1)), 50);
    for (int again = 0; again < 2; ++again) EXPECT_EQ(DepthOf(panels->Create(PANEL_ID::TanSuoPanel, 9)), 0);
    EXPECT_EQ(DepthOf(panels->Create(PANEL_ID::TanSuoPanel, 1)), 0);
    EXPECT_EQ(DepthOf(panels->Create(PANEL_ID::VipPanel, 9)), 5050);
}

TEST_F(UIManagerTest, APanelThatAScriptDestroysIsListedNoLonger) {
    for (PANEL_ID id : {PANEL_ID::PackagePanel, PANEL_ID::ShopPanel}) Write(id, Plain);
    panels->Create(PANEL_ID::ShopPanel);
    // Destroyed without the manager while it is on top, so a leftover entry would be the first
    // that DestroyTopPanel() meets.
    panels->Create(PANEL_ID::PackagePanel)->Destroy();
    Frames();
    EXPECT_EQ(panels->goList->Count(), 1);
    EXPECT_TRUE(panels->DestroyTopPanel());
    EXPECT_FALSE(IsOpen(PANEL_ID::ShopPanel));
}

TEST_F(UIManagerTest, LockedFeaturesTellWhatIsMissing) {
    Ref<StaticDataPool> tables = StaticDataPool::instance;
    tables->staticStringPool =
        Filled<StaticStringPool>({"diwupi0105,reborn ^", "battle0002,stage ^", "dishiwupi0065,more lives"});
    tables->staticSystemOpenPool = Filled<StaticSystemOpenPool>({"7,0,30,bag", "364,2,0,shop"});
    std::map<int, std::string> stage{{0, "30"}, {2, "4"}, {11, "wild-3-10"}, {14, "6|3|1"}};
    for (int enemy = 4; enemy <= 9; ++enemy) stage[enemy] = "0|0";
    tables->staticGameLevelPool = Filled<StaticGameLevelPool>({Line(18, stage)});
    // A stage must be passed, not just reached: PackagePanel is shut at 30 and opens at 31, or at
    // stage 1 after one rebirth. A number of rebirths only has to be reached: ShopPanel opens at
    // 2, but not at 1, even with stage 99.
    struct {
        PANEL_ID panel;
        int idleStage, stage, reborn;
        const char* told;  // none: it opens
    } cases[] = {
        {PANEL_ID::PackagePanel, 30, 0, 0, "stage 3-10"},
        {PANEL_ID::PackagePanel, 31, 0, 0, nullptr},
        {PANEL_ID::PackagePanel, 1, 0, 1, nullptr},
        {PANEL_ID::ShopPanel, 99, 0, 1, "reborn 2"},
        {PANEL_ID::ShopPanel, 1, 0, 2, nullptr},
        {PANEL_ID::HERO_DANYAO_PANEL, 0, 20, 0, "stage 20"},
        {PANEL_ID::HERO_DANYAO_PANEL, 0, 21, 0, nullptr},
        {PANEL_ID::HERO_DANYAO_PANEL, 0, 1, 1, nullptr},
        {PANEL_ID::LaXiangPerfectPanel, 0, 0, 7, "more lives"},
        {PANEL_ID::LaXiangPerfectPanel, 0, 0, 8, nullptr},
    };
    for (auto& expected : cases) {
        Write(expected.panel, Closed);
        Data().fubenModel->nowGuaJiLevel = expected.idleStage;
        Data().fubenModel->openLevel = expected.stage;
        Data().zhuanShenModel->zhuanshen = expected.reborn;
        panels->tips.clear();
        EXPECT_EQ(panels->Create(expected.panel) != nullptr, expected.told == nullptr);
        EXPECT_EQ(panels->tips, expected.told ? std::vector<std::string>{expected.told} : std::vector<std::string>{});
        // The next case may use the same panel and has to find it closed.
        panels->Destroy(expected.panel);
    }
}

TEST_F(UIManagerTest, AClosingPanelIsGoneForEverybodyButTheEye) {
    // The node lives on for 0.6 s, long enough for the fade of 0.5 s, but the manager drops it at
    // the tap. An id can thus have an old node and a new one at the same time.
    Write(PANEL_ID::PackagePanel,
          "panel: ClipPanel BasePanel tweens=fading deleteTime=0.6\n"
          "    fading: TweenAlpha duration=0.5\n"
          "    btnCloseBg: Widget size=80x80 touch=yes\n");
    Ref<Node> closing = panels->Create(PANEL_ID::PackagePanel);
    Frames();
    Click(closing->Find("btnCloseBg"));
    EXPECT_FALSE(IsOpen(PANEL_ID::PackagePanel));
    Ref<Node> next = panels->Create(PANEL_ID::PackagePanel);
    EXPECT_FALSE(next == closing);
    // Moved aside so that the tap on the old button cannot land on this one.
    next->Find("btnCloseBg")->Position({200, 0});
    Frames();
    // A second tap on the old button must not close the new panel.
    Click(closing->Find("btnCloseBg"));
    EXPECT_TRUE(IsOpen(PANEL_ID::PackagePanel));
    EXPECT_TRUE(closing);
    Seconds(0.7f);
    // A Ref turns false once its node is destroyed, even while it is held.
    EXPECT_FALSE(closing);
    EXPECT_TRUE(next);
}

TEST_F(UIManagerTest, TheBackKeyClosesTheTopmostPanel) {
    for (PANEL_ID id : {PANEL_ID::BuZhenPanel, PANEL_ID::PackagePanel, PANEL_ID::VipPanel}) Write(id, Plain);
    Write(PANEL_ID::TapTapPanel, Closed);
    panels->Create(PANEL_ID::BuZhenPanel);
    // BuZhenPanel has a close button, yet it is not a page to go back from, so nothing closes.
    EXPECT_FALSE(panels->DestroyTopPanel());
    // Opened before PackagePanel but closed first: the depth decides, not the order of opening.
    panels->Create(PANEL_ID::VipPanel);
    panels->Create(PANEL_ID::PackagePanel);
    Input::PressKey(Input::Key::Back);
    Frames();
    EXPECT_FALSE(IsOpen(PANEL_ID::VipPanel));
    EXPECT_TRUE(IsOpen(PANEL_ID::PackagePanel));
    // One without a way out holds the key back.
    panels->Create(PANEL_ID::TapTapPanel);
    EXPECT_FALSE(panels->DestroyTopPanel());
    EXPECT_TRUE(IsOpen(PANEL_ID::PackagePanel));
}

TEST_F(UIManagerTest, AChangeOfTabKeepsTheMainScreen) {
    for (PANEL_ID id : {PANEL_ID::MainPanel, PANEL_ID::BuZhenPanel, PANEL_ID::GuideMaskPanel, PANEL_ID::PackagePanel,
                        PANEL_ID::ShopPanel}) {
        Write(id, Closed);
        panels->Create(id);
    }
    panels->ClearMainUpPanel(static_cast<int>(PANEL_ID::BuZhenPanel));
    EXPECT_EQ(panels->goList->Count(), 3);
    EXPECT_FALSE(IsOpen(PANEL_ID::PackagePanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::ShopPanel));
}

TEST_F(UIManagerTest, APanelComesFromTheTouchedPointAndTellsOfItself) {
    Write(PANEL_ID::PackagePanel,
          "panel: ClipPanel BasePanel openTp=body\n    body: TweenPosition duration=0.2 to=0,30 Widget\n");
    std::vector<int> opened;
    Events().AddListener(GameEventTypeDefine::PnOpen,
                         [&](Value panel) { opened.push_back(panel.As<BasePanel>()->intPanelId); });
    // The point lies 100 right of and 40 below the middle of the screen, and becomes the start of
    // the tween that openTp names. The press needs a frame before the panel is created.
    Input::MovePointer({static_cast<float>(Screen::Width() / 2 + 100), static_cast<float>(Screen::Height() / 2 - 40)});
    Input::PressPointer();
    Frames();
    Input::ReleasePointer();
    Ref<Node> body = panels->Create(PANEL_ID::PackagePanel)->Find("body");
    EXPECT_EQ(body->Get<TweenPosition>()->from, Vector3(100, -40));
    Seconds(0.5f);
    EXPECT_EQ(body->Position(), Vector3(0, 30));
    EXPECT_EQ(opened, std::vector<int>{static_cast<int>(PANEL_ID::PackagePanel)});
}

TEST_F(UIManagerTest, MissingTemplatesLeaveAWayOut) {
    EXPECT_FALSE(panels->Create(PANEL_ID::JunTuanPanel));
    EXPECT_FALSE(panels->AddLuaPanel(77, "UI/No/Such", UIManager::OwnLayer));
    EXPECT_TRUE(panels->goList->IsEmpty());
    // Nothing was written for this id either, yet a page with a close button comes up.
    Ref<Node> plain = panels->Create(PANEL_ID::TestSkeletonEffectPanel);
    Frames();
    Click(plain->Find("btnCloseBg"));
    EXPECT_FALSE(IsOpen(PANEL_ID::TestSkeletonEffectPanel));

    // Under any id, whatever the template says.
    Write(PANEL_ID::PackagePanel, Closed);
    // The path leads to the template just written for PackagePanel, but the panel is listed under
    // the id given here.
    panels->AddLuaPanel(1176, "UI/PackagePanel/PackagePanel", UIManager::OwnLayer);
    EXPECT_TRUE(panels->HadOpenPanel(1176));
}
