/*
 * Follows rewards from their text, "type|id|count" joined by "#", to the icons, rows and panels
 * that show them. A reward text is parsed and merged, the merged entries become icons in rows, and
 * closing a panel hands icons over to a separate panel in which they fly away. The full reward
 * panel takes its rewards from the shared result in tipData, so tests fill that before they open
 * it; the light panel is also given its text through Create. Hero, item and equipment names such
 * as "Ann" or "hat" come from the goods that the base fixture provides.
 */
#include "client/core/Tools.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/BuyBoxInfoPanel.h"
#include "client/ui/popups/BuyPanel.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/DropItemPanel.h"
#include "client/ui/rewards/GetRewardLightPanel.h"
#include "client/ui/rewards/GetRewardPanel.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardRows.h"
#include "engine/assets/Template.h"
#include "tests/client/ui/GoodsTest.h"

class RewardsTest : public GoodsTest {
public:
    // Builds an icon from the real template and runs a frame before returning it, so its widgets
    // can be read at once. An entry that cannot be shown still returns an icon, one that is not
    // live.
    Ref<DropItem> Icon(const std::string& entry) {
        Ref<Node> node = Tools::CreateGameObject("UI/PublicPanel/DropItem", page, {}, {1, 1, 1});
        node->Get<DropItem>()->Create(entry);
        Frames();
        return node->Get<DropItem>();
    }
    // Overwrites the one shared result, so whatever a former call left there is gone. The request
    // number matters: some panels choose what to show by it.
    static void SetResult(const char* rewards, int request = 5, int type = 1, int param1 = 0) {
        Ref<ResponseSuccessData> result = Data().tipData;
        result->successType = type;
        result->param1 = param1;
        result->param2 = rewards;
        result->requestId = request;
    }
    int FlyingIcons() {
        // No panel counts as 0 icons, so a 0 alone does not tell whether the flight's panel is
        // still open.
        Ref<Node> layer = Panels().GetPanelById(PANEL_ID::DropItemFlyPanel);
        return layer ? layer->GetBelow<DropItem>()->Count() : 0;
    }

    // Made while the fixture is constructed, after its base, because it needs the center node.
    // Icons that tests create hang below it.
    Ref<Node> page = Template::Read("page: ClipPanel clipping=no depth=29000", "page.ui")->Instantiate(Panels().center);
};

TEST_F(RewardsTest, AnIconShowsWhatItsEntryTells) {
    Data().weiMianZhanModel->data->zhenying = 2;
    // An entry of two fields, "1|500", has its count in second place, and a count that is no
    // number becomes 0. Items 4000036 to 4099999 use hero pictures, their neighbours 4000035 and
    // 4100000 do not. Equipment and heroes hide a count of 1 but show 2 or 3, while "39|7|1" shows
    // its 1.
    struct {
        const char* entry;
        std::string name, count, picture, frame;
        bool countShown;
    } cases[] = {
        {"1|500", Tr("JB0001"), "500", "PublicIcon jinbibi01", "lan", true},
        {"3|0|1200", Tr("xuezhan0038"), "1200", "PublicIcon rmb", "cheng", true},
        {"1|0|9000000000", Tr("JB0001"), "9000000000", "PublicIcon jinbibi01", "lan", true},
        {"1|0|many", Tr("JB0001"), "0", "PublicIcon jinbibi01", "lan", true},
        {"45|0|1", Tr("chengjiu0002"), "1", "PublicIcon icon_wmch_09", "lan", true},
        {"5|4000035|2", "below", "2", "PublicIcon below", "lan", true},
        {"5|4000036|2", "first figure", "2", "HeroIcon first figure", "lan", true},
        {"5|4099999|2", "last figure", "2", "HeroIcon last figure", "lan", true},
        {"5|4100000|2", "above", "2", "PublicIcon above", "lan", true},
        {"6|10|1", "hat", "1", "EquipIcon hat", "zi", false},
        {"6|11|2", "crown", "2", "EquipIcon crown", "cheng", true},
        {"8|80|1", "Ann", "1", "HeroIcon Ann", "hong", false},
        {"8|81|3", "Ben", "3", "HeroIcon Ben", "lv", true},
        {"39|7|1", "a lamp", "1", "JiaYuan ZhuangBan/lamp-1", "zi", true},
    };
    for (auto& expected : cases) {
        // Emptied for each entry, so the comparison also fails when an icon asks for more than one
        // picture.
        pictures.clear();
        Ref<DropItem> icon = Icon(expected.entry);
        SCOPED_TRACE(expected.entry);
        EXPECT_EQ(icon->txtName->GetText(), expected.name);
        EXPECT_EQ(icon->txtNum->GetText(), expected.count);
        EXPECT_EQ(icon->txtNum->Live(), expected.countShown);
        EXPECT_EQ(pictures, std::vector{expected.picture});
        EXPECT_EQ(icon->equipBg->SpriteName(), "img_public_wpk" + expected.frame);
        // The test data name a hero figure "figure" in the picture, which here decides whether the
        // extra frame is expected.
        EXPECT_EQ(icon->laxiangkuang->Live(), expected.picture.find("figure") != std::string::npos);
    }
    // Announced beforehand, since the entries below are reported as problems: an empty one, one
    // without a count and one whose type is no number.
    ExpectProblem("no reward: ");
    for (const char* nothing : {"", "1", "coins|0|5"}) EXPECT_FALSE(Icon(nothing)->Live()) << nothing;
}

