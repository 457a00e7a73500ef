/*
 * Plays the main screen from the outside: stage gates of buildings and pages, red dots, the
 * tutorial's scrolling, the drawer, reminders and achievements. A test brings the player into a
 * state through a server script or by writing model fields, then taps a node or fires an event,
 * lets frames or seconds pass, and reads tips, questions, open panels and node positions. Stage,
 * Page, Opens and CheckDots come from MainScreenTest, and page changes go through the
 * ChangeMainMenu event. Since panels, questions and model data stay as a step leaves them, many
 * tests close or reset something before the next step.
 */
#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/mainhub/MainPanelBtnFit.h"
#include "client/model/DataPool.h"
#include "client/model/LianZhiModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/RoleVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "tests/client/mainhub/MainScreenTest.h"

namespace {
using M = RedPointManager;
// Page numbers as ChangeMainMenu takes them and GetNowPage returns them. They begin at 1, and the
// order is part of the meaning.
enum { Town = 1, StageMap, MainRole, Formation, Forge };

class MainPanelTest : public MainScreenTest {
public:
    static bool Lit(const std::string& building) {
        // The comparison is exact: a tint that differs from white in the least counts as unlit.
        return Main()->GetNode()->FindBelow(building)->Get<Sprite>()->Tint() == Color::White();
    }
};

// A building's gate excludes its own stage: btnZhaoMu is dark and refuses with a tip at 7, and is
// lit and opens at 8. The table is in ascending order, so the stage does not fall while the loop
// runs.
TEST_F(MainPanelTest, EachBuildingRefusesAtItsStageAndOpensAboveIt) {
    const struct {
        const char* button;
        int stage;
        PANEL_ID panel;
    } gates[] = {{"btnZhaoMu", 7, PANEL_ID::ZhaoMuPanel},
                 {"btnFuBen", 41, PANEL_ID::EverydayFuBenPanel},
                 {"btnLianZhi", 45, PANEL_ID::LianZhiPanel},
                 {"btnWuJin", 50, PANEL_ID::WuJinPanel},
                 {"groupTuJian", 60, PANEL_ID::HERO_TUJIAN_Panel},
                 {"btnPVP", 70, PANEL_ID::PVPPanel},
                 {"btnSpecialFuBen", 80, PANEL_ID::SpecialFuBenPanel},
                 {"btnTanSuo", 90, PANEL_ID::TanSuoPanel},
                 {"btnBoss", 170, PANEL_ID::BossBattlePanel},
                 {"btnHeChengGuan", 200, PANEL_ID::HeroHeChengPanel},
                 {"btnShenQi", 201, PANEL_ID::ShenQiListPanel},
                 {"btnJueXing", 202, PANEL_ID::JueXingListPanel},
                 {"btnXueZhan", 400, PANEL_ID::XueZhanJJCPanel},
                 {"btnLaXiang", 600, PANEL_ID::LaXiangGuanPanel},
                 {"btnYuanZheng", 800, PANEL_ID::YuanZhengPanel},
                 {"btnZuDui", 1100, PANEL_ID::ZuDuiZhanPanel},
                 {"btnJiaYuan", 1450, PANEL_ID::JiaYuanStreetPanel}};
    Page(Town);
    for (auto [button, stage, panel] : gates) {
        SCOPED_TRACE(button);
        Stage(stage);
        EXPECT_FALSE(Lit(button));
        EXPECT_FALSE(Opens(button, panel));
        EXPECT_NE(Tips(), "");
        Stage(stage + 1);
        EXPECT_TRUE(Lit(button));
        EXPECT_TRUE(Opens(button, panel));
    }

    Server("player.set_rebirths(2)");
    // The stage goes back to 1 to show that the rebirths alone keep these gates open. btnZhuZhan
    // is the exception: it ignores the stage and wants a third rebirth.
    Stage(1);
    for (const auto& gate : gates) EXPECT_TRUE(Lit(gate.button)) << gate.button;
    EXPECT_FALSE(Lit("btnZhuZhan"));
    EXPECT_FALSE(Opens("btnZhuZhan", PANEL_ID::ZhuZhanSelectHeroPanel));
    Server("player.set_rebirths(3)");
    Page(Town);
    EXPECT_TRUE(Lit("btnZhuZhan"));
    EXPECT_TRUE(Opens("btnZhuZhan", PANEL_ID::ZhuZhanSelectHeroPanel));
}

// Unlike a building, a page opens at its stage and not one above it. For Forge, 45 refuses with
// the label "1 - 46", 46 lets the page change through although the cover still lies there and
// answers a tap with the refusal, and 47 removes the cover.
TEST_F(MainPanelTest, EachPageRefusesBelowItsStageAndLosesItsCoverOneLater) {
    const struct {
        int page, stage;
        const char *cover, *label;
    } pages[] = {{Town, 7, "imgZhuChengHui", "1 - 7"},
                 {MainRole, 17, "imgJueSeHui", "1 - 17"},
                 {Formation, 1, "imgBuzhenHui", "1 - 1"},
                 {Forge, 46, "imgDaZaoHui", "1 - 46"}};
    Ref<MainDownPanel> bar = MainDownPanel::instance;
    for (auto [page, stage, cover, label] : pages) {
        SCOPED_TRACE(cover);
        // Writes the level into the model and redraws the bar directly, without a message from the
        // server.
        auto reach = [&](int reached) {
            Data().fubenModel->guajiLevel = reached;
            bar->OpenSystem({});
        };
        reach(stage - 1);
        Page(page);
        // A refused change must leave the old page in place. This holds because each round ends by
        // going back to StageMap.
        EXPECT_EQ(bar->GetNowPage(), StageMap);
        EXPECT_EQ(Tips(), Tr("battle0002", label));
        reach(stage);
        Tap(cover);
        EXPECT_EQ(Tips(), Tr("battle0002", label));
        Page(page);
        EXPECT_EQ(bar->GetNowPage(), page);
        reach(stage + 1);
        EXPECT_FALSE(Find(cover));
        Page(StageMap);
        Seconds(1);
    }
}

TEST_F(MainPanelTest, TappingTheShownPageAgainKeepsItsPanelAndClosesWhatLiesAbove) {
    Tap("btnJueSe");
    // Kept to tell the same node from a rebuilt one. Reclick must leave this very node in place,
    // whereas a full change to the same page creates another.
    Ref<Node> heroes = Panels().GetPanelById(PANEL_ID::HeroPanel);
    Panels().Create(PANEL_ID::EMAILPANEL);
    MainDownPanel::instance->Reclick(MainRole);
    EXPECT_FALSE(IsOpen(PANEL_ID::EMAILPANEL));
    EXPECT_EQ(Panels().GetPanelById(PANEL_ID::HeroPanel), heroes);
    Page(MainRole);
    EXPECT_NE(Panels().GetPanelById(PANEL_ID::HeroPanel), heroes);
}

TEST_F(MainPanelTest, EachBuildingShowsItsDot) {
    Page(Town);
    // Several flags share one dot, such as the four on zuduiPt. CheckDots clears all listed flags
    // before it sets one, so each flag has to light the dot by itself, and each message has to
    // cause a redraw.
    CheckDots(Main()->GetNode(),
              {{"zhaohuanPt", &M::blZhaoHuan, 1035},
               {"fubenPt", &M::blFuBen, 1079},
               {"lianzhiPt", &M::blLianZhi, 1075},
               {"wujinPt", &M::blWuJin, 1080},
               {"tujianPt", &M::blTuJian, 1073},
               {"jjcPt", &M::blJJC, 1012},
               {"teshufubenPt", &M::blTeShuFuBen, 1088},
               {"tansuoPt", &M::blTanSuo, 1091},
               {"bossPt", &M::blBoss, 1023},
               {"shenqiPt", &M::blShenQi, 1095},
               {"jueXingPt", &M::blJueXing, 1105},
               {"xuezhanPt", &M::blXueZhan, 1100},
               {"xuezhanPt", &M::blXueZhanBiWu, 1100},
               {"xuezhanPt", &M::blXueZhanEmail, 1102},
               {"laxiangPt", &M::blLaXiang, 1092},
               {"laxiangPt", &M::blLaXiangFuBen, 1093},
               {"migongPt", &M::blMiGong, 1106},
               {"zuduiPt", &M::blZuDuiZhan, 1067},
               {"zuduiPt", &M::blZuDuiZhanInfo, 1067},
               {"zuduiPt", &M::blZuDuiZhanTask, 1067},
               {"zuduiPt", &M::blZuDuiZhanRequest, 1068},
               {"jiayuanpt", &M::blJiaYuan, 1116},
               {"zhuzhanPt", &M::blZhuZhanZhuCheng, 1113},
               {"weimianzhanPt", &M::blWeiMianZhan, 1134}},
              [] { Main()->UpdateTip({}); });
}

TEST_F(MainPanelTest, EachPageOfTheBarShowsItsDot) {
    // One above 1450, the highest stage among the building gates, so no gate by stage hides a dot
    // of the bar.
    Stage(1451);
    Ref<MainDownPanel> bar = MainDownPanel::instance;
    std::vector<Dot> dots;
    // Spreads a group of flags over one dot path, giving the flat list that CheckDots expects.
    auto add = [&](const char* path, std::initializer_list<std::pair<bool M::*, int>> flags) {
        for (auto [flag, message] : flags) dots.push_back({path, flag, message});
    };
    add("zhuChengPT", {{&M::blLaXiang, 1092},
                       {&M::blLaXiangFuBen, 1093},
                       {&M::blBoss, 1022},
                       {&M::blFuBen, 1079},
                       {&M::blTeShuFuBen, 1088},
                       {&M::blWuJin, 1080},
                       {&M::blJJC, 1012},
                       {&M::blZhaoHuan, 1035},
                       {&M::blTuJian, 1073},
                       {&M::blTanSuo, 1091},
                       {&M::blShenQi, 1095},
                       {&M::blLianZhi, 1075},
                       {&M::blJueXing, 1105},
                       {&M::blXueZhan, 1100},
                       {&M::blXueZhanBiWu, 1100},
                       {&M::blXueZhanEmail, 1102},
                       {&M::blMiGong, 1107},
                       {&M::blZhuZhanZhuCheng, 1113},
                       {&M::blZuDuiZhan, 1067},
                       {&M::blZuDuiZhanInfo, 1067},
                       {&M::blZuDuiZhanTask, 1067},
                       {&M::blZuDuiZhanRequest, 1068},
                       {&M::blJiaYuan, 1116},
                       {&M::blWeiMianZhan, 1134},
                       {&M::blWeiMianZhanEmail, 1134},
                       {&M::blWeiMianZhanJueZhan, 1134},
                       {&M::blWeiMianZhanXuanBa, 1134}});
    add("juesePT", {{&M::blMainZhuangBeiStrength, 1007},
                    {&M::blMainZhuangBeiUp, 1025},
                    {&M::blMainDanYao, 1003},
                    {&M::blMainRoleSkill, 1001},
                    {&M::blTianFu, 1077},
                    {&M::blMainShenQi, 1103}});
    add("huobanPT", {{&M::blHeroJiBan, 1001},
                     {&M::blHeroDanYao, 1003},
                     {&M::blHeroShengXing, 1025},
                     {&M::blHeroShengJie, 1025},
                     {&M::blHeroZhuangBeiStrength, 1001},
                     {&M::blHeroZhuangBeiUp, 1007},
                     {&M::blHeroSkill, 1001},
                     {&M::blBuZhen, 1047},
                     {&M::blHeroShenQi, 1096},
                     {&M::blZhuZhanBuZhen, 1113},
                     {&M::blHeroZhuanSheng6, 1127}});
    CheckDots(bar->GetNode(), dots, [&] { bar->UpdateRedPoint({}); });

    // The flag that lit juesePT in the list above is set again, but at stage 17 the dot has to
    // stay hidden: a flag alone is not enough while the page has barely opened.
    Dots().blTianFu = true;
    Data().fubenModel->guajiLevel = 17;
    bar->UpdateRedPoint({});
    EXPECT_FALSE(Find("juesePT"));

    EXPECT_FALSE(Find("zhaohuanPT"));
    // This dot follows the pieces in a server message. One piece shows it and an empty list hides
    // it again, without a call to UpdateRedPoint from the test.
    Server("state(RESPONSE_EQUIP_JIANDING).equips = {equipment.make(equipment.outfit(20, 3)[1], next_index('piece'))}");
    EXPECT_TRUE(Find("zhaohuanPT"));
    Server("state(RESPONSE_EQUIP_JIANDING).equips = {}");
    EXPECT_FALSE(Find("zhaohuanPT"));
}

TEST_F(MainPanelTest, ARefiningRunTellsOnceWhenItsTimeIsUp) {
    Page(Town);
    // The listener owns a share of the counter, so a call that comes after the test body has ended
    // still finds it alive.
    auto told = std::make_shared<int>();
    Events().AddListener(GameEventTypeDefine::UpdateLianZhiTip, [told](Value) { ++*told; });
    Ref<LianZhiVo> slot = Data().lianzhiModel->cells->First();
    slot->itemId = 4000001;
    slot->num = 2;
    // The run takes four hours, so this start leaves three seconds. After one second nothing may
    // be told; after four in all the event must have come exactly once, though time has moved on
    // past the end.
    slot->startTime = Data().GetServerTime() - 4 * 3'600'000 + 3000;
    Seconds(1);
    EXPECT_EQ(*told, 0);
    Seconds(3);
    EXPECT_EQ(*told, 1);
    EXPECT_TRUE(Main()->lianzhiPt->Active());
}

TEST_F(MainPanelTest, TheTutorialAndTheBubblesBringTheirBuildingIntoView) {
    const struct {
        // A stop is driven by a tutorial step and index or by a bubble. The last one has both:
        // step 28 with index 3 alone leads to btnFuBen, but bubble 72 wins and leads to
        // btnJiaYuan.
        int step, index, bubble;
        const char* building;
    } stops[] = {{16, 1, 0, "btnZhaoMu"},       {28, 3, 0, "btnFuBen"},    {29, 3, 0, "btnLianZhi"},
                 {34, 3, 0, "btnWuJin"},        {35, 3, 0, "groupTuJian"}, {36, 3, 0, "btnPVP"},
                 {37, 3, 0, "btnSpecialFuBen"}, {38, 3, 0, "btnTanSuo"},   {39, 3, 0, "btnBoss"},
                 {40, 3, 0, "btnHeChengGuan"},  {41, 3, 0, "btnShenQi"},   {42, 3, 0, "btnJueXing"},
                 {0, 0, 47, "btnSpecialFuBen"}, {0, 0, 51, "btnLaXiang"},  {0, 0, 55, "btnXueZhan"},
                 {0, 0, 57, "btnYuanZheng"},    {0, 0, 61, "btnZuDui"},    {28, 3, 72, "btnJiaYuan"}};
    Stage(1451);
    auto arrivals = std::make_shared<int>();
    Events().AddListener(GameEventTypeDefine::GuideCode1, [arrivals](Value) { ++*arrivals; });
    for (auto [step, index, bubble, building] : stops) {
        SCOPED_TRACE(building);
        GuideManager::Instance()->nowStep = step;
        GuideManager::Instance()->nowIndex = index;
        // Taking the id out of openBtns makes its bubble due. It is put back at the end of the
        // round, or it would pull the view to its own building in the following rounds.
        Data().openSystemModel->openBtns->Remove(bubble);
        Page(Town);
        Seconds(1);
        // Reads and clears the counter in one step, so each round demands exactly one arrival of
        // its own.
        EXPECT_EQ(std::exchange(*arrivals, 0), 1);
        Ref<Node> town = Main()->scroller->GetNode();
        // The town's offset plus the building's place in it gives the building's distance from the
        // middle of the view, which may be 235 at most on either side.
        EXPECT_LE(std::abs(town->Position().x + town->Find(building)->Position().x), 235);
        // The clipped area has to move against the town by the same amount, or the visible part
        // would not match the scrolled position.
        EXPECT_FLOAT_EQ(Main()->scroller->ClipOffset().x, -town->Position().x);
        Data().openSystemModel->openBtns->Add(bubble);
    }
}

TEST_F(MainPanelTest, ThePlaneWarIntroducesItselfOnceForEachWarAndOnlyInReviewHasABuilding) {
    Stage(601);
    Ref<Node> building = Main()->btnWeiMianZhan->GetNode();
    // Calls OpenPanel directly because the building is hidden and cannot be tapped. The id is read
    // before Page(Town), which leaves the opened panel again.
    auto enter = [&] {
        Main()->OpenPanel(building);
        int opened = Panels().NowPanelId();
        Page(Town);
        return static_cast<PANEL_ID>(opened);
    };
    WeiMianZhanData& war = *Data().weiMianZhanModel->data;
    war.open = true;
    enter();
    EXPECT_EQ(Tips(), Tr("dishiwupi0075")) << "no camp yet";
    war.zhenying = 1;
    EXPECT_EQ(enter(), PANEL_ID::WeiMianZhanBaoMingFirstPanel);
    EXPECT_EQ(enter(), PANEL_ID::WeiMianZhanBaoMingPanel);
    // A new index stands for another war, so the introduction is due once more although the player
    // has seen it.
    ++war.index;
    EXPECT_EQ(enter(), PANEL_ID::WeiMianZhanBaoMingFirstPanel);
    EXPECT_FALSE(building->Active());
    EXPECT_EQ(Main()->transWeiMianZhanEft->ChildCount(), 1);

    // The assignment is also the argument: it turns inReview on and shows the building by hand.
    // Entering the town again must then leave it visible.
    building->Active(GameMain::instance->inReview = true);
    Page(Town);
    EXPECT_TRUE(building->Active());
}

TEST_F(MainPanelTest, AScriptMayTellTheNotchAsAnyNumber) {
    Ref<Node> bar = Find("RoleResPanel/notchField");
    // An integer, a floating-point number and zero must all be converted alike. A height of 70
    // puts the bar at y = -70, and zero brings it back to the top.
    for (const Value& height : {Value(70), Value(40.0), Value(0)}) {
        Events().CallEvent(GameEventTypeDefine::OnNotichChange, height);
        Frames(1);
        EXPECT_EQ(bar->Position().y, -height.Convert<float>());
    }
}

TEST_F(MainPanelTest, TheDrawerStaysOpenWhileItsPanelIsUp) {
    Page(Town);
    Ref<MainPanelBtnFit> drawer = Find("drawer")->Get<MainPanelBtnFit>();
    Tap("drawer/btnOpen");
    Seconds(1);
    Tap("drawer/btnRank");
    EXPECT_TRUE(IsOpen(PANEL_ID::RankingPanel));
    // Six seconds are enough to close the drawer, as the second wait shows, but an open ranking
    // panel holds it. Once the panel is gone and CloseMainBtns is sent, the same wait shuts it.
    Seconds(6);
    EXPECT_TRUE(drawer->ifOpen);
    Panels().Destroy(PANEL_ID::RankingPanel);
    Events().CallEvent(GameEventTypeDefine::CloseMainBtns, {});
    Seconds(6);
    EXPECT_FALSE(drawer->ifOpen);

    drawer->btns1->First()->GetNode()->Active(false);
    // Adds the same button five times, so the list grows without new nodes. Together with the
    // hidden first button of the other list this makes Fit compute a new layout, with the
    // container at -487.
    for (int i = 0; i < 5; ++i) drawer->btns2->Add(drawer->btns2->Last());
    drawer->Fit();
    EXPECT_EQ(drawer->btns1->Last()->GetNode()->Position().x, 0);
    EXPECT_EQ(drawer->btns2->Last()->GetNode()->Position(), Vector3(0, -120, 0));
    EXPECT_EQ(drawer->bg->Height(), 340);
    EXPECT_EQ(drawer->container->GetNode()->Position().x, -290 - 197);
}

TEST_F(MainPanelTest, RemindersFollowTheOfflineIncomeAndMostComeOnlyOnce) {
    auto remind = [this] {
        // Panels left from the last reminder are closed first. Otherwise a wish panel that is
        // still open would be counted as a fresh "wishes".
        Panels().ClearMainUpPanel(0);
        Seconds(1);
        Events().CallEvent(GameEventTypeDefine::OfflinePanelClose, {});
        Seconds(1);
        return Question() + (IsOpen(PANEL_ID::XinYuanPanel) ? "wishes" : "");
    };
    ZhenYingData& war = *Data().zhenYingModel->zhenYingData;
    war.day = 1;
    war.startTime = 0;
    war.endTime = Data().GetServerTime() + 3'600'000;
    Data().roleVo->level = 60;
    Data().fubenModel->guajiLevel = 600;
    EXPECT_EQ(remind(), "");
    Data().fubenModel->guajiLevel = 601;
    EXPECT_EQ(remind(), Tr("dishiyipi0124"));
    Agree();
    EXPECT_TRUE(IsOpen(PANEL_ID::ZhenYingZhanBaoMingPanel));
    // Signing up silences the camp war's reminder, which leaves room for the next one to be seen.
    war.baoming = true;

    Server("become('boss-slayer')");
    EXPECT_EQ(remind(), Tr("dishiwupi0074"));
    Agree();
    EXPECT_TRUE(IsOpen(PANEL_ID::AchievementPanel));
    EXPECT_EQ(remind(), "");

    Data().xinYuanModel->endTime = war.endTime;
    EXPECT_EQ(remind(), "wishes");
    EXPECT_EQ(remind(), "");
    // The wish reminder is remembered by group, so a new group id makes it due again while the
    // same event time still runs.
    ++Data().xinYuanModel->xinyuanGroupId;
    EXPECT_EQ(remind(), "wishes");
}

TEST_F(MainPanelTest, TooManyHeroesAreAskedAboutBeforeAFullBag) {
    Stage(46);
    Server("become('full-bag') give('1|0|1')");
    EXPECT_EQ(Question(), "") << "the forge is still locked";
    Server("send(battle.sample(BATTLE.sparring))");
    Stage(47);
    EXPECT_EQ(Question(), "") << "the answer would end the fight";
    Panels().Destroy(PANEL_ID::BattlePanel2);
    // Receiving an item makes the game look at the bag again, now that the fight no longer holds
    // the question back.
    Server("give('1|0|1')");
    EXPECT_EQ(Question(), Tr("diqipi0099"));
    Server("send(battle.sample(BATTLE.sparring))");
    Agree();
    EXPECT_TRUE(IsOpen(PANEL_ID::BattlePanel2)) << "a fight began under the question";
    Panels().Destroy(PANEL_ID::BattlePanel2);
    // Stops at exactly 500 heroes. The bag is still full, yet the question about the heroes must
    // come first.
    Server("while #heroes.all() < 500 do heroes.add(80300005) end");
    EXPECT_EQ(Question(), Tr("diqipi0100"));
    Agree();
    EXPECT_TRUE(IsOpen(PANEL_ID::HERO_TIQUJIBAN_Panel));

    Panels().ClearMainUpPanel(0);
    Confirm("Buy it?", nullptr);
    // A question that is already up must not be replaced. After it is declined, the next item
    // brings the postponed one.
    Server("give('1|0|1')");
    EXPECT_EQ(Question(), "Buy it?");
    Decline();
    Server("give('1|0|1')");
    EXPECT_EQ(Question(), Tr("diqipi0100"));
}

TEST_F(MainPanelTest, AchievementsOfBattlesAreSetAsideAndAnUnknownOneCostsALogLine) {
    auto ofGroup = [](int group) { return Tables().staticAchievementPool->GetStaticDataVoByGroup(group)->First()->id; };
    // The unknown id stands in the middle, so the group 5 achievement behind it proves that the
    // loop went on. That one is set aside in zhandouAchId, while the one of group 2 is shown.
    for (int id : {ofGroup(2), 987654, ofGroup(5)}) Data().achId->Add(id);
    ExpectProblem("there is no achievement 987654");
    Events().CallEvent(GameEventTypeDefine::ShowAchievement, {});
    EXPECT_TRUE(IsOpen(PANEL_ID::AchievementProgressPanel));
    EXPECT_TRUE(Data().achId->IsEmpty());
    EXPECT_EQ(Data().zhandouAchId->Count(), 1);
}

TEST_F(MainPanelTest, AnAchievementWaitsUntilTheHeroesOfTheTavernWereSeen) {
    Panels().Create(PANEL_ID::ZhaoMuPanel);
    Data().achId->Add(Tables().staticAchievementPool->GetStaticDataVoByGroup(2)->First()->id);
    Events().CallEvent(GameEventTypeDefine::ShowAchievement, {});
    Frames(120);
    EXPECT_FALSE(IsOpen(PANEL_ID::AchievementProgressPanel));
    Panels().Destroy(PANEL_ID::ZhaoMuPanel);
    // No second event is sent: the waiting achievement has to appear by itself once the tavern's
    // panel is gone.
    Frames(60);
    EXPECT_TRUE(IsOpen(PANEL_ID::AchievementProgressPanel));
}
}
