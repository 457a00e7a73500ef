/*
 * Tests the small hero widgets outside the panels that normally hold them: icons, badges, the
 * summary, the carousel row, attribute rows with their chart, skill lines and the info popup. Most
 * are placed on a bare sheet, filled through their Create methods and read back through their
 * public parts. Several tests fill the same widget twice, because a reused widget must drop what
 * the former content left behind. Others compare objects by identity, to tell a figure that was
 * kept from one that was rebuilt.
 */
#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/info/HeroInfoPanel.h"
#include "client/hero/info/HeroInfoSkillBar.h"
#include "client/hero/info/HeroShuXingMeshViewer.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroShuXing.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/hero/widgets/HeroViewBar.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/SimpleHeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/figure/MeshView.h"
#include "engine/ui/TouchArea.h"
#include "tests/client/hero/HeroesTest.h"

using HeroWidgetsTest = HeroesTest;

namespace {
// Counts by adding bools, so every active node adds one.
int Stars(const RefList<Node>& stars) {
    int shown = 0;
    for (const Ref<Node>& star : *stars) shown += star->Active();
    return shown;
}
}

TEST_F(HeroWidgetsTest, AnIconShowsASummaryBeforeAnOwnedHero) {
    Ref<HeroIcon> icon = Place<HeroIcon>();
    Ref<HeroVo> hero = Own(SS, 9);
    hero->level = 12;
    hero->pinjie = 3;
    // Filling with no hero must be harmless and leave the icon fit for the real one.
    icon->CreateHeroVo(nullptr);
    icon->CreateHeroVo(hero);
    EXPECT_EQ(Shown(icon), "Lv.12\n+3");
    // Nine stars still light no more than six nodes.
    EXPECT_EQ(Stars(icon->xxs), 6);
    EXPECT_TRUE(icon->iconBg->Live());
    EXPECT_EQ(icon->imgColor->SpriteName(), "ss");

    Ref<SimpleHeroVo> summary = New<SimpleHeroVo>();
    summary->templateId = HeroDefine::MainRole;
    summary->star = 2;
    icon->CreateRankIcon(summary);
    // The summary wins: the owned hero given after it changes nothing, so the grade stays +0 and
    // the stars stay two.
    icon->CreateHeroVo(hero);
    EXPECT_EQ(Shown(icon), "+0");
    EXPECT_EQ(Stars(icon->xxs), 2);
    // The summary is of the main character, who has no quality letters, so those of the SS hero
    // must be gone.
    EXPECT_FALSE(icon->imgColor->Live());

    icon->CreateRankIcon(nullptr);
    // Without a summary the whole icon is hidden, not just emptied.
    EXPECT_FALSE(icon->GetNode()->Active());
}

TEST_F(HeroWidgetsTest, AnIconThatWasFilledWhileHiddenKeepsItsHero) {
    Ref<Node> tab = Node::Make("tab", Place<HeroIcon>()->GetNode());
    // A component made under an inactive node is not set up until the node wakes. The hero given
    // meanwhile must survive that late setup.
    tab->Active(false);
    Ref<HeroIcon> icon = Make<HeroIcon>(tab);
    icon->CreateHeroVo(Own(A, 3));
    tab->Active(true);
    EXPECT_TRUE(icon->icon->Live());
    EXPECT_EQ(Stars(icon->xxs), 3);
}

TEST_F(HeroWidgetsTest, ASkinChangesThePortraitAlone) {
    Ref<StaticPiFuVo> skin = Tables().staticPiFuPool->GetStaticDataVoArr(SSS)->First();
    Ref<HeroVo> hero = Own(SSS);
    Ref<HeroIcon> icon = Place<HeroIcon>();
    // The first case takes a skin from the table and shows its picture. The second uses a skin the
    // hero does not have, 999, and falls back to the picture of his own row.
    for (auto [pifuId, picture] : {std::pair{skin->pifuId, skin->icon}, {999, Row(SSS)->icon}}) {
        hero->pifuId = pifuId;
        icon->CreateHeroVo(hero);
        EXPECT_EQ(icon->icon->GetPicture(), ResourceManager::instance->GetHeroIcon(picture)) << pifuId;
        // A skin changes the picture only; the icon still refers to the hero's own row.
        EXPECT_EQ(icon->staticHero, Row(SSS));
    }
}

TEST_F(HeroWidgetsTest, TheFirstTwoRebirthBadgesReplayTheirEffect) {
    Ref<HeroStarComponent> badge = Node::Make("badge", Place<HeroIcon>()->GetNode())->Add<HeroStarComponent>();
    for (auto [count, replays] : {std::pair{2, true}, {3, false}}) {
        badge->Create(count);
        // The effect hangs under the badge's picture. A replay puts a new node there, so comparing
        // this child about 5.2 seconds after Create shows whether one took place.
        Ref<Node> before = badge->tex->GetNode()->Child(0);
        Seconds(4.9f);
        EXPECT_TRUE(before) << count;
        Seconds(0.3f);
        EXPECT_EQ(badge->tex->GetNode()->Child(0) != before, replays) << count;
    }
    // The first call starts an effect that is due to replay. Emptying the badge must cancel it, or
    // it would come back within the six seconds.
    badge->Create(1);
    badge->Create(0);
    Seconds(6);
    EXPECT_EQ(badge->GetNode()->ChildCount(), 0);
}

