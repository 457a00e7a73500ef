/*
 * Drives the plane war's panels by taps, events and server messages: the hub's countdown, betting
 * times, teams, challenges, the finals, the hall of fame and mail rewards. The two fixtures differ
 * only in the situation they start from. Times are reckoned from the model's day1Time, and
 * SetClock moves the game to them through a server message, so panels react as they do in play.
 * Where Sent is called without using its result, it empties the record, and the next Sent shows
 * what the step in between caused.
 */
#include "client/campwar/CampWar.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/planewar/PlaneWar.h"

#include "client/arena/formation/WarTeams.h"
#include "client/arena/formation/WeiMianZhanTiaoZhanCell.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanMingRenTangVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/ZhenYingData.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanPanel.h"
#include "client/planewar/challenge/WeiMianZhanTiaoZhanZhengRongChangePanel.h"
#include "client/planewar/finals/WeiMianZhanEmailRewardPanel.h"
#include "client/planewar/finals/WeiMianZhanJueZhanPanel.h"
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"
#include "client/planewar/honours/WeiMianZhanMingRenTangPanel.h"
#include "client/planewar/hub/WeiMianZhanBaoMingPanel.h"
#include "client/planewar/ranking/WeiMianZhanRankingBar.h"
#include "client/planewar/teams/WeiMianZhanBuZhenPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int64_t Minute = 60'000, Hour = 60 * Minute, Day = 24 * Hour;

class PlaneWarTest : public PlayerTest {
public:
    explicit PlaneWarTest(const std::string& situation = "planewar-selection") : PlayerTest(situation) {}

    // Days are counted from zero: At(0, 0) is day1Time itself, and At(14, 22) lies 14 days and 22
    // hours after it.
    static int64_t At(int day, int hour, int minute = 0) {
        return PlaneWar::Model()->day1Time + day * Day + hour * Hour + minute * Minute;
    }
    void SetClock(int64_t time) { Receive(Opcodes::RESPONSE_NOTE, R"("b":"","a":)" + std::to_string(time)); }

    Ref<WeiMianZhanTiaoZhanPanel> Challenge(const Ref<WeiMianZhanRoleVo>& opponent) {
        auto panel = Panels().Open<WeiMianZhanTiaoZhanPanel>();
        panel->Create(opponent);
        Frames(2);
        return panel;
    }
};

class PlaneWarFinalsTest : public PlaneWarTest {
public:
    PlaneWarFinalsTest() : PlaneWarTest("planewar-finals") {}
};

