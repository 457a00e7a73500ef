#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/PackageModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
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
        Scripts::Run("hotfix(GameMain, 'Send', function(p) note(p.operate .. ' ' .. p.recordId .. ' ' .. p.num) end)",
                     "sent");
        DataPool::instance->roleVo->level = 7;
        DataPool::instance->roleVo->rmb = 100;
        std::string cells, buttons = R"(
    txtDesc: Label
    txtNum: Label at=0,-40
    btnOK: Button at=150,-200
    btnCancel: Button at=-150,-200
    imgAdd: RoundButton at=100,-100
    imgSmall: RoundButton at=-100,-100
    imgMax: RoundButton at=200,-100
)";
        for (int i = 0; i < 8; ++i) cells += "        cell" + std::to_string(i) + ": DropItem\n";
        WriteTemplate("UI/PublicPanel/BuyTimePanel", "panel: ClipPanel BuyTimePanel" + buttons);
        WriteTemplate("UI/PublicPanel/BuyDaTiTimePanel", "panel: ClipPanel BuyDaTiTimePanel" + buttons);
        WriteTemplate(
            "UI/PublicPanel/BuyBoxInfoPanel",
            "panel: ClipPanel BuyBoxInfoPanel\n    icon: DropItem\n    txtName: Label\n"
            "    txtDesc: Label\n    txtNum: Label\n    groupBtn:\n    widgetBg: Widget\n    widgetIconBg: Widget\n" +
                cells);
    }

    static Ref<PackageVo> Owned(int item, int count) {
        Ref<PackageVo> owned = New<PackageVo>();
        owned->recordId = item;
        owned->num = count;
        return owned;
    }
    Ref<BuyPanel> Look(int item, int count) {
        Ref<BuyPanel> panel = manager->Open<BuyPanel>(PANEL_ID::BuyPanel);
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
    for (auto& step : steps) {
        Click(step.button);
        EXPECT_EQ(panel->txtUseNum->GetText(), step.shown) << step.button->Name();
    }
    Click(panel->btnUse);
    EXPECT_EQ(noted, std::vector<std::string>{"2 4400001 3"});
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyPanel));

    // What was in the quiz boxes names them, once.
    DataPool::instance->tipData->param2 = "1|0|5";
    Ref<GetRewardPanel> rewards = manager->Open<GetRewardPanel>(PANEL_ID::GetRewardPanel);
    EXPECT_EQ(rewards->txtItemNum->GetText(), "dishiwupi02513");
    EXPECT_TRUE(rewards->txtItemNum->GetNode()->Active());
    rewards->DirectShowView();
    EXPECT_FALSE(rewards->txtItemNum->GetNode()->Active());
}

TEST_F(BuyingTest, SomeItemsCannotBeUsedNow) {
    DataPool::instance->roleVo->level = 6;
    Click(Look(4400001, 3)->btnUse);
    EXPECT_EQ(manager->told, std::vector<std::string>{"diqipi01577"});
    EXPECT_TRUE(IsOpen(PANEL_ID::BuyPanel));
    // A seed needs a home.
    DataPool::instance->jiaYuanModel->jieIndex = 0;
    Click(Look(4200001, 1)->btnUse);
    EXPECT_EQ(manager->told.back(), "dishipi0169^");
    EXPECT_FALSE(IsOpen(PANEL_ID::JiaYuanPanel));
    DataPool::instance->jiaYuanModel->jieIndex = 1;
    Scripts::Run("hotfix(JiaYuanPanel, 'Create', function(self, whose) note('home ' .. tostring(whose)) end)", "home");
    Click(manager->GetPanelById(PANEL_ID::BuyPanel)->Get<BuyPanel>()->btnUse);
    EXPECT_TRUE(IsOpen(PANEL_ID::JiaYuanPanel));
    EXPECT_TRUE(IsOpen(PANEL_ID::JiaYuanFarmPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyPanel));
    EXPECT_EQ(noted, std::vector<std::string>{"home 0"});
}

TEST_F(BuyingTest, EveryRewardHasAName) {
    struct {
        const char* entry;
        std::string name, desc;
    } cases[] = {{"1|0|5", "JB0001^", "dibapi0004^"},
                 {"41|200007|1", "dishiwupi0232^", "dishiwupi02331"},
                 {"44|200010|1", "dishiwupi0238^", "dishiwupi02334-16"},
                 {"47|3|1", "dishiwupi0245^", "dishiwupi0246^"},
                 {"39|7|1", "a lamp", "dishipi0172^"},
                 {"39|999|1", "a lamp", "dishipi0172^"},  // unknown: nothing new
                 {"99|1|1", "a lamp", "dishipi0172^"}};
    Ref<BuyPanel> panel = manager->Open<BuyPanel>(PANEL_ID::BuyPanel2);
    for (auto& expected : cases) {
        panel->Create(std::string(expected.entry));
        EXPECT_EQ(panel->txtName->GetText(), expected.name) << expected.entry;
        EXPECT_EQ(panel->txtDesc->GetText(), expected.desc) << expected.entry;
    }
    EXPECT_FALSE(panel->btnUse->Active());
}