TEST_F(HeroWidgetsTest, TheSummaryFollowsReportsAndKeepsItsFigure) {
    Ref<NowHeroInfo> summary = Place<NowHeroInfo>();
    Ref<HeroVo> hero = Own(SS, 4);
    summary->Create(hero);
    Ref<SpineHeroView> figure = summary->heroView;
    hero->level = 31;
    // The report carries no data; it only makes the summary read the hero again, and level 31 was
    // already written to him.
    Events().CallEvent(Opcodes::RESPONSE_ROLE_HERO_INFO, Json::Parse("{}"));
    EXPECT_EQ(summary->txtLevel->GetText(), "Lv.31");
    EXPECT_EQ(summary->txtDingWei->GetText(), "Physical Defence");
    // The same object, so a new level did not cost a new figure.
    EXPECT_EQ(summary->heroView, figure);

    Data().roleVo->roleName = "[u]Ann";
    summary->Create(Data().heroModel->GetMainRole());
    EXPECT_NE(summary->heroView, figure);
    // A name typed by a player may look like markup. It has to be printed letter by letter and not
    // turn into underlining.
    EXPECT_EQ(summary->txtName->PrintedText(), "[u]Ann");
    // Quality, grade and role text belong to other heroes, and the main character must not inherit
    // them from the SS hero shown before.
    EXPECT_FALSE(summary->imgColor->Live() || summary->txtJie->Live() || summary->txtDingWei->Live());
    EXPECT_EQ(Stars(summary->xx), 0);
}

TEST_F(HeroWidgetsTest, ACarouselRowHasAFigureOnlyNearTheMiddle) {
    // Starts 720 to the side, where no figure is built. Moving to the middle builds one, and
    // moving 720 to the other side removes it.
    Ref<HeroViewBar> row = Place<HeroViewBar>({720, 0});
    row->Create(Pack(Own(A), Panels().center));
    Frames();
    EXPECT_FALSE(row->heroView);
    row->GetNode()->Position({});
    Frames();
    // Each tap goes one move further, and the fifth shows that the round starts again after Idle.
    for (const char* move : {"Attack01", "Attack02", "Run", "Idle", "Attack01"}) {
        Tap(row);
        EXPECT_EQ(row->heroView->nowState, move);
    }
    row->GetNode()->Position({-720, 0});
    Frames();
    EXPECT_FALSE(row->heroView);
}

TEST_F(HeroWidgetsTest, EstimatesAndChartsAHeroOfTheTable) {
    Ref<StaticHeroVo> row = New<StaticHeroVo>();
    row->star = 2;
    row->liliang = 100;
    row->tizi = 10;
    // Only four values are given, and the chart has to cope with a list this short.
    row->shuxingViews = New<List<int>>(std::initializer_list<int>{100, 0, 0, 50});
    Ref<HeroShuXing> rows = Place<HeroShuXing>();
    rows->CreateStatic(row);
    // The rows show estimates and not the bare table values: a base of 100 appears as 130.
    EXPECT_EQ(rows->txtLiLiang->GetText(), "130");
    EXPECT_EQ(rows->txtAttack->GetText(), "741");
    EXPECT_EQ(rows->txtHp->GetText(), "240");
    EXPECT_EQ(rows->txtSkillDefence->GetText(), "35");

    Ref<HeroShuXingMeshViewer> chart = Place<HeroShuXingMeshViewer>();
    chart->Create(row);
    // The value 50 reaches half as far out as 100, to the other side: 0.5593485 / 2 = 0.2796742.
    // The remaining points stay on the middle line.
    const float x[] = {-0.5593485f, 0, 0, 0, 0, 0.2796742f, 0};
    for (int i = 0; i < 7; ++i) EXPECT_NEAR(chart->mesh->vertices->At(i).x, x[i], 1e-6) << i;
}

TEST_F(HeroWidgetsTest, TheInfoPopupPagesThroughALongStory) {
    Ref<StaticHeroVo> row = Row(SSS);
    // Forty lines in all, enough for three pages.
    row->juqing = "One";
    for (int line = 1; line < 40; ++line) row->juqing += "\nMore";
    Ref<HeroInfoPanel> panel = Open<HeroInfoPanel>();
    panel->Create(row);
    Tap("tabStory");
    // The position of the first page, against which the later ones are measured.
    float top = panel->txtStory->GetNode()->Position().y;
    EXPECT_FALSE(panel->boxLeft->Enabled());
    Tap(panel->btnRight);
    Tap(panel->btnRight);
    EXPECT_EQ(Shown("txtPage"), "3");
    // Two pages on, the text has moved up by two steps of 510. The third page is the last, so the
    // right button is off.
    EXPECT_EQ(panel->txtStory->GetNode()->Position().y, top + 1020);
    EXPECT_FALSE(panel->boxRight->Enabled());
    Tap(panel->btnLeft);
    EXPECT_TRUE(panel->boxRight->Enabled());

    panel->Create(Row(A));
    // Another hero starts at the first page, though the popup was left on the second.
    EXPECT_EQ(panel->txtStory->GetNode()->Position().y, top);
    Tap("tabArtifact");
    // This hero has nothing for that tab: the player gets a tip and stays on the story.
    EXPECT_EQ(Tips(), Tr("dishiwupi0039"));
    EXPECT_EQ(panel->nowType, HeroInfoPanel::Story);
}

TEST_F(HeroWidgetsTest, ASkillLineTakesAText) {
    Ref<HeroInfoSkillBar> line = Place<HeroInfoSkillBar>();
    // Four fields divided by bars; the # inside the third is plain text and has to come through
    // unchanged.
    line->CreateInfo("pugong|Roar|Hits # everybody|1");
    // Announced beforehand, because the next call is meant to report a problem.
    ExpectProblem("does not describe a skill");
    line->CreateInfo("pugong|Broken");
    // The text with only two fields was refused as a whole, so the former skill is still shown.
    EXPECT_EQ(Shown(line), "Roar\nHits # everybody");
}
