/*
 * Plays the stage screen against the sandbox server: the heroes' walk, the fights it asks for, and
 * the offers, offline rewards and stories around it. Most control runs through the map, which asks
 * for a fight when the heroes meet the enemies, and through events that tell of a replay's or a
 * result's end. Tests set the shared data first, then raise an event or let time pass, and read
 * the widgets or the requests sent. In those requests operate 1 is an ordinary fight, 2 a boss
 * fight and 4 a quick battle.
 */
#include "client/battle/BattleResultPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticGuanKaPool.h"
#include "client/config/StaticGuidePool.h"
#include "client/config/StaticOpenSystemPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/model/BattleModel.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/stage/BossBtnState.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/JuQingDialogCell.h"
#include "client/stage/JuQingDialogPanel.h"
#include "client/stage/Rolling.h"
#include "client/stage/StageRules.h"
#include "client/stage/buttons/AdComponent.h"
#include "client/stage/buttons/GameLevelBtnFit.h"
#include "client/stage/buttons/GameLevelBtnsView.h"
#include "client/stage/income/OffLineCell.h"
#include "client/stage/income/OffLinePanel.h"
#include "client/stage/map/GameLevelMap.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"
#include "tests/PlayerTest.h"

namespace {
using Event = GameEventTypeDefine;

/// At stage 62, without a rebirth.
class StageTest : public PlayerTest {
public:
    StageTest() : PlayerTest("settler") {}

    // This and the two below look the screen up at each call, because Reenter may put another in
    // its place.
    static Ref<GameLevelPanel> Screen() { return GameLevelPanel::instance; }
    static Ref<GameLevelMap> Map() { return Screen()->map; }
    static Ref<GameLevelBtnsView> Column() { return Screen()->GetNode()->GetFirstBelow<GameLevelBtnsView>(); }

    /// Lets the enemies come, and gives the operations that were sent until they had arrived.
    std::string WalkToMeeting() {
        // The raised speed brings the meeting within the five seconds. Sent also returns what was
        // sent before this call and not yet read.
        Map()->speed = 200;
        Seconds(5);
        return Sent({"operate"});
    }

    /// As the replay tells of its end.
    static void EndFight() {
        // The order counts: the title of the next stage is settled before the map is told to start
        // again.
        Events().CallEvent(Event::ShowNextLevelTitle, Value());
        Events().CallEvent(Event::GameLevelMap_Start, 1);
    }

    // Has the server send a sample battle of the given type, as the answer to the given operation.
    // Two frames let the client take it up.
    void SendLog(int type, int operate) {
        Server("send(battle.sample(" + Number::ToText(type) + "), {operate = " + Number::ToText(operate) + "})");
        Frames(2);
    }

    Ref<JuQingDialogPanel> OpenStory() { return Panels().Open<JuQingDialogPanel>(); }

