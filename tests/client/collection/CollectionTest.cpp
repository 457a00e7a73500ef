#include "client/collection/HeroJuQingPanel.h"
#include "client/collection/bonds/HeroJiBanPanel.h"
#include "client/collection/bonds/HeroTiQuJiBanPanel.h"
#include "client/collection/codex/HeroTuJianPanel.h"
#include "client/collection/skills/HeroSkillPanel.h"
#include "client/collection/skills/SkillRules.h"
#include "client/collection/skins/HeroSkinPanel.h"
#include "client/collection/talents/TianFuBuyPanel.h"
#include "client/collection/talents/TianFuCell.h"
#include "client/collection/talents/TianFuInfoPanel.h"
#include "client/collection/talents/TianFuPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticServerListPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "engine/ui/TouchArea.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int Isolde = 80600001, OneSkillHero = 80100001;

class CollectionTest : public PlayerTest {
protected:
    static Ref<HeroVo> Hero(int templateId) { return Data().heroModel->GetHeroByTemplateId(templateId)->First(); }
    static Ref<StaticHeroTianFuVo> Talent(int id) { return Tables().staticTianFuPool->GetStaticDataVo(id); }

    void SetPoints(int points) { Server("state(RESPONSE_TIANFU).hadTianFuDianShu = " + std::to_string(points)); }

    /// "100001x5 100003x2".
    std::string TalentsSent() {
        std::vector<std::string> runs;
        std::vector<Ref<Json>> requests = SentRequests();
        for (size_t first = 0, end = 0; first < requests.size(); first = end) {
            int id = requests[first]->Int("id");
            while (end < requests.size() && requests[end]->Int("id") == id) ++end;
            runs.push_back(std::to_string(id) + "x" + std::to_string(end - first));
        }
        return Text::Join(runs, " ");
    }
};

// Levels 2, 3 and 4 of the first price list cost 120, 140 and 180.
TEST_F(CollectionTest, OneKeyAddsUndiscountedPricesAndThenDiscountsTheSum) {
    const struct {
        int gold, discount, heroLevel, price;
    } cases[] = {{119, 0, 10, 0},    {120, 0, 10, 120}, {439, 0, 10, 260}, {440, 0, 10, 440},
                 {439, 20, 10, 208}, {9999, 0, 3, 260}, {9999, 0, 1, 0}};
    for (const auto& each : cases) {
        Data().roleVo->gold = each.gold;
        Data().tianfuModel->upskill_goldprice_percent = each.discount;
        EXPECT_EQ(SkillRules::OneKeyPrice(1, 1, each.heroLevel), each.price) << each.gold << " " << each.discount;
    }
}

TEST_F(CollectionTest, ExactGoldRaisesASkillButShowsNoDot) {
    Server("role().g = 120");
    HeroSkillPanel::OpenFor(Hero(Isolde));
    Frames(2);
    EXPECT_FALSE(Find("zhudongSkill/redpoint"));
    Tap("zhudongSkill/btnUp");
    EXPECT_EQ(Sent({"skillId", "operate"}), "62600001 1");
    Server("role().g = 119");
    Tap("zhudongSkill/btnUp");
    EXPECT_EQ(Sent(), "");
    EXPECT_EQ(Tips(), Tr("diqipi0007"));
}

TEST_F(CollectionTest, OneKeyWaitsForItsAnswerAlsoIfThatChangesNothing) {
    HeroSkillPanel::OpenFor(Hero(Isolde));
    Frames(2);
    auto press = [&] {
        Tap("zhudongSkill/btnYiJian");
        return Sent({"operate"});
    };
    EXPECT_EQ(press(), "4");
    Receive(Opcodes::RESPONSE_ROLE_HERO_INFO, R"("heros":[],"rId":-1)");
    EXPECT_EQ(press(), "");
    Receive(Opcodes::RESPONSE_ROLE_HERO_INFO, R"("heros":[],"rId":14)");
    EXPECT_EQ(press(), "4");
}

TEST_F(CollectionTest, AHeroWithOneSkillHasBondCellsAndNoPassiveRows) {
    HeroSkillPanel::OpenFor(Hero(OneSkillHero));
    Frames(2);
    EXPECT_TRUE(Find("zhudongSkill"));
    EXPECT_FALSE(Find("beidongSkill0"));
    EXPECT_FALSE(Find("zhuanjingSkill"));
    Open<HeroJiBanPanel>()->Create(Hero(OneSkillHero));
    EXPECT_EQ(Shown("HeroJiBanPanel/cell4/skill"), "");
    EXPECT_NE(Shown("HeroJiBanPanel/cell4/txtAttribute"), "");
}

// Every step costs one point. Talent 5 needs 3, which needs 1.
TEST_F(CollectionTest, PrerequisitesAreBoughtFromTheRootForAsLongAsThePointsLast) {
    Open<TianFuInfoPanel>()->Create(Talent(100005));
    const std::pair<int, const char*> cases[] = {
        {0, ""}, {7, "100001x5 100003x2"}, {10, "100001x5 100003x5"}, {11, "100001x5 100003x5 100005x1"}};
    for (auto [points, requests] : cases) {
        SetPoints(points);
        Tap("btnLevelUp");
        EXPECT_EQ(TalentsSent(), requests) << points;
    }
}