TEST_F(RewardsTest, AHeroWearsHisGradeAndIsHeard) {
    Ref<DropItem> icon = Icon("8|80|1");
    EXPECT_TRUE(icon->imgColor->Live());
    EXPECT_EQ(icon->imgColor->SpriteName(), "sss");
    EXPECT_EQ(icon->audioName, "31_ObtainSSS");
    // The same icon is filled again, so the grade of the first hero must be taken away and not
    // merely left unset.
    icon->Create("8|81000043|1");
    EXPECT_FALSE(icon->imgColor->Live());
    // The parts lie above the cell, wherever the cell lies.
    Ref<Node> node = Tools::CreateGameObject("UI/PublicPanel/DropItem", page, {}, {1, 1, 1});
    // The count's own depth of 2 is added to the cell's 7, which gives 9 once the frames have
    // passed.
    node->Get<Widget>()->Depth(7);
    node->Get<DropItem>()->txtNum->Depth(2);
    Frames(2);
    EXPECT_EQ(node->Get<DropItem>()->txtNum->Depth(), 9);
}

TEST_F(RewardsTest, ATouchedIconTellsMore) {
    ExpectProblem("Heros/Figure(Ann)");  // nobody drew this hero
    // Entries with an unknown id, and the hero 81000043, open nothing at all.
    struct {
        const char* entry;
        PANEL_ID opened;
    } cases[] = {{"1|0|5", PANEL_ID::BuyPanel2},
                 {"5|4000001|1", PANEL_ID::BuyPanel},
                 {"5|4300005|1", PANEL_ID::BuyBoxInfoPanel},
                 {"6|10|1", PANEL_ID::EquipInfoPanel},
                 {"8|80|1", PANEL_ID::HeroInfoPanel},
                 {"8|81000043|1", PANEL_ID::NONE},
                 {"6|999|1", PANEL_ID::NONE},
                 {"5|999|1", PANEL_ID::NONE}};
    for (auto& expected : cases) {
        // Cleared before each touch, so an entry that opens nothing is not credited with the last
        // panel.
        Panels().nowId = 0;
        Ref<DropItem> icon = Icon(expected.entry);
        Click(icon->GetNode());
        EXPECT_EQ(static_cast<PANEL_ID>(Panels().NowPanelId()), expected.opened) << expected.entry;
        // It is a look at the thing, not the thing itself.
        if (Ref<Node> panel = Panels().GetPanelById(Panels().NowPanelId()))
            if (Ref<UseItemPanel> item = panel->Get<UseItemPanel>()) {
                EXPECT_FALSE(item->btnUse && item->btnUse->ActiveInTree()) << expected.entry;
            }
        // Closes what the touch opened and removes the icon, so the next click meets neither.
        Panels().ClearMainUpPanel(0);
        icon->GetNode()->Destroy();
        Frames();
    }
}