    // Each line is the speaker's id and the text, parted by a bar.
    static Ref<StaticGuanKaJuQingVo> Story(std::initializer_list<std::string> lines) {
        Ref<StaticGuanKaJuQingVo> story = New<StaticGuanKaJuQingVo>();
        story->dialog = New<List<std::string>>(lines);
        return story;
    }
};

TEST_F(StageTest, AMeetingAsksForOneFightAndWaitsForIt) {
    EXPECT_EQ(WalkToMeeting(), "1");
    // An ordinary fight is not asked for again in this time, unlike a boss request, which is given
    // up within 16 seconds.
    Seconds(30);
    EXPECT_EQ(Sent(), "");
}

TEST_F(StageTest, TheHeroesFightOnWhileTheTownIsShown) {
    LetSandboxAnswer();
    Tap("btnZhuCheng");
    Map()->speed = 200;
    Seconds(150);
    EXPECT_GE(std::ranges::count(Sent({"operate"}), '1'), 2);
    Tap("btnMap");
    // At this moment the heroes may be either walking or fighting, and both will do.
    EXPECT_TRUE(Map()->mv || Find("BattleHeroCell"));
}

TEST_F(StageTest, ASeriesSendsAsManyBossFightsAsTheLimitLeavesAndHoldsBackRevealsInEach) {
    // From 297 three boss fights are sent: one at once and one after each of the first two ends.
    // The third meeting gets an ordinary fight.
    Data().fubenModel->attackTime = 297;
    Screen()->LianXuTiaoZhan();
    EXPECT_EQ(Sent({"operate", "danci"}), "2 4");
    for (const char* expected : {"2", "2", "1"}) {
        // Cleared in each round, so that a true value afterwards can only come from the request of
        // that round.
        HeroFirstGetManager::Instance()->delayStart = false;
        EndFight();
        EXPECT_EQ(WalkToMeeting(), expected);
        EXPECT_EQ(HeroFirstGetManager::Instance()->delayStart, expected[0] == '2');
    }
}

TEST_F(StageTest, ChallengesAreRefusedOverTheLimitAndSeriesInTheFirstStages) {
    // The count is over the limit here, and one tap gives two tips. Below, the count is back at 0
    // and stage 50 alone stands in the way of a series.
    Data().fubenModel->attackTime = 301;
    Tap("btnAttack");
    EXPECT_EQ(Tips(), Tr("diqipi0050") + "; " + Tr("diqipi0051"));
    Data().fubenModel->attackTime = 0;
    Data().fubenModel->guajiLevel = 50;
    Screen()->LianXuTiaoZhan();
    Frames(2);
    EXPECT_EQ(Tips(), Tr("diqipi0049"));
    EXPECT_EQ(Sent(), "");
    // A refusal on this side must not stop the walk, as no answer will come to resume it.
    EXPECT_TRUE(Map()->mv);
}

TEST_F(StageTest, WhoPrefersSeriesChallengesSinglyUntilTheyOpen) {
    localStorage::setItem(Data().roleVo->roleId + "lianxutiaozhan", "true");
    // Stage 50 is the last without series. Both handlers set the button, so each has to respect
    // the stage as well as the stored wish.
    for (auto [stage, offer] : {std::pair{50, BossBtnState::Single}, {51, BossBtnState::Series}}) {
        Data().fubenModel->guajiLevel = stage;
        Screen()->ChangeLianXuState({});
        EXPECT_EQ(Screen()->btnAttack->NowState, offer) << stage;
        Screen()->ShowTitle({});
        EXPECT_EQ(Screen()->btnAttack->NowState, offer) << stage;
    }
}

TEST_F(StageTest, TheHeroesWaitForTheirMastersName) {
    // A role whose name equals its id counts as not yet named. The exchange puts the id in and
    // keeps the real name for later.
    const std::string name = std::exchange(Data().roleVo->roleName, Data().roleVo->roleId);
    EXPECT_EQ(WalkToMeeting(), "");
    Data().roleVo->roleName = name;
    EXPECT_EQ(WalkToMeeting(), "1");
}

TEST_F(StageTest, ARefusedOrLostBossRequestResumesTheWalk) {
    for (bool refused : {true, false}) {
        Tap("btnAttack");
        EXPECT_EQ(Sent({"operate"}), "2");
        // The map stops as soon as the request is sent. With no answer to start a replay, a
        // refusal or the time limit has to set it going again and clear the flags of the boss
        // fight.
        EXPECT_FALSE(Map()->mv);
        if (refused) Refuse(Opcodes::REQUEST_FUBEN_WIN);
        else Seconds(16);
        EXPECT_TRUE(Map()->mv && Map()->group1->Active());
        EXPECT_FALSE(Screen()->inBossOrFuBenBattle || HeroFirstGetManager::Instance()->delayStart);
        EXPECT_TRUE(Find("btnAttack/txtAttack"));
    }
}

TEST_F(StageTest, AWaitingSimulatedBattleBlocksNoOther) {
    // The simulated battle of type 16 stays in the list without starting a replay. The ordinary
    // one that comes after it must be found behind it and played, which leaves only type 16.
    SendLog(16, 2);
    EXPECT_FALSE(Screen()->battlePanel);
    SendLog(1, 1);
    EXPECT_TRUE(Screen()->battlePanel);
    ASSERT_EQ(Data().battleModels->Count(), 1);
    EXPECT_EQ(Data().battleModels->First()->battleType, 16);
}

TEST_F(StageTest, ARelinkEndsTheReplayAndTheHeroesWalkOn) {
    SendLog(1, 2);
    // The relink comes in the middle of a boss replay, whose end will then not be told, so the
    // screen has to tidy up by itself.
    Receive(Opcodes::RESPONSE_STARTPACKET_END, "");
    EXPECT_FALSE(Screen()->battlePanel || Screen()->inBossOrFuBenBattle);
    EXPECT_TRUE(Map()->mv && Map()->group2->Active());
}

TEST_F(StageTest, WhatTheStagesAllow) {
    struct Case {
        int stage, speed, screenSpeed, series;
    };
    // The player may have a bonus on the length of a series. It is measured at the starting stage,
    // where the plain length is 10, and added to each row.
    const int vipExtra = StageRules::SeriesLength() - 10;
    // Many rows are neighbours on both sides of a limit, such as 13 and 14 or 1000 and 1001, so a
    // limit that is off by one shows.
    for (Case expected : {Case{2, 1, 2, 10},
                          {3, 2, 2, 10},
                          {5, 3, 2, 10},
                          {13, 4, 2, 10},
                          {14, 5, 2, 10},
                          {700, 5, 2, 10},
                          {701, 5, 3, 10},
                          {1000, 5, 3, 10},
                          {1001, 5, 3, 20},
                          {1301, 6, 3, 20},
                          {2000, 6, 3, 20},
                          {2001, 6, 3, 30}}) {
        Data().fubenModel->guajiLevel = expected.stage;
        EXPECT_EQ(StageRules::MaxBattleSpeed(), expected.speed) << expected.stage;
        EXPECT_EQ(StageRules::MaxScreenSpeed(), expected.screenSpeed) << expected.stage;
        EXPECT_EQ(StageRules::SeriesLength(), expected.series + vipExtra) << expected.stage;
    }
    // Each rebirth keeps what the player had, and the first promises more.
    for (int before = 6; Data().zhuanShenModel->zhuanshen++ < 8; before = StageRules::MaxBattleSpeed())
        EXPECT_GE(StageRules::MaxBattleSpeed(), before + (StageRules::Rebirths() == 1)) << StageRules::Rebirths();
}

TEST_F(StageTest, WhatAWonFightOpensCanBeUsedWhileItsReplayRuns) {
    // The win already counts as stage 21, while the stage on the screen is still 20. What opens
    // must go by the first number.
    Data().fubenModel->guajiLevel = 21;
    Data().fubenModel->nowGuaJiLevel = 20;
    Tap("btnQuickBattle");
    Tap("btnZuanShi");
    EXPECT_TRUE(IsOpen(PANEL_ID::QuickBattlePanel));
    for (PANEL_ID panel : {PANEL_ID::TianFuPanel, PANEL_ID::HeroEquipSelectPanel, PANEL_ID::MainRoleSkillPanel,
                           PANEL_ID::RongLianSetPanel})
        EXPECT_FALSE(StageRules::GateOf(panel, 1)) << static_cast<int>(panel);
}

TEST_F(StageTest, ANewIncomeIsShownOnlyAfterTheResultHasClosed) {
    const std::string before = Shown("goldField/txtGold");
    Data().tianfuModel->guajijinbi_percent = 25;
    Server("player.set_stage(90)");
    // Time enough for the new stage to arrive; the old income must still stand, because no result
    // panel has closed.
    Seconds(3);
    EXPECT_EQ(Shown("goldField/txtGold"), before);
    Events().CallEvent(Event::PnClose, New<BattleResultPanel>());
    Seconds(2.5f);
    EXPECT_EQ(Shown("goldField/txtGold"), "7,500/h");
}

TEST_F(StageTest, ClearingASpeedStageRaisesAndStoresTheSpeed) {
    // Going from stage 13 to 14 raises the top speed from 4 to 5. The column compares its last
    // level with the present one when the result closes, so a relink in between must not use up
    // the difference.
    Column()->lastLevel = 13;
    Data().fubenModel->guajiLevel = 14;
    Receive(Opcodes::RESPONSE_STARTPACKET_END, "");  // a relink while the result is open
    Back();                                          // from the offline income
    Events().CallEvent(Event::PnClose, New<BattleResultPanel>());
    EXPECT_TRUE(IsOpen(PANEL_ID::GuideIconFlyPanel));
    EXPECT_EQ(localStorage::getItem(Data().roleVo->roleId + "nowBattleSpeed"), "5");
    Seconds(4);
    // The speed is at its top of 5, so the next tap goes round to 1.
    Tap("btnBattleSpeed");
    EXPECT_EQ(Shown("txtBattleSpeed"), "1");
}

TEST_F(StageTest, UnreadableStoredValuesTakeTheirDefault) {
    LetSandboxAnswer();
    // One value is no number, and the other is a number out of range. Reenter makes the client
    // read both stores again.
    for (const char* stored : {"fast", "-3"}) {
        localStorage::setItem(Data().roleVo->roleId + "nowBattleSpeed", stored);
        localStorage::setItem("NotichHeight", stored);
        game.Reenter();
        EXPECT_EQ(Shown("txtBattleSpeed"), "1");
        EXPECT_EQ(Screen()->notchfield->Position().y, 0);
    }
}

TEST_F(StageTest, StoredPreferencesHoldFromTheLoginOn) {
    LetSandboxAnswer();
    // The two keys are built differently: this one begins with the role's id, the next with the id
    // of the shared data and a # sign. The second value is written with a capital F and must still
    // be read as false.
    localStorage::setItem(Data().roleVo->roleId + "lianxutiaozhan", "true");
    localStorage::setItem(Number::ToText(Data().roleId) + "#showGongLveInBattle", "False");
    game.Reenter();
    EXPECT_TRUE(Find("btnAttack/txtLianXu"));
    EXPECT_FALSE(Find("btnFit"));
}

TEST_F(StageTest, ARollOfTenDigitsKeepsThem) {
    // The number has ten digits and lies close to the top of a signed 32-bit integer. Fifty rolls
    // make a rare shorter result likely to show.
    for (int i = 0; i < 50; ++i) EXPECT_EQ(Number::ToText(RandomLike(2000000000)).size(), 10u);
}

TEST_F(StageTest, OfflineRewardsAreSummedMergedAndStacked) {
    Ref<OffLinePanel> panel = Open<OffLinePanel>();
    // This is 3630.5 seconds in milliseconds; the half second is dropped, which gives 01:00:30.
    Data().fubenModel->lastGuaJiTime = Data().GetServerTime() - 3630500;
    // The two amounts of gold make 3,000,000,500, more than a signed 32-bit integer holds, and
    // show as 3B. The empty entry between two # signs is passed over, and 14|30 has only two
    // fields and gives the experience. The item 4000001 comes twice, as 1 and 2, and ends as one
    // drop of 3.
    Receive(
        1004,
        R"("a":1,"b":5,"d":5,"c":"1|0|500#1|0|3000000000##14|30#5|4000001|1#5|4000001|2#3|0|50#2|0|1#4|0|1#10|0|1#99|0|1")");
    EXPECT_EQ(Shown("OfflinePanel/txtTime"), "01:00:30");
    EXPECT_EQ(Shown("OfflinePanel/txtGold"), "3B");
    EXPECT_EQ(Shown("OfflinePanel/txtExp"), "30");
    ASSERT_EQ(panel->offLineCells->Count(), 3);
    Ref<OffLineCell> filled = panel->offLineCells->First();
    EXPECT_EQ(filled->id, OffLineCell::Others);
    ASSERT_EQ(filled->drops->Count(), 5);
    EXPECT_EQ(filled->drops->First()->num, 3);
    EXPECT_EQ(panel->offLineCells->At(1)->GetNode()->Position().y, -242);
}

TEST_F(StageTest, ATappedOfflineRewardShowsItsCardInFront) {
    // The offline panel opens while this one is up and may take a depth above it. The card opens
    // after this one is gone and must still come out in front of the offline panel's deepest
    // child.
    Panels().Create(PANEL_ID::AchievementProgressPanel);  // stands in the highest layer
    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    Frames(2);
    ASSERT_TRUE(IsOpen(PANEL_ID::OffLinePanel));
    Panels().Destroy(PANEL_ID::AchievementProgressPanel);
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":5,"d":5,"c":"5|4000001|1")");
    Tap("OfflinePanel/DropItem");
    Frames(2);
    ASSERT_TRUE(IsOpen(PANEL_ID::BuyPanel));
    EXPECT_GT(Panels().GetPanelById(PANEL_ID::BuyPanel)->Get<ClipPanel>()->Depth(),
              Panels().GetPanelById(PANEL_ID::OffLinePanel)->Get<BasePanel>()->GetMaxDepth());
}

TEST_F(StageTest, WonFightsGoOnWhenTheBarIsMissing) {
    // The bar is destroyed before any fight, so whatever a win reports to it finds nothing there.
    MainDownPanel::instance->GetNode()->Destroy();
    Server("battle.force('win')");
    LetSandboxAnswer();
    EXPECT_EQ(WalkToMeeting(), "1");
    Seconds(40);
    // Covers the 40 seconds as well as its own five, so exactly one more fight was asked for.
    EXPECT_EQ(WalkToMeeting(), "1");
}

TEST_F(StageTest, NobodyIsCongratulatedOnABossFightBeforeItsEnd) {
    // The flag alone makes the screen hold the congratulation back, without a battle being sent.
    // EndFight then releases it.
    Screen()->inBossOrFuBenBattle = true;
    Events().CallEvent(Event::ShowLevelUp, true);
    EXPECT_TRUE(Screen()->KeepsForLater(3) && Screen()->KeepsForLater(4));
    Frames(5);
    EXPECT_FALSE(Find("LevelUpAnimPanel"));
    EndFight();
    Frames(40);
    EXPECT_TRUE(Find("LevelUpAnimPanel/groupZhuJue"));
    EXPECT_EQ(Shown("LevelUpAnimPanel/txtZhanLi"), "7");
    EXPECT_FALSE(Screen()->KeepsForLater(1));
}

TEST_F(StageTest, WhatIsToldOfANewSectionStaysUntilATap) {
    Data().fubenModel->guajiLevel = 71;
    Events().CallEvent(Event::ShowGuanQiaMiaoShu, {});
    // The description must not leave by itself in this time; the tap below needs it to be there.
    Seconds(8);
    Tap("btnCloseDesc");
    EXPECT_FALSE(Find("btnCloseDesc"));
}

TEST_F(StageTest, ARefusedQuickBattleShowsNoRewards) {
    Tap("btnQuickBattle");
    Tap("btnZuanShi");
    EXPECT_EQ(Sent(), "REQUEST_FUBEN_WIN levelId=0 operate=4 danci=0");
    // The panel opens before the answer and shows that it waits. A refusal has to close it, and no
    // flying rewards may follow.
    EXPECT_TRUE(Find("QuickBattlePanel/awaiting"));
    Refuse(Opcodes::REQUEST_FUBEN_WIN);
    Frames(60);
    EXPECT_FALSE(IsOpen(PANEL_ID::QuickBattlePanel) || IsOpen(PANEL_ID::DropItemFlyPanel));
}

TEST_F(StageTest, TheCarouselSurvivesHavingNoBanner) {
    Ref<AdComponent> carousel = Column()->adComponent;
    Server("state(RESPONSE_GUANGGAO).a = 5");
    Seconds(5);
    // Without a banner the button moves up to 550; with one it makes room and stands at 447.
    EXPECT_EQ(Column()->btnFit->GetNode()->Position().y, 550);
    Server("become('stage-offers') state(RESPONSE_GUANGGAO).a = 0");
    EXPECT_EQ(Column()->btnFit->GetNode()->Position().y, 447);
    // The carousel is the same object as before the banners came. It stands at index 1 after 2.5
    // seconds and is back at 0 by 4.9, so it goes round two banners.
    Seconds(2.5f);
    EXPECT_EQ(carousel->currIndex, 1);
    Seconds(2.4f);
    EXPECT_EQ(carousel->currIndex, 0);
    EXPECT_TRUE(Find("btnXinYuanHuoDong"));
}

TEST_F(StageTest, TheBannerOfAPackThatIsGoneStaysAway) {
    // The lists are parallel: the ids of the packs and their times. Each pack brings up its own
    // button, and empty lists must take both away.
    Server("set(state(RESPONSE_CHUFALIBAO), {a = {174, 1001}, b = {now(), now()}})");
    Frames(2);
    EXPECT_TRUE(Column()->btnXianShiLiBao->Active() && Column()->btnZhengYiLiBao->Active());
    Server("set(state(RESPONSE_CHUFALIBAO), {a = {}, b = {}})");
    Frames(2);
    EXPECT_FALSE(Column()->btnXianShiLiBao->Active() || Column()->btnZhengYiLiBao->Active());
}

TEST_F(StageTest, AnOfferWaitsForTheGuideAndForAFingerAtRest) {
    GuideManager::Instance()->nowGuideVo = New<StaticGuideVo>();
    Data().chuFaLiBaoModel->showZhengYiLiBaoPanel = true;
    Server("set(state(RESPONSE_CHUFALIBAO), {a = {1001}, b = {now()}})");
    Frames(2);
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhengYiLiBaoPanel));
    GuideManager::Instance()->nowGuideVo = nullptr;
    Frames(2);
    ASSERT_TRUE(IsOpen(PANEL_ID::ZhengYiLiBaoPanel));
    // Each tap starts the wait anew. Fifteen taps 0.3 seconds apart take 4.5 seconds and close
    // nothing, whereas 0.8 seconds of rest after the last one are enough.
    for (int taps = 0; taps < 15; ++taps) {
        Click(Find("ZhengYiLiBaoPanel/btnCloseBg"));
        Seconds(0.3f);
    }
    EXPECT_TRUE(IsOpen(PANEL_ID::ZhengYiLiBaoPanel));
    Seconds(0.5f);
    Tap("ZhengYiLiBaoPanel/btnCloseBg");
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhengYiLiBaoPanel));
}