TEST_F(BuyingTest, ABoxGrowsWithItsContents) {
    Ref<BuyBoxInfoPanel> panel = manager->Open<BuyBoxInfoPanel>(PANEL_ID::BuyBoxInfoPanel);
    panel->Create(Owned(4300005, 2), true);
    EXPECT_EQ(panel->widgetIconBg->Height(), 551);
    EXPECT_EQ(panel->groupBtn->Position().y, 0);
    EXPECT_EQ(panel->widgetBg->Height(), 727);
    int shown = 0;
    for (const Ref<DropItem>& icon : *panel->icons) shown += icon->GetNode()->Active();
    EXPECT_EQ(shown, 5);
    panel->Create(Owned(4300005, 2), false);
    EXPECT_EQ(panel->widgetBg->Height(), 602);
    EXPECT_FALSE(panel->groupBtn->Active());
}

TEST_F(BuyingTest, APreviewStandsInLinesOfThree) {
    Ref<BoxInfoPanel> panel = manager->Open<BoxInfoPanel>(PANEL_ID::BoxInfoPanel);
    panel->Create("1|0|1##3|0|2");
    EXPECT_EQ(panel->groupDrop->Width(), 250);
    EXPECT_EQ(panel->groupDrop->Height(), 120);
    EXPECT_EQ(panel->groupDrop->GetNode()->Position(), Vector3(-125, 60, 0));
    EXPECT_FALSE(panel->drops->At(2)->GetNode()->Active());
    panel->Create("1|0|1#1|0|2#1|0|3#1|0|4#1|0|5#1|0|6#1|0|7");
    EXPECT_EQ(panel->groupDrop->Width(), 400);
    EXPECT_EQ(panel->groupDrop->Height(), 240);
    EXPECT_EQ(panel->drops->At(4)->GetNode()->Position(), Vector3(150, -120, 0));
    EXPECT_EQ(panel->drops->At(4)->num, 5);
}

TEST_F(BuyingTest, AttemptsMustCostLessThanThePlayerHas) {
    std::vector<int> bought;
    auto buy = [&](Value count) { bought.push_back(count.Get<int>()); };
    auto open = [&](const char* word) {
        Ref<BuyTimePanel> panel = manager->Open<BuyTimePanel>(PANEL_ID::BuyTimePanel);
        panel->CreateConfirm(50, buy, 2, word);
        Frames();
        return panel;
    };
    Ref<BuyTimePanel> panel = open("");
    EXPECT_EQ(panel->txtDesc->GetText(), "diqipi0158100");
    Click(panel->btnOK);  // all of the 100 diamonds
    EXPECT_TRUE(bought.empty());
    EXPECT_EQ(manager->told, std::vector<std::string>{"diwupi0107^"});
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyTimePanel));

    panel = open("");
    for (int press = 0; press < 3; ++press) Click(panel->imgSmall);
    EXPECT_EQ(panel->txtNum->GetText(), "1");
    Click(panel->btnOK);
    EXPECT_EQ(bought, std::vector{1});

    panel = open("fights");
    EXPECT_EQ(panel->txtNum->GetText(), "1");
    for (int press = 0; press < 3; ++press) Click(panel->imgAdd);
    EXPECT_EQ(panel->txtNum->GetText(), "2");
    Click(panel->btnCancel);
    EXPECT_EQ(bought, std::vector{1});
}

TEST_F(BuyingTest, TheQuizTakesItsOwnCurrency) {
    std::string bought;
    Ref<BuyDaTiTimePanel> panel = manager->Open<BuyDaTiTimePanel>(PANEL_ID::BuyDaTiTimePanel);
    Scripts::Run(
        "hotfix(StaticStringPool, 'GetStaticDataVo', function(self, key) return key == 'dishiwupi0223' and '^2 for ^1' "
        "or key end)",
        "texts");
    panel->CreateConfirm(
        500,
        [&](Value chosen) {
            for (int number : *chosen.Get<Ref<List<int>>>()) bought += std::to_string(number) + " ";
        },
        3, New<List<int>>(std::initializer_list<int>{2, 4000003}), 4000003);
    Frames();
    EXPECT_EQ(panel->txtDesc->GetText(), "3 for 1500dishiwupi0227");
    Click(panel->btnOK);
    EXPECT_EQ(bought, "2 4000003 3 ");
}