TEST_F(RewardsTest, AnIconInAReusedRowShowsItsCountAgain) {
    Ref<DropItem> icon = Icon("8|80|1");
    EXPECT_FALSE(icon->txtNum->Live());
    icon->Create("3|0|50");
    EXPECT_TRUE(icon->txtNum->Live());
    // A template that shows no counts keeps to it.
    icon->txtNum->GetNode()->Active(false);
    for (const char* entry : {"8|80|1", "3|0|50"}) icon->Create(entry);
    EXPECT_FALSE(icon->txtNum->GetNode()->Active());
}

TEST_F(RewardsTest, EqualRewardsCountTogether) {
    // Currency is summed over all ids and gets minus its type as id: 100 and 50 of type 1 become
    // "1|-1|150". Other rewards are summed only when type and id agree, in the order of their
    // first appearance. Broken entries drop out without spoiling the rest.
    struct {
        const char *rewards, *merged;
    } cases[] = {
        {"1|0|100#1|0|50#5|4000001|2#5|4000001|3", "1|-1|150 5|4000001|5 "},
        {"", ""},
        {"1|500##x|1|1#5|y|1#3|0|1", "3|-3|1 "},
        {"1|0|3000000000#1|7|3000000000", "1|-1|6000000000 "},
        {"39|7|1#39|8|1#39|7|1", "39|7|2 39|8|1 "},  // decorations keep what tells them apart
        {"5|80|1#8|80|1", "5|80|1 8|80|1 "},         // an item is no hero of the same number
    };
    for (auto& expected : cases) {
        std::string merged;
        for (const std::string& entry : *RewardRows::Merge(expected.rewards)) merged += entry + " ";
        EXPECT_EQ(merged, expected.merged) << expected.rewards;
    }
}

TEST_F(RewardsTest, WhatWasWonFliesHomeWhenThePanelCloses) {
    // Six different rewards, one more than a row holds, so the hero 80 begins the second row.
    SetResult("1|0|100#5|4000001|1#5|4000002|1#6|10|1#6|11|1#8|80|1");
    Ref<GetRewardPanel> panel = Panels().Open<GetRewardPanel>();
    Frames();
    ASSERT_EQ(panel->bars->Count(), 2);
    EXPECT_EQ(panel->bars->At(1)->items->At(0)->itemId, 80);
    EXPECT_EQ(panel->imgZhanDouShengLi->Height(), 645);
    EXPECT_EQ(panel->groupBtm->Position().y, -140);
    EXPECT_EQ(panel->rewardGroup->Height(), 228);
    // The result handler shows the panel again: the rows are there once.
    panel->DirectShowView();
    Frames();
    EXPECT_EQ(panel->rewardGroup->GetNode()->GetBelow<BattleResultBar>()->Count(), 2);
    // A payment that arrives meanwhile joins what is shown.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":0,"c":"3|0|60","d":1054)");
    EXPECT_EQ(panel->rewardNum, 7);

    // The home's experience comes as a result of its own.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":26,"b":2,"c":"30","d":26)");
    EXPECT_FALSE(panel->txtJiaYuanJingYan->Live());
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":26,"b":3,"c":"30","d":26)");
    EXPECT_TRUE(panel->txtJiaYuanJingYan->Live());
    EXPECT_EQ(panel->txtJiaYuanJingYan->GetText(), Tr("dishiwupi0250") + "30");

    panel->ClickCloseBg(nullptr);
    Frames(2);
    EXPECT_FALSE(IsOpen(PANEL_ID::GetRewardPanel));
    // Of the seven rewards, gold and diamonds are not counted here, which leaves the three other
    // kinds' five icons: two items, two pieces of equipment and a hero.
    EXPECT_EQ(FlyingIcons(), 5);  // the coins fly as a swarm
    Seconds(1.5f);
    EXPECT_EQ(FlyingIcons(), 0);
    // The panel outlives its icons for a moment and closes within the next second.
    EXPECT_TRUE(IsOpen(PANEL_ID::DropItemFlyPanel));
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::DropItemFlyPanel));
}