TEST_F(StageTest, SpeakersChangeSidesAndALineIsTypedInEverySecondFrame) {
    Ref<JuQingDialogPanel> panel = OpenStory();
    panel->CreateGuanKa(Story({"80000001|a", "80000001|灯还亮着0123456", "80500001|c", "80000001|d"}));
    Ref<JuQingDialogCell> cell = panel->nowCell;
    Seconds(1);
    std::string sides = cell->ifLeft ? "L" : "R";
    cell->BtnClick(nullptr);
    // The line has eleven characters but 19 bytes, as each Chinese one takes three in UTF-8. It
    // ends at frame 24, the twelfth step of two frames, so it is typed by characters; by bytes it
    // would need far longer and could show half a character.
    Frames(23);
    EXPECT_FALSE(cell->ifEnd);
    Frames(1);
    EXPECT_EQ(cell->txtDesc1->GetText(), "灯还亮着0123456");
    // The length limit ends the loop should the panel never close. The same bound guards the loop
    // of the next test.
    while (IsOpen(PANEL_ID::JuQingDialogPanel) && sides.size() < 9) {
        sides += cell->ifLeft ? "L" : "R";
        Seconds(1);
        Tap("JuQingDialogPanel/btnNext");
    }
    EXPECT_EQ(sides, "LLRL");
}

