/*
 * Checks how the shared popups behave together on real panels: where toasts stand among each other
 * and beside window titles, what the item popup and the reward panel show, and which layer a
 * question takes. The toast tests step frame by frame and compare positions and heights at each
 * step, because a clash may last only a moment while toasts move. The other tests set up an item
 * or a result first, open the popup that reads it, and then look at its widgets or at the panels
 * that a tap leaves open.
 */
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/popups/ConfirmPanel.h"
#include "client/ui/popups/TipsPanel.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/GetRewardPanel.h"
#include "engine/ui/TouchArea.h"
#include "tests/PlayerTest.h"

/// The shared popups on the templates that ship.
class SharedPopupsTest : public PlayerTest {};

TEST_F(SharedPopupsTest, ToastsOfOneFrameStandBelowEachOtherAndOnTheScreen) {
    for (const char* text : {"one", "two", "three"}) Tip(text);
    Frames(10);
    RefList<TipsPanel> toasts = Panels().center->GetBelow<TipsPanel>();
    ASSERT_EQ(toasts->Count(), 3);
    for (int i = 1; i < 3; ++i) {
        // Positions grow upwards, so an earlier toast stands higher. Toasts do not overlap when
        // their middles are at least one height apart.
        float distance = toasts->At(i - 1)->GetNode()->Position().y - toasts->At(i)->GetNode()->Position().y;
        EXPECT_GE(distance, toasts->At(i)->spBg->Height());
    }
    EXPECT_GT(toasts->First()->GetNode()->Position().y, 200);

    // Two hundred characters cannot fit on one line, so the toast has to stop at a width of 720
    // and grow in height instead. As its height now differs from the others, the distance needed
    // is half of both heights together.
    std::string endless;
    for (int i = 0; i < 40; ++i) endless += "word ";
    Tip(endless);
    Ref<TipsPanel> toast = Panels().center->GetBelow<TipsPanel>()->Last();
    EXPECT_LE(toast->spBg->Width(), 720);
    EXPECT_GE(toast->spBg->Height(), toast->txtDesc->Height());
    EXPECT_GE(toasts->Last()->GetNode()->Position().y - toast->GetNode()->Position().y,
              (toasts->Last()->spBg->Height() + toast->spBg->Height()) / 2);
}

TEST_F(SharedPopupsTest, AFloodOfToastsNeverOverlaps) {
    for (int i = 0; i < 30; ++i) {
        Tip("toast " + std::to_string(i));
        Frames(2);
        std::vector<float> levels;
        // Only active toasts count, since one that is switched off may share a place with a
        // visible one.
        for (const Ref<TipsPanel>& toast : *Panels().center->GetBelow<TipsPanel>(Node::Include::Active))
            levels.push_back(toast->GetNode()->Position().y);
        // Sorting makes it enough to compare neighbours. The lowest toast must stay above -600, so
        // a flood may not push toasts down without end.
        std::ranges::sort(levels);
        EXPECT_GT(levels.front(), -600);
        for (size_t k = 1; k < levels.size(); ++k) ASSERT_GE(levels[k] - levels[k - 1], 44) << "at toast " << i;
    }
}

TEST_F(SharedPopupsTest, EveryToastOfOneFrameCanBeRead) {
    constexpr int Toasts = 20;
    // The second round has a window open, which leaves the toasts less room.
    for (bool inWindow : {false, true}) {
        if (inWindow) Panels().Create(PANEL_ID::RenamePanel);
        for (int i = 0; i < Toasts; ++i) Tip("toast " + std::to_string(i));
        // Counts for each text the frames in which it was visible. Twenty keys mean that no toast
        // was dropped, and more than 40 frames for each mean that none just flashed by.
        std::map<std::string, int> frames;
        for (int frame = 0; frame < 400; ++frame) {
            Frames(1);
            for (const Ref<TipsPanel>& toast : *Panels().center->GetBelow<TipsPanel>(Node::Include::Active))
                ++frames[toast->txtDesc->GetText()];
        }
        EXPECT_EQ(frames.size(), Toasts);
        for (const auto& [text, seen] : frames) EXPECT_GT(seen, 40) << text;
    }
}

TEST_F(SharedPopupsTest, ToastsKeepOffTheTitleOfAWindow) {
    Tip("a toast from before");
    Panels().Create(PANEL_ID::RenamePanel);
    Frames(2);
    Ref<Widget> title = Find("RenamePanel/heading")->Get<Widget>();
    // The title lies in another branch of the tree, so its middle is brought into the center's
    // coordinates before it is compared with the places of the toasts.
    float middle = Panels().center->ToLocal(title->GetNode()->WorldPosition()).y;
    for (int frame = 0; frame < 120; ++frame) {
        // New toasts come at frames 0, 40 and 80, so older ones are pushed while they are still
        // near the title.
        if (frame % 40 == 0) Tip("toast");
        Frames(1);
        RefList<TipsPanel> toasts = Panels().center->GetBelow<TipsPanel>();
        for (int i = 0; i < toasts->Count(); ++i) {
            float place = toasts->At(i)->GetNode()->Position().y, height = toasts->At(i)->spBg->Height();
            // Two boxes are clear of each other when their middles are further apart than half of
            // both heights together.
            ASSERT_GT(std::abs(place - middle), (height + title->Height()) / 2);
            if (i > 0) ASSERT_GE(toasts->At(i - 1)->GetNode()->Position().y - place, height);
        }
    }
}