TEST_F(RewardsTest, LightRewardsStandTogetherAndThenLeave) {
    SetResult("8|80|1#5|4000001|1", 32);
    Ref<GetRewardLightPanel> panel = Panels().Open<GetRewardLightPanel>();
    panel->Create("8|80|1#5|4000001|1");
    Frames();
    EXPECT_EQ(panel->rewardGroup->GetNode()->GetBelow<BattleResultBar>()->Count(), 1);
    // The rewards wait for about a second before they fly. The second Create comes after 0.9
    // seconds and starts the wait anew, so nothing has left after another 0.9, but all have after
    // 0.2 more.
    Seconds(0.9f);
    EXPECT_EQ(FlyingIcons(), 0);
    panel->Create("5|4000001|2");
    Frames();
    EXPECT_EQ(panel->rewardGroup->GetNode()->GetBelow<BattleResultBar>()->Count(), 1);
    Seconds(0.9f);
    EXPECT_EQ(FlyingIcons(), 0);
    Seconds(0.2f);
    EXPECT_EQ(panel->rewardGroup->GetNode()->GetBelow<BattleResultBar>()->Count(), 0);
    // Three rewards were named, but two of them are the same item, so two icons fly.
    EXPECT_EQ(FlyingIcons(), 2);
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::GetRewardLightPanel));
}

TEST_F(RewardsTest, ABoughtStarGetsAScreenOfItsOwn) {
    // Replaces the script's function that shows a won hero with one that only notes the name. The
    // call can then be counted without opening that screen.
    Scripts::Run("hotfix(HeroFirstGetManager, 'ShowGetHero', function(self, hero) note(hero.heroName) end)", "stars");
    // Only Ann alone with request 32 gets the special screen. Another request, the hero 81 or a
    // second reward beside her leads to the usual panel.
    struct {
        const char* rewards;
        int request;
        bool star;
    } cases[] = {{"8|80|1", 32, true}, {"8|80|1", 5, false}, {"8|81|1", 32, false}, {"8|80|1#1|0|1", 32, false}};
    for (auto& expected : cases) {
        // Names from the case before would otherwise be counted again.
        noted.clear();
        SetResult(expected.rewards, expected.request);
        Panels().Open<GetRewardLightPanel>()->Create(expected.rewards);
        EXPECT_EQ(IsOpen(PANEL_ID::GetRewardLightPanel), !expected.star) << expected.rewards;
        // The flag is compared as a number: exactly one call when the star is expected, none
        // otherwise.
        EXPECT_EQ(std::count(noted.begin(), noted.end(), "Ann"), expected.star) << expected.rewards;
        Panels().Destroy(PANEL_ID::GetRewardLightPanel);
        Frames();
    }
}

TEST_F(RewardsTest, ASingleRewardFadesAway) {
    Panels().Open<DropItemPanel>()->Create("1|0|5", 0);
    Frames(30);
    EXPECT_TRUE(IsOpen(PANEL_ID::DropItemPanel));
    // Waits for the closing itself, for at most 5 seconds, so the exact length of the fading is
    // left open.
    EXPECT_TRUE(Until([] { return !IsOpen(PANEL_ID::DropItemPanel); }, 5));
}

// Needs no player, as parsing, merging and joining work on the text alone.
TEST(RewardTest, TextsAreReadAndSummedByTypeAndId) {
    // Item 7 and hero 7 stay apart because the type is part of the key. "3|50" has no id and still
    // counts 50, while "4" alone is dropped. The sum of 6000000000 does not fit into 32 bits.
    struct {
        const char *rewards, *merged;
    } cases[] = {
        {"5|7|1#8|7|1#5|7|2", "5|7|3#8|7|1"},
        {"1|0|3000000000#1|9|3000000000", "1|-1|6000000000"},
        {"3|50##x|1|1#5|y|1#4", "3|-3|50"},
    };
    for (auto& expected : cases)
        EXPECT_EQ(Reward::Join(Reward::Merge(Reward::ParseAll(expected.rewards))), expected.merged);
}