TEST_F(StageTest, AReviewPlaysEachStoryOnceWithTheStagesTextBeforeTheLast) {
    // The star stands for the stage's own text. It comes just before the last story, so with a
    // single story it comes first.
    const std::pair<std::vector<std::string>, std::string> cases[] = {{{"a"}, "*a"}, {{"a", "b", "c"}, "ab*c"}};
    for (const auto& [lines, expected] : cases) {
        RefList<StaticGuanKaJuQingVo> stories = NewList();
        for (const std::string& line : lines) stories->Add(Story({"80000001|" + line}));
        OpenStory()->CreateHuiGu(stories, 1);
        std::string played;
        while (IsOpen(PANEL_ID::JuQingDialogPanel) && played.size() < 9) {
            Seconds(1);
            bool text = IsOpen(PANEL_ID::JUQING_GUOGUAN);
            played += text ? "*" : Shown("txtDesc1");
            Tap(text ? "JuQingGuoGuanView/btnBg" : "JuQingDialogPanel/btnNext");
            Frames(2);
        }
        EXPECT_EQ(played, expected);
    }
}

TEST_F(StageTest, AClosedStoryLeavesItsSuccessorAlone) {
    OpenStory()->CreateGuanKa(Story({"80000001|a"}));
    Frames(2);
    Panels().Destroy(PANEL_ID::JuQingDialogPanel);
    // The second story has two lines, so the one event below can move it on without ending it. The
    // first had a single line; were it still listening, it could close the panel they share by id.
    OpenStory()->CreateGuanKa(Story({"80000001|b", "80000001|c"}));
    Events().CallEvent(Event::CallNextJuQing, Value());
    EXPECT_TRUE(IsOpen(PANEL_ID::JuQingDialogPanel));
}

TEST_F(StageTest, SkippingTheOpeningStoryMovesTheTutorialOn) {
    Data().roleVo->guideId = 2;
    OpenStory()->CreateGuanKa(Tables().staticOpenSystemPool->GetStaticDataVo(-1));
    Tap("btnSkip");
    EXPECT_EQ(Sent(), "REQUEST_GUIDE guideId=2");
    // The count goes on at once, without waiting for an answer; the request names the guide just
    // passed.
    EXPECT_EQ(Data().roleVo->guideId, 3);
}
}
