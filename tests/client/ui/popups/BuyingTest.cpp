/*
 * Checks the panels in which a player uses, looks at or buys goods. The constructor sets the
 * player's level and diamonds in the shared Data, and a test that needs other values sets them
 * before it taps. A test opens a panel, fills it with Create or CreateConfirm, and then looks at
 * its texts and sizes, the tip shown, the message sent or the values given to a callback.
 */
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/BoxInfoPanel.h"
#include "client/ui/popups/BuyBoxInfoPanel.h"
#include "client/ui/popups/BuyDaTiTimePanel.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/GetRewardPanel.h"
#include "tests/client/ui/GoodsTest.h"

class BuyingTest : public GoodsTest {
public:
    BuyingTest() {
        Data().roleVo->level = 7;
        Data().roleVo->rmb = 100;
    }

    static Ref<PackageVo> Owned(int item, int count) {
        Ref<PackageVo> owned = New<PackageVo>();
        owned->recordId = item;
        owned->num = count;
        return owned;
    }
    Ref<BuyPanel> Look(int item, int count) {
        Ref<BuyPanel> panel = Panels().Open<BuyPanel>();
        panel->Create(Owned(item, count));
        Frames();
        return panel;
    }
};

TEST_F(BuyingTest, ThePlayerChoosesHowManyToUse) {
    Ref<BuyPanel> panel = Look(4400001, 3);
    EXPECT_EQ(panel->txtName->GetText(), "quiz box");
    EXPECT_EQ(panel->txtNum->GetText(), "3");
    struct {
        Ref<Node> button;
        const char* shown;
    } steps[] = {{panel->btnSmall, "1"}, {panel->btnBig, "2"}, {panel->btnBig, "3"}, {panel->btnBig, "3"},
                 {panel->btnSmall, "2"}, {panel->btnMin, "1"}, {panel->btnMax, "3"}};
    // The steps share one panel, so each number follows from the one before. The count stays from
    // 1 to the 3 owned: pressing btnBig at 3 leaves 3.
    for (auto& step : steps) {
        Tap(step.button);
        EXPECT_EQ(panel->txtUseNum->GetText(), step.shown) << step.button->Name();
    }
    Tap(panel->btnUse);
    EXPECT_EQ(Sent({"operate", "recordId", "num"}), "2 4400001 3");
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyPanel));

    // What was in the quiz boxes names them, once.
    Data().tipData->param2 = "1|0|5";
    Ref<GetRewardPanel> rewards = Panels().Open<GetRewardPanel>();
    // The 3 is the number of boxes just used, not the 5 of the reward entry.
    EXPECT_EQ(rewards->txtItemNum->GetText(), Tr("dishiwupi0251", 3));
    EXPECT_TRUE(rewards->txtItemNum->GetNode()->Active());
    rewards->DirectShowView();
    EXPECT_FALSE(rewards->txtItemNum->GetNode()->Active());
}

TEST_F(BuyingTest, SomeItemsCannotBeUsedNow) {
    Data().roleVo->level = 6;
    Tap(Look(4400001, 3)->btnUse);
    EXPECT_EQ(Tips(), Tr("diqipi0157", 7));
    EXPECT_TRUE(IsOpen(PANEL_ID::BuyPanel));
    // A seed needs a home.
    Data().jiaYuanModel->jieIndex = 0;
    Tap(Look(4200001, 1)->btnUse);
    EXPECT_EQ(Tips(), Tr("dishipi0169"));
    EXPECT_FALSE(IsOpen(PANEL_ID::JiaYuanPanel));
    Data().jiaYuanModel->jieIndex = 1;
    // Replaces the panel's Create by a script that only notes its argument, so the test can see
    // that it was given 0.
    Scripts::Run("hotfix(JiaYuanPanel, 'Create', function(self, whose) note('home ' .. tostring(whose)) end)", "home");
    Tap(Panels().GetPanelById(PANEL_ID::BuyPanel)->Get<BuyPanel>()->btnUse);
    EXPECT_TRUE(IsOpen(PANEL_ID::JiaYuanPanel));
    EXPECT_TRUE(IsOpen(PANEL_ID::JiaYuanFarmPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyPanel));
    EXPECT_EQ(noted, std::vector<std::string>{"home 0"});
    // The ids of both items begin with 4, so a request to use either would show a 4 here.
    EXPECT_EQ(Sent({"recordId"}).find("4"), std::string::npos) << "nothing was used";
}

TEST_F(BuyingTest, EveryRewardHasAName) {
    struct {
        const char* entry;
        std::string name, desc;
    } cases[] = {{"1|0|5", Tr("JB0001"), Tr("dibapi0004")},
                 {"41|200007|1", Tr("dishiwupi0232"), Tr("dishiwupi0233", 1)},
                 {"44|200010|1", Tr("dishiwupi0238"), Tr("dishiwupi0233", "4-16")},
                 {"47|3|1", Tr("dishiwupi0245"), Tr("dishiwupi0246")},
                 {"39|7|1", "a lamp", Tr("dishipi0172")},
                 {"39|999|1", "a lamp", Tr("dishipi0172")},  // unknown: nothing new
                 {"99|1|1", "a lamp", Tr("dishipi0172")}};
    Ref<BuyPanel> panel = Panels().Open<BuyPanel>(PANEL_ID::BuyPanel2);
    // The order matters: one panel takes all entries, and an unknown one leaves the texts as they
    // were, so the last two show the lamp only because it came just before them.
    for (auto& expected : cases) {
        panel->Create(std::string(expected.entry));
        EXPECT_EQ(panel->txtName->GetText(), expected.name) << expected.entry;
        EXPECT_EQ(panel->txtDesc->GetText(), expected.desc) << expected.entry;
    }
    EXPECT_FALSE(panel->btnUse && panel->btnUse->Active());
}