/// There is no room above the title of a high window, wherever it was touched and whichever toast pushes another up.
TEST_F(SharedPopupsTest, ToastsEndBelowATitleAtTheTopOfTheScreen) {
    // The touches hit different places of the window, and the toasts must end below the title
    // after each of them.
    for (const char* touched : {"btnEditName", "checkShake", "btnShare"}) {
        Tip("a toast from before");
        Frames(60);
        Panels().Create(PANEL_ID::SetPanel);
        Frames(2);
        Tap(std::string("SetPanel/") + touched);
        // A touch may have opened one of these panels. Both are closed, so that the title of the
        // settings window is the one that counts.
        for (PANEL_ID opened : {PANEL_ID::RenamePanel, PANEL_ID::SharePanel}) Panels().Destroy(opened);
        // The limit is a point 38 units below the ribbon's origin, seen in the center's
        // coordinates. The upper edge of a toast, its middle plus half its height, may not pass
        // it.
        const float lowerEdge = Panels().center->ToLocal(Find("SetPanel/ribbon")->ToWorld({0, -38})).y;
        for (int frame = 0; frame < 200; ++frame) {
            if (frame % 30 == 0) Tip("toast");
            Frames(1);
            for (const Ref<TipsPanel>& toast : *Panels().center->GetBelow<TipsPanel>(Node::Include::Active))
                ASSERT_LE(toast->GetNode()->Position().y + toast->spBg->Height() / 2, lowerEdge) << touched;
        }
        Panels().Destroy(PANEL_ID::SetPanel);
        Frames(200);
    }
}

TEST_F(SharedPopupsTest, AnItemsOwnPictureChangesNothing) {
    Ref<PackageVo> owned = New<PackageVo>();
    owned->recordId = 4200001;
    owned->num = 12;
    Ref<BuyPanel> popup = Open<BuyPanel>();
    popup->Create(owned);
    // Gives the picture time to arrive, as the checks are about the state after that.
    Frames(20);
    EXPECT_FALSE(popup->icon->GetNode()->Get<TouchArea>()->Enabled());
    EXPECT_TRUE(popup->txtName->Gradient());  // else its rarity's colour does not show
    EXPECT_EQ(popup->txtName->TextColor(), Color::White());
}

TEST_F(SharedPopupsTest, AHerbAmongTheRewardsOfAnEventLeadsToTheStill) {
    Open<BasePanel>(PANEL_ID::Active7Panel);
    Ref<PackageVo> herb = New<PackageVo>();
    herb->recordId = 4000002;
    Open<BuyPanel>()->Create(herb);
    // The button leads to another panel and must also close the event's panel, which would
    // otherwise stay open behind it.
    Tap("BuyPanel/btnLianZhi");
    Frames(3);
    EXPECT_TRUE(IsOpen(PANEL_ID::LianZhiPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::Active7Panel));
}

TEST_F(SharedPopupsTest, RewardsShowTheirNamesKeepToTheirCellsAndFlyUntouched) {
    // Gold has a count beyond 32 bits, which must be printed in full. A second reward gives it a
    // neighbour.
    Data().tipData->param2 = "1|0|9000000000#5|4000005|2";
    Ref<GetRewardPanel> popup = Open<GetRewardPanel>();
    Ref<DropItem> gold = popup->GetNode()->GetFirstBelow<DropItem>();
    EXPECT_EQ(Shown(gold->GetNode()), "9000000000\n" + Tr("JB0001"));
    // 120 / 0.8 is 150, the widest that the printed count may be without reaching into the next
    // cell.
    constexpr float Pitch = 120 / 0.8f;
    EXPECT_LE(gold->txtNum->PrintedSize().x, Pitch);
    EXPECT_GT(gold->txtNum->PrintedSize().y, 24);  // large enough to read

    popup->ClickCloseBg(nullptr);
    Frames(3);
    // Closing the reward panel sends icons flying in a panel of their own. They must not catch
    // touches meant for what lies below them.
    Ref<DropItem> flying = Panels().GetPanelById(PANEL_ID::DropItemFlyPanel)->GetFirstBelow<DropItem>();
    ASSERT_TRUE(flying);
    EXPECT_FALSE(flying->GetNode()->Get<TouchArea>()->Enabled());
}

TEST_F(SharedPopupsTest, TheLevelUpPanelGoesAtATouch) {
    Ref<Node> panel = Panels().CreateRoleUpPanel();
    Tap("RoleUpPanel/shade");
    // The reference is false once the panel is destroyed, so no id is needed here.
    EXPECT_FALSE(panel);
}

TEST_F(SharedPopupsTest, TheScriptTestPanelOpensUnderTheIdThatItIsGiven) {
    Ref<Node> panel = Panels().AddLuaPanel(1100, "Prefabs/testLuaPanel", UIManager::OwnLayer);
    ASSERT_TRUE(panel);
    EXPECT_EQ(Panels().GetPanelById(1100), panel);
    Panels().DestroyInt(1100);
}

TEST_F(SharedPopupsTest, AQuestionStaysInALayerBesideAPanelThatHasNone) {
    // This panel is opened with a parameter, 9, and must not draw the question out of layer 2.
    Panels().Create(static_cast<int>(PANEL_ID::BoxInfoPanel), 9);
    Confirm("Sure?", nullptr);
    EXPECT_EQ(Panels().nowConfirmPanel->nowLayer, 2);
}