TEST_F(PlaneWarTest, TheHubCountsDownToTheEndOfEachPhase) {
    // Each row gives a moment within a phase, the text for it and the time the countdown runs to.
    // Nothing follows the last phase, so its target is 0.
    struct {
        int64_t now;
        const char* description;
        int64_t target;
    } phases[] = {{At(14, 23), "dishiwupi0159", At(15, 0)},      {At(19, 23), "dishiwupi0161", At(20, 0)},
                  {At(20, 1), "dishiwupi0163", At(20, 12)},      {At(20, 13), "dishiwupi0164", At(20, 20)},
                  {At(20, 21, 50), "dishiwupi0165", At(20, 22)}, {At(22, 21, 50), "dishiwupi0163", At(23, 12)},
                  {At(25, 21, 50), "dishiwupi0166", At(26, 0)},  {At(26, 1), "dishiwupi0166", 0}};
    // 1 hour, 59 minutes and 30 seconds are left until At(15, 0), and the text says 02 and 00: a
    // minute that has begun counts in full.
    SetClock(At(14, 22) + 30'000);
    auto hub = Open<WeiMianZhanBaoMingPanel>();
    EXPECT_EQ(hub->txtTime->GetText(), Tr("dishiwupi0151", 0, "02", "00"));
    for (const auto& phase : phases) {
        SetClock(phase.now);
        EXPECT_EQ(hub->txtDesc->GetText(), Tr(phase.description)) << phase.now;
        EXPECT_EQ(hub->targetTime, phase.target);
    }
}

TEST_F(PlaneWarTest, TheMatchesOfAnEveningFollowEachOtherFromTheHighestNumber) {
    // Within an evening the matches lie 20 minutes apart, counting down. Match 32 starts at 20:00,
    // so 27, five places later, starts 100 minutes after it at 21:40; 26 opens the next evening at
    // 20:00.
    const std::pair<int, int64_t> starts[] = {{32, At(20, 20)},     {27, At(20, 21, 40)}, {26, At(21, 20)},
                                              {16, At(22, 21, 20)}, {11, At(23, 21, 20)}, {10, At(24, 20)},
                                              {5, At(25, 20)},      {1, At(25, 21, 20)}};
    for (auto [match, start] : starts) EXPECT_EQ(WeiMianZhanYaZhuPanel::GetYaZhuTime(match, 4), start) << match;
    // The second argument chooses the moment: 4 is the start of the match, 1 is hour 12 of its
    // day, and 5 names no moment and gives 0.
    EXPECT_EQ(WeiMianZhanYaZhuPanel::GetYaZhuTime(27, 1), At(20, 12));
    EXPECT_EQ(WeiMianZhanYaZhuPanel::GetYaZhuTime(27, 5), 0);
}

TEST_F(PlaneWarTest, TheLastWarsTeamsComeBackWithTheHeroesWhoStillMatch) {
    WeiMianZhanData& own = *PlaneWar::Own();
    own.baoming = false;
    // 99 no longer matches the hero recorded for place 1, so that place comes back empty while
    // place 2 keeps its hero.
    own.dwx1->At(1) = 99;
    Open<WeiMianZhanBuZhenPanel>();
    Ref<UIDataModel::Formation> team = WarTeams::PlaneWar()->Team(1);
    EXPECT_NE(team->Get(2)->index, 0);
    EXPECT_FALSE(team->Get(1));
    Sent();
    Tap("BtnBaoMing");
    EXPECT_EQ(Tips(), Tr("dishiwupi0125"));
    EXPECT_EQ(Sent(), "");
}

TEST_F(PlaneWarTest, ClosingAChallengeSendsTheTeamsUnlessARelinkEmptiedThem) {
    for (bool relinked : {false, true}) {
        Challenge(PlaneWar::Own()->roles->First());
        // A new UIDataModel is what a relink leaves behind. Its teams are empty, and closing the
        // panel must not send those as the player's choice.
        if (relinked) Data().uiData = New<UIDataModel>();
        Sent();
        Tap("WeiMianZhanTiaoZhanPanel/btnCloseBg");
        Frames(60);
        EXPECT_EQ(Sent({"pktId"}), relinked ? "" : "302");
    }
}

TEST_F(PlaneWarTest, ShortTeamsOfAnOpponentWhoIsNotListedStillLeadToAScore) {
    // The copy is an object of its own that roles does not hold, which makes it an opponent who is
    // not listed.
    Ref<WeiMianZhanRoleVo> opponent = New<WeiMianZhanRoleVo>(*PlaneWar::Own()->roles->First());
    // With two entries left in dw1, place 1 still shows a hero and place 2 shows none. The fight
    // has to go through with these gaps, and the score shown is the i of the answer.
    opponent->dw1->Resize(2);
    opponent->dwx1->Clear();
    auto panel = Challenge(opponent);
    EXPECT_TRUE(panel->herosEnemyLst->At(1)->nowHero);
    EXPECT_FALSE(panel->herosEnemyLst->At(2)->nowHero);
    Tap("btnStart");
    Receive(Opcodes::RESPONSE_WEIMIANZHAN_BATTLE, R"("a":18,"b":1,"i":7)");
    EXPECT_EQ(Shown("txtJiFenNowTime"), "7");
    Tap("WeiMianZhanResultPanel/btnOK");
    Frames(60);
    EXPECT_FALSE(IsOpen(PANEL_ID::WeiMianZhanTiaoZhanPanel));
}

TEST_F(PlaneWarTest, AnUnansweredChallengeCanBeStartedAgain) {
    Challenge(PlaneWar::Own()->roles->First());
    for (int attempt = 0; attempt < 2; ++attempt) {
        Sent();
        Tap("btnStart");
        // The teams go out first as 302, then the challenge as 304, so the server knows the
        // line-up before the fight.
        EXPECT_EQ(Sent({"pktId"}), "302; 304");
        // The button is still gone after 14 seconds and back after 16, so the wait runs out in
        // between. The second round proves it by tapping again.
        Seconds(14);
        EXPECT_FALSE(Find("btnStart"));
        Seconds(2);
    }
}

TEST_F(PlaneWarTest, ARefusedChallengeCanBeStartedAgainAtOnce) {
    Challenge(PlaneWar::Own()->roles->First());
    Tap("btnStart");
    // The refusal names the request that is being waited for, so the button returns without the
    // long wait.
    Refuse(Opcodes::REQUEST_WEIMIANZHAN_EVERYDAY);
    EXPECT_TRUE(Find("btnStart"));
}

TEST_F(PlaneWarTest, AnUnansweredStepInTheHallOfFameCanBeRepeated) {
    Open<WeiMianZhanMingRenTangPanel>();
    // Index 3 is on show, so one step back asks for 2. As no answer comes, 3 stays on show, and
    // the next tap after the wait asks for 2 again instead of 1.
    Receive(Opcodes::RESPONSE_WEIMIANZHAN_LOG, R"("index":3,"time":0,"a":0,"b":0,"logs":[])");
    for (int attempt = 0; attempt < 2; ++attempt) {
        Sent();
        Tap("btnBefore");
        EXPECT_EQ(Sent({"index"}), "2");
        Seconds(16);
    }
}

TEST_F(PlaneWarTest, AnUnfoldedMatchOutlastsARelinkButNotAnotherWar) {
    auto hall = Open<WeiMianZhanMingRenTangPanel>();
    Ref<WeiMianZhanMingRenTangVo> record = PlaneWar::Model()->mingRenTang;
    // Chooses a war, draws the panel anew and counts the hero bars, which are there only while a
    // match is unfolded. Drawing war 3 twice keeps the bar; changing to war 2 folds it.
    auto unfolded = [&](int war) {
        record->SetFakeIndex(war);
        hall->ShowView({});
        Frames(2);
        return Count("WeiMianZhanMingRenTangHeroBar");
    };
    EXPECT_EQ(unfolded(3), 0);
    Tap("btnZhanKai");
    EXPECT_EQ(unfolded(3), 1);
    EXPECT_EQ(unfolded(2), 0);
}

TEST_F(PlaneWarTest, APickedHeroChangesPlacesWithTheAnnouncedSlot) {
    auto panel = Challenge(PlaneWar::Own()->roles->First());
    Ref<WarTeams> teams = WarTeams::PlaneWar();
    Ref<HeroVo> announced = teams->Team(1)->Get(4), picked = teams->Team(3)->Get(2);
    // The first event announces the place to fill, the second the hero for it. He already stands
    // in team 3, so the two heroes change places; otherwise he would stand in two teams.
    Events().CallEvent(GameEventTypeDefine::WeiMianZhanBuZhenCellIcon, panel->herosFirstLst->At(4));
    Events().CallEvent(GameEventTypeDefine::BuZhenShangZhen, picked);
    EXPECT_EQ(teams->Team(1)->Get(4), picked);
    EXPECT_EQ(teams->Team(3)->Get(2), announced);
}

TEST_F(PlaneWarTest, OnlyADraggedHeroDimsTheOpponent) {
    auto panel = Panels().Open<WeiMianZhanTiaoZhanZhengRongChangePanel>();
    panel->Create(PlaneWar::Own()->roles->First());
    Frames(2);
    Ref<Label> level = panel->herosEnemyLst1->First()->heroIcon->txtLevel;
    // An equipment change reaches the client while nothing is dragged, and the level text has to
    // stay white through it. Only the drag event below may change the colour.
    Server("equipment.add(11700101)");
    EXPECT_EQ(level->TextColor(), Color::White());
    Events().CallEvent(GameEventTypeDefine::WeiMianZhanTiaoZhanCellIconDragStart, panel->herosMyLst1->First());
    EXPECT_NE(level->TextColor(), Color::White());
}

TEST_F(PlaneWarTest, LargeNumbersAreShortened) {
    // wan is 10'000 and yi 100'000'000. 99'999 is still written out, 123'456 becomes 12 wan with
    // the rest cut, and 100'009'999 leaves 9'999 after its yi, less than one wan, so only 1 yi is
    // shown.
    std::string wan = Tr("dishiwupi0220"), yi = Tr("dishiwupi0221");
    const std::pair<int64_t, std::string> cases[] = {
        {99'999, "99999"}, {123'456, "12" + wan}, {100'009'999, "1" + yi}, {300'120'000, "3" + yi + "12" + wan}};
    for (const auto& [number, text] : cases) EXPECT_EQ(WeiMianZhanRankingBar::ZipNum(number), text);
}

TEST_F(PlaneWarFinalsTest, AResultIsAskedForEveryFiveSecondsFromItsStartUntilItIsKnown) {
    SetClock(At(20, 20, 30));
    Open<WeiMianZhanJueZhanPanel>();
    Sent();
    // Match 30 starts at 20:40. Nothing is asked at its very start; the question goes out at 2
    // seconds, not at 4, since only two have passed, and again at 7, five after the last one. It
    // still goes on after ten minutes without a winner.
    const std::pair<int, const char*> steps[] = {{0, ""}, {2, "4 30"}, {4, ""}, {7, "4 30"}, {600, "4 30"}};
    for (auto [seconds, asked] : steps) {
        SetClock(At(20, 20, 40) + seconds * 1000);
        Frames(3);
        EXPECT_EQ(Sent({"operate", "rank"}), asked) << seconds;
    }
    // The message below brings an empty list, so the winner has to be put into the model by hand.
    PlaneWar::Model()->GetBiWuVo(30)->winId = "70001";
    Receive(Opcodes::RESPONSE_WEIMIANZHAN_BIWU, R"("operate":2,"day":20,"biwuList":[])");
    EXPECT_EQ(Sent({"pktId"}), "303");
    SetClock(At(20, 21, 10));
    EXPECT_EQ(Sent({"operate", "rank"}), "");
}

/// The relink empties what only these panels ask for, and they draw from it at the next tap.
TEST_F(PlaneWarFinalsTest, ANewLinkMakesOpenListsAskAgain) {
    constexpr std::pair<PANEL_ID, int> lists[] = {
        {PANEL_ID::WeiMianZhanRankingPanel, 20},       {PANEL_ID::WeiMianZhanBenFuRankPanel, 20},
        {PANEL_ID::WeiMianZhanMingRenTangPanel, 307},  {PANEL_ID::ZhenYingZhanRankPanel, 20},
        {PANEL_ID::ZhenYingZhanHuiZhanMainPanel, 293}, {PANEL_ID::JiaYuanMonumentPanel, 290}};
    CampWar::State()->startTime = Data().GetServerTime();  // its hub gives way to the finals' later
    for (auto [panel, request] : lists) {
        Open<BasePanel>(panel);
        Sent();
        // This event stands for the end of a new link. The opening requests were emptied just
        // before, so the request found here comes from the panel asking a second time.
        Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
        EXPECT_NE(Sent({"pktId"}).find(std::to_string(request)), std::string::npos) << static_cast<int>(panel);
        Panels().DestroyInt(static_cast<int>(panel));
        Seconds(1);
    }
}

TEST_F(PlaneWarFinalsTest, AnEmptySecondPlaceIsToldBeforeTheClosedWindow) {
    SetClock(At(20, 20, 30));
    Open<WeiMianZhanYaZhuPanel>()->Create(PlaneWar::Model()->GetBiWuVo(29));
    Receive(Opcodes::RESPONSE_WEIMIANZHAN_BIWU, R"("operate":2,"day":20,"biwuList":[])");
    // The second place of this match is empty, the first is not. The two tips differ, which shows
    // that the empty place is checked before the betting window.
    Tap("btnSupport1");
    Tap("btnSupport0");
    EXPECT_EQ(Tips(), Tr("dishiwupi0128") + "; " + Tr("diwupi0025"));
}

TEST_F(PlaneWarFinalsTest, AMailsRewardsMergeByTypeAndId) {
    Open<BasePanel>(PANEL_ID::WeiMianZhanYaZhuInfoPanel);
    // The entries of type 3 add up to 150 although their ids are 0 and 7, and the sum is shown
    // under id -3. 1|5 has no third part and adds nothing to the 100 of type 1. The order is that
    // of first appearance.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":2,"c":"3|0|100#1|0|100#3|7|50#4|0|20#1|5","d":300)");
    Frames(2);
    std::vector<std::string> shown;
    for (const Ref<DropItem>& cell : *Find("WeiMianZhanEmailRewardPanel")->GetBelow<DropItem>())
        if (!cell->drop.empty()) shown.push_back(cell->drop);
    EXPECT_EQ(Text::Join(shown, "#"), "3|-3|150#1|-1|100#4|-4|20");
}
}