TEST_F(CollectionTest, TheChainKeepsDuplicatesAndEndsInACircle) {
    auto chain = [](int id) {
        Ref<List<int>> ids = NewList();
        TianFuCell::GetTianFuList(id, ids);
        std::string text;
        for (int each : *ids) text += std::to_string(each % 10);
        return text;
    };
    auto needs = [](int id, std::initializer_list<int> needed) {
        return std::exchange(Talent(id)->qianzId, New<List<int>>(needed));
    };
    Ref<List<int>> one = needs(100006, {100004, 100005});
    EXPECT_EQ(chain(100006), "421531");
    Talent(100006)->qianzId = one;
    one = needs(100001, {100005});
    EXPECT_EQ(chain(100005), "31");
    Talent(100001)->qianzId = one;
}

TEST_F(CollectionTest, AnAttributeRowTakesBackWhatTheServerNeverAnswers) {
    SetPoints(3);
    Open<TianFuPanel>();
    Tap("tab5");
    Tap("row1/btnMax");
    EXPECT_EQ(TalentsSent(), "100026x3");
    EXPECT_EQ(Shown("row1/txtLevel"), "Lv.3");
    Seconds(18);
    EXPECT_EQ(Shown("row1/txtLevel"), "Lv.0");
    Tap("row1/btnLevelUp");
    EXPECT_EQ(TalentsSent(), "100026x1");
}

TEST_F(CollectionTest, AnAttributeRowTakesBackLevelsThatALaterReportLacks) {
    SetPoints(3);
    Open<TianFuPanel>();
    Tap("tab5");
    Tap("row1/btnMax");
    SetPoints(2);
    Seconds(18);
    EXPECT_EQ(Shown("row1/txtLevel"), "Lv.0");
    EXPECT_EQ(Data().tianfuModel->hadTianFuDianShu, 2);
}

TEST_F(CollectionTest, AResetTakesTheSkillThatWasAskedAbout) {
    Server("heroes.main().skills = {{a = 66000001, b = 2, c = true}}");
    Panels().Create(PANEL_ID::MainRoleSkillPanel);
    Frames(2);
    Tap("HeroSkillBar/btnReset");
    Server("table.insert(heroes.main().skills, 1, {a = 66000002, b = 2, c = true})");
    Agree();
    EXPECT_EQ(Sent({"skillId", "operate"}), "66000001 6");
}

TEST_F(CollectionTest, ATalentPointIsNotBoughtTwiceByADoubleTap) {
    Server("give(reward(REWARD.vip_exp, 5000))");
    Open<TianFuBuyPanel>();
    Tap("btnBuy");
    Tap("btnBuy");
    EXPECT_EQ(Sent({"operate"}), "1");
}

TEST_F(CollectionTest, OneKeyExtractionGoesInHundredsAndSparesTheOpenHero) {
    Server("for _ = 1, 238 do heroes.add(80100002) end");  // beside the veteran's thirteen common heroes
    Ref<HeroVo> open = Hero(OneSkillHero);
    Open<HeroTiQuJiBanPanel>()->Create(open);
    Tap("btnYiJian");
    Agree();
    std::vector<size_t> sizes;
    for (const std::string& request : Text::Split(Sent({"lianhuaHeros"}), "; ")) {
        std::vector<std::string> indexes = Text::Split(request.substr(1, request.size() - 2), ",");
        EXPECT_EQ(std::count(indexes.begin(), indexes.end(), std::to_string(open->index)), 0);
        sizes.push_back(indexes.size());
    }
    EXPECT_EQ(sizes, (std::vector<size_t>{100, 100, 50}));
}

TEST_F(CollectionTest, TheAdvancedHallsShowFromTheSixthRebirthAndOpenFromTheSeventh) {
    for (int rebirths : {5, 6, 7}) {
        Server("player.set_rebirths(" + std::to_string(rebirths) + ")");
        Ref<HeroTuJianPanel> panel = Open<HeroTuJianPanel>();
        EXPECT_EQ(static_cast<bool>(Find("tabGaoJi")), rebirths >= 6);
        if (rebirths >= 6) Tap("tabGaoJi");
        EXPECT_EQ(Tips(), rebirths == 6 ? Tr("dishiwupi0041") : "");
        EXPECT_EQ(panel->nowType, rebirths == 7 ? HeroTuJianPanel::AdvancedTab : HeroTuJianPanel::CodexTab);
        Tap("HeroTuJianPanel/btnCloseBg");
    }
}

TEST_F(CollectionTest, NoSkinIsOrderedAtAMalformedPayAddress) {
    Open<HeroSkinPanel>()->Create(Hero(Isolde));
    Tap("HeroSkinBar[2]");
    Frames(30);
    NativeCalls();
    std::string host = std::exchange(Data().staticServerListVo->ip, "example.org/other?");
    ExpectProblem("no purchase");
    Tap("btnBuyRMB");
    EXPECT_EQ(NativeCalls(), "");
    Data().staticServerListVo->ip = host;
    Tap("btnBuyRMB");
    EXPECT_NE(NativeCalls(), "");
}

TEST_F(CollectionTest, ALongStoryTurnsByWholeLines) {
    Ref<StaticHeroVo> hero = New<StaticHeroVo>();
    hero->icon = Tables().staticHeroPool->GetStaticDataVo(Isolde)->icon;
    hero->juqing = Text::Join(std::vector<std::string>(36, "line"), "\n");
    Ref<HeroJuQingPanel> panel = Open<HeroJuQingPanel>();
    panel->Create(hero);
    EXPECT_EQ(panel->allPage, 2);
    Tap("btnUp");
    EXPECT_EQ(Shown("txtPage"), "2");
    EXPECT_FALSE(panel->boxUp->Enabled());
    Tap("btnDown");
    EXPECT_FALSE(panel->boxDown->Enabled());
    hero->juqing += "\nline";
    panel->Create(hero);
    EXPECT_EQ(panel->allPage, 3);
}
}