TEST_F(BuyingTest, ABoxGrowsWithItsContents) {
    Ref<BuyBoxInfoPanel> panel = Panels().Open<BuyBoxInfoPanel>();
    panel->Create(Owned(4300005, 2), true);
    EXPECT_EQ(panel->widgetIconBg->Height(), 551);
    EXPECT_EQ(panel->groupBtn->Position().y, 0);
    // The buttons take 125 of the background's height: it is 727 with them and 602 without.
    EXPECT_EQ(panel->widgetBg->Height(), 727);
    int shown = 0;
    for (const Ref<DropItem>& icon : *panel->icons) shown += icon->GetNode()->Active();
    EXPECT_EQ(shown, 5);
    panel->Create(Owned(4300005, 2), false);
    EXPECT_EQ(panel->widgetBg->Height(), 602);
    EXPECT_FALSE(panel->groupBtn->Active());
}

TEST_F(BuyingTest, APreviewStandsInLinesOfThree) {
    Ref<BoxInfoPanel> panel = Panels().Open<BoxInfoPanel>();
    // The empty entry between the two # is skipped, which leaves two drops. Two are 100 + 150 =
    // 250 wide, three 100 + 2 * 150 = 400. The group stands at (-125, 60), half its width and
    // height from the middle, which centres it.
    panel->Create("1|0|1##3|0|2");
    EXPECT_EQ(panel->groupDrop->Width(), 250);
    EXPECT_EQ(panel->groupDrop->Height(), 120);
    EXPECT_EQ(panel->groupDrop->GetNode()->Position(), Vector3(-125, 60, 0));
    EXPECT_FALSE(panel->drops->At(2)->GetNode()->Active());
    panel->Create("1|0|1#1|0|2#1|0|3#1|0|4#1|0|5#1|0|6#1|0|7");
    EXPECT_EQ(panel->groupDrop->Width(), 400);
    EXPECT_EQ(panel->groupDrop->Height(), 240);
    // Index 4 is the second drop of the second line: one step of 150 to the right and one of 120
    // down.
    EXPECT_EQ(panel->drops->At(4)->GetNode()->Position(), Vector3(150, -120, 0));
    EXPECT_EQ(panel->drops->At(4)->num, 5);
}

TEST_F(BuyingTest, AttemptsMustCostLessThanThePlayerHas) {
    std::vector<int> bought;
    auto buy = [&](Value count) { bought.push_back(count.Get<int>()); };
    auto open = [&](const char* word) {
        Ref<BuyTimePanel> panel = Panels().Open<BuyTimePanel>();
        panel->CreateConfirm(50, buy, 2, word);
        Frames();
        return panel;
    };
    Ref<BuyTimePanel> panel = open("");
    // This panel starts at the most allowed, 2 * 50 = 100. That equals what the player has, and
    // the price must stay below it, so OK closes the panel without calling buy.
    EXPECT_EQ(panel->txtDesc->GetText(), Tr("diqipi0158", 100));
    Tap(panel->btnOK);  // all of the 100 diamonds
    EXPECT_TRUE(bought.empty());
    EXPECT_EQ(Tips(), Tr("diwupi0107"));
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyTimePanel));

    panel = open("");
    for (int press = 0; press < 3; ++press) Tap(panel->imgSmall);
    EXPECT_EQ(panel->txtNum->GetText(), "1");
    Tap(panel->btnOK);
    EXPECT_EQ(bought, std::vector{1});

    // With "fights" the count starts at 1 and stops at 2. Cancel must not call buy, so bought
    // stays as it was.
    panel = open("fights");
    EXPECT_EQ(panel->txtNum->GetText(), "1");
    for (int press = 0; press < 3; ++press) Tap(panel->imgAdd);
    EXPECT_EQ(panel->txtNum->GetText(), "2");
    Tap(panel->btnCancel);
    EXPECT_EQ(bought, std::vector{1});
}

TEST_F(BuyingTest, TheQuizTakesItsOwnCurrency) {
    std::string bought;
    Ref<BuyDaTiTimePanel> panel = Panels().Open<BuyDaTiTimePanel>();
    panel->CreateConfirm(
        500,
        [&](Value chosen) {
            // The callback gets the given list with the chosen count added at the end: 2, 4000003,
            // then 3.
            for (int number : *chosen.Get<Ref<List<int>>>()) bought += std::to_string(number) + " ";
        },
        3, New<List<int>>(std::initializer_list<int>{2, 4000003}), 4000003);
    Frames();
    // The price is 3 * 500 = 1500. The player's 100 diamonds do not limit it, as another currency
    // pays.
    EXPECT_EQ(panel->txtDesc->GetText(), Tr("dishiwupi0223", "1500 " + Tr("dishiwupi0227"), 3));
    Tap(panel->btnOK);
    EXPECT_EQ(bought, "2 4000003 3 ");
}
