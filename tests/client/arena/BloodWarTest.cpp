/*
 * Checks the weekly war: the hours of its fights, automatic fights, the formation and the bets on
 * its knockout. Time comes from two clocks: SetClock tells the client alone what time it is, while
 * "clock" in the Lua code moves the sandbox. Most tests open a panel, empty the record with Sent
 * and then compare what the client sends next.
 */
#include "client/arena/bloodwar/BloodWar.h"
#include "client/arena/bloodwar/XueZhanBuZhenPanel.h"
#include "client/arena/bloodwar/XueZhanJJCPanel.h"
#include "client/arena/bloodwar/XueZhanResultPanel.h"
#include "client/arena/formation/XueZhanBuZhenCell.h"
#include "client/arena/knockout/Knockout.h"
#include "client/arena/knockout/XueZhanYaZhuMiniCell.h"
#include "client/arena/knockout/XueZhanYaZhuPanel.h"
#include "client/arena/knockout/XueZhanZongLanPanel.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/MyDateTime.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/XueZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "engine/script/Scripts.h"
#include "sandbox/Sandbox.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int64_t Minute = 60'000, Hour = 60 * Minute, Day = 24 * Hour;
constexpr int64_t Monday = 1'767'542'400'000;  // 5 January 2026, 00:00 at UTC+8
// The 9th and the 11th of January, each at midnight; all times here are in milliseconds.
constexpr int64_t Friday = Monday + 4 * Day, Sunday = Monday + 6 * Day;

class BloodWarTest : public PlayerTest {
protected:
    BloodWarTest() : PlayerTest("blood-war-friday") {}

    // Sends the time as a server message, so the client takes it over as it would in play.
    void SetClock(int64_t time) { Receive(Opcodes::RESPONSE_NOTE, R"("b":"","a":)" + std::to_string(time)); }

    // Monday at ten lies within the hours for fights. The hub greets with a question that covers
    // it, so this has to be agreed to before a test can touch anything.
    Ref<XueZhanJJCPanel> OpenHub() {
        SetClock(Monday + 10 * Hour);
        auto hub = Open<XueZhanJJCPanel>();
        Agree();
        Sent();
        return hub;
    }

    /// With five heroes on the front bench.
    Ref<XueZhanBuZhenPanel> OpenFullFormation() {
        // Takes the first five heroes that are not in the formation, so nobody stands in two
        // places.
        Server(
            "state(RESPONSE_XUEZHAN_BUZHEN).qianpai = map(slice(filter(heroes.all(), function(hero) "
            "return not contains(heroes.formation(), hero.index) end), 1, 5), 'index')");
        auto panel = Open<XueZhanBuZhenPanel>();
        Sent();
        return panel;
    }

    // Hides the fixture's own Drag. The way is the difference between the two slots' positions, so
    // the finger lifts on the target wherever the layout puts it.
    static void Drag(const Ref<XueZhanBuZhenCellIcon>& from, const Ref<XueZhanBuZhenCellIcon>& to) {
        ScriptDriver::Drag(from->GetNode(), (to->GetNode()->WorldPosition() - from->GetNode()->WorldPosition()).Flat());
    }

    // Reads the hero of each slot up to the match, so those slots must not be empty.
    static Ref<XueZhanBuZhenCellIcon> FirstRowSlot(const Ref<XueZhanBuZhenPanel>& panel, bool mainRole) {
        return panel->herosShouFa->Find([mainRole](const auto& slot) { return slot->nowHero->isMainRole == mainRole; });
    }
};
}

TEST_F(BloodWarTest, FightsKeepTheirHours) {
    // Both edges of each window: refused at 00:09 and open at 00:10, open at 23:49 and refused at
    // 23:50. From Friday 15:00 until Sunday 23:59 the knockout gives another reason.
    const std::pair<int64_t, const char*> cases[] = {
        {Monday + 9 * Minute, "dishiwupi0119"}, {Monday + 10 * Minute, ""},
        {Monday + Day - 11 * Minute, ""},       {Monday + Day - 10 * Minute, "dishiwupi0119"},
        {Friday + 15 * Hour - Minute, ""},      {Friday + 15 * Hour, "diqipi0017"},
        {Sunday + Day - Minute, "diqipi0017"}};
    for (auto [time, refusal] : cases) {
        SetClock(time);
        EXPECT_EQ(BloodWar::FightRefusal(), refusal) << (time - Monday) / Minute;
    }
}

TEST_F(BloodWarTest, AWeekBeginsOnMonday) {
    // The order matters, as each visit is remembered. Sunday plus 25 hours is Monday 01:00, a new
    // week; Sunday plus two days is the Tuesday after it, no longer the first visit.
    const std::pair<int64_t, bool> visits[] = {
        {Monday + Hour, true}, {Sunday + 23 * Hour, false}, {Sunday + 25 * Hour, true}, {Sunday + 2 * Day, false}};
    for (auto [time, first] : visits) {
        SetClock(time);
        EXPECT_EQ(BloodWar::FirstThisWeek("visit", 8), first) << (time - Monday) / Hour;
    }
}

TEST_F(BloodWarTest, WinnersAreShownThreeMinutesLateAndUntilTheNextKnockout) {
    // The round of 32 is hidden from Friday 15:00. At 21:02:59 it still is, at 21:03:01 it shows,
    // and it stays visible into the next week.
    const std::pair<int64_t, bool> cases[] = {{Friday + 14 * Hour, true},
                                              {Friday + 15 * Hour, false},
                                              {Friday + 21 * Hour + 179'000, false},
                                              {Friday + 21 * Hour + 181'000, true},
                                              {Sunday + 2 * Day, true}};
    for (auto [time, shown] : cases) {
        SetClock(time);
        EXPECT_EQ(Knockout::IsPublic(32), shown) << (time - Monday) / Minute;
    }
}

TEST_F(BloodWarTest, LastWeeksBracketGivesWayWhenTheKnockoutBegins) {
    LetSandboxAnswer();
    // Lua counts weekdays from Sunday as 1, so 6 is Friday. The clock stands one minute before the
    // knockout.
    Server("clock.set(clock.next{wday = 6, hour = 14, min = 59})");
    Open<XueZhanJJCPanel>();
    Agree();
    Tap("XueZhanJJCPanel/s1");
    Frames(5);
    Sent();
    Server("clock.advance(60)");
    // Two seconds of frames, in which the bracket must be asked for once and not in every frame.
    Frames(120);
    EXPECT_EQ(Sent({"operate"}), "3");
}

TEST_F(BloodWarTest, TheRateOfWinsRoundsHalvesUp) {
    auto hub = OpenHub();
    const struct {
        int won, lost;
        const char* rate;
    } cases[] = {{0, 0, "0.0%"}, {1, 2, "33.3%"}, {1, 15, "6.3%"}, {21, 59, "26.3%"}};
    // 1 of 16 is 6.25% and 21 of 80 is 26.25%. Rounding halves to the even digit would give 6.2
    // and 26.2. Without any fight there is nothing to divide by, and the rate is 0.
    for (auto& [won, lost, rate] : cases) {
        Data().xueZhanModel->winTime = won;
        Data().xueZhanModel->loseTime = lost;
        hub->ShowView({});
        EXPECT_EQ(hub->txtWinRate->GetText(), rate);
    }
}

TEST_F(BloodWarTest, ARefusedFightUnlocksTheHub) {
    OpenHub();
    Tap("XueZhanJJCPanel/btnBattle");
    Frames(150);
    EXPECT_EQ(Sent(), "REQUEST_XUEZHAN operate=1 nowState=0");
    Refuse(Opcodes::REQUEST_XUEZHAN);
    // Tap throws when something else takes the touch, so this fails while the hub is still locked.
    Tap("XueZhanJJCPanel/btnRule");
    EXPECT_TRUE(IsOpen(PANEL_ID::XueZhanRulePanel));
}

TEST_F(BloodWarTest, AutomaticFightsEndWithARefusalOrWithoutAnAnswer) {
    auto hub = OpenHub();
    // In the first round a refusal ends the fights, in the second mere silence does, somewhere
    // between 14 and 19 seconds. The box has to be off after the first round, or the tap in the
    // second would clear it instead of setting it.
    for (bool refused : {true, false}) {
        Tap("XueZhanJJCPanel/checkAutoBattle");
        Tap("XueZhanJJCPanel/btnBattle");
        Seconds(14);
        EXPECT_EQ(Sent(), "REQUEST_XUEZHAN operate=1 nowState=0") << "its answer is late";
        if (refused) Refuse(Opcodes::REQUEST_XUEZHAN);
        Seconds(5);
        EXPECT_FALSE(hub->checkAutoBattle->Selected());
        EXPECT_EQ(Sent(), "");
    }
}

TEST_F(BloodWarTest, AutomaticFightsGoOnWithANewLink) {
    Server("clock.set(clock.next {wday = 2, hour = 10})");
    auto hub = Open<XueZhanJJCPanel>();
    Agree();
    Tap("XueZhanJJCPanel/checkAutoBattle");
    Tap("XueZhanJJCPanel/btnBattle");
    // The first time the link drops right after the tap, before the request has gone out; the
    // second time the request of the first round is still waiting for its answer.
    for (const char* lost : {"the search", "the request"}) {
        LetSandboxAnswer();
        game.DropLink();
        Agree();
        game.Await("a new link", [] { return Data().loadfinished; });
        // Silent again once the data is loaded, so the repeated request stays unanswered for the
        // next round.
        game.servers->game->silent = true;
        Sent();
        Seconds(3);
        // Other requests may come before it, so only the end is compared.
        EXPECT_TRUE(Sent().ends_with("REQUEST_XUEZHAN operate=1 nowState=0")) << lost;
        EXPECT_TRUE(hub->checkAutoBattle->Selected());
    }
}

TEST_F(BloodWarTest, OtherResultsStartNoAutomaticFight) {
    auto hub = OpenHub();
    Tap("XueZhanJJCPanel/checkAutoBattle");
    // The event comes although no fight was started from the hub; a ticked box alone must not set
    // one off.
    Events().CallEvent(GameEventTypeDefine::XueZhanAutoBattle, hub);
    Frames(150);
    EXPECT_EQ(Sent(), "");
}

TEST_F(BloodWarTest, AReplayInTheBracketLeavesTheTabsFree) {
    auto hub = OpenHub();
    Tap("XueZhanJJCPanel/checkAutoBattle");
    Tap("XueZhanJJCPanel/s1");
    Open<XueZhanResultPanel>();
    Tap("XueZhanResultPanel/btnOK");
    Tap("XueZhanJJCPanel/s0");
    EXPECT_TRUE(hub->groupJiFen->Active());
}

TEST_F(BloodWarTest, FullBenchesTakeSwapsButNoNewcomers) {
    auto panel = OpenFullFormation();
    // The front bench is full and the rear one empty, so the same starter can try a free place and
    // a swap.
    auto starter = FirstRowSlot(panel, false), benched = panel->herosQianPai->At(0), empty = panel->herosHouPai->At(0);
    Ref<HeroVo> first = starter->nowHero, second = benched->nowHero;

    Drag(starter, empty);
    EXPECT_EQ(Tips(), Tr("diqipi0024"));
    EXPECT_TRUE(starter->nowHero == first && !empty->nowHero);
    // The main role may not leave the first row, not even in a swap.
    Drag(FirstRowSlot(panel, true), benched);
    EXPECT_EQ(Tips(), Tr("diqipi0025"));
    Drag(starter, benched);
    EXPECT_TRUE(starter->nowHero == second && benched->nowHero == first);
    // Moving from one bench to the other brings in nobody new, so the free place is allowed here.
    Drag(benched, empty);
    EXPECT_TRUE(!benched->nowHero && empty->nowHero == first);

    Tap(FirstRowSlot(panel, true)->GetNode());
    EXPECT_EQ(Tips(), Tr("diqipi0026"));
    Tap(starter->GetNode());
    EXPECT_FALSE(starter->nowHero);
}

TEST_F(BloodWarTest, TrainingSavesTheFormationAndLeadsBack) {
    OpenHub();
    OpenFullFormation();
    // Picks a hero first, whom the training button then opens.
    Tap("XueZhanBuZhenPanel/scroller/cell1");
    Tap("XueZhanBuZhenPanel/btnPeiYang");
    // The blank ends the name, so a longer one that begins alike does not match. Other requests
    // may stand around it.
    EXPECT_NE(Sent().find("REQUEST_XUEZHAN_BUZHEN "), std::string::npos);
    Tap("HeroPanel/btnCloseBg");
    EXPECT_TRUE(IsOpen(PANEL_ID::XueZhanBuZhenPanel));
}

TEST_F(BloodWarTest, RowsThatNeverCameFromTheServerAreNotSaved) {
    // A new model has had no answer from the server. Closing the panel must not send its empty
    // rows, as they would overwrite the real formation.
    Data().xueZhanModel = New<XueZhanModel>();
    Open<XueZhanBuZhenPanel>();
    Panels().Destroy(PANEL_ID::XueZhanBuZhenPanel);
    Frames(2);
    EXPECT_EQ(Sent(), "");
}

TEST_F(BloodWarTest, RowsThatARelinkEmptiedAreNotSaved) {
    OpenFullFormation();
    // A new link replaces this model and with it the working copies, while the panel stays open.
    Data().uiData = New<UIDataModel>();
    Panels().Destroy(PANEL_ID::XueZhanBuZhenPanel);
    Frames(2);
    EXPECT_EQ(Sent(), "");
}

TEST_F(BloodWarTest, ARelinkLeavesWhatIsBeingArranged) {
    auto panel = OpenFullFormation();
    int first = panel->herosQianPai->At(0)->nowHero->index;
    // Moves a hero to the fifth place of the rear bench, a change that so far only the panel
    // knows.
    Drag(panel->herosQianPai->At(0), panel->herosHouPai->At(4));
    Data().uiData = New<UIDataModel>();
    // Imitates the middle of a new link: the copies are gone, loading is not finished, and the
    // server's old formation arrives.
    Data().loadfinished = false;
    Server("send(RESPONSE_XUEZHAN_BUZHEN)");
    Tap("XueZhanBuZhenPanel/btnSave");
    EXPECT_EQ(Sent(), "") << "the working copies are still empty";

    Data().loadfinished = true;
    // The end of the start packets lets the panel fill the copies again from what it shows, so
    // closing it saves the fifth place and not the server's formation.
    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    Frames(2);
    Sent();
    Panels().Destroy(PANEL_ID::XueZhanBuZhenPanel);
    Frames(2);
    EXPECT_EQ(Sent({"houpai"}), "[0,0,0,0," + std::to_string(first) + "]");
}

TEST_F(BloodWarTest, ScriptsHookSharedMethodsForOneWarAlone) {
    auto panel = OpenFullFormation();
    // The first hook raises an error if it reaches this war's slots through a shared base. The
    // second runs the original twice, so one tap has to give the tip twice.
    Scripts::Run(R"(
        hotfix(ZhenYingZhanBuZhenCellIcon, "OnPress", function() error("another war's slot") end)
        hotfix(XueZhanBuZhenCellIcon, "OnClick", function(self) base(self) base(self) end)
    )",
                 "test");
    Tap(FirstRowSlot(panel, true)->GetNode());
    EXPECT_EQ(Tips(), Tr("diqipi0026") + "; " + Tr("diqipi0026"));
}

TEST_F(BloodWarTest, ABetThatIsNotAnsweredYetIsNotPlacedAgain) {
    LetSandboxAnswer();
    Knockout::Request(Data().xueZhanModel, 3);
    Frames(5);
    Knockout::OpenBetting(Data().xueZhanModel, Data().xueZhanModel->biwu32->At(0), 32);
    Frames(5);
    Sent();
    // From here on the bet gets no answer and stays open.
    game.servers->game->silent = true;
    Tap("XueZhanYaZhuPanel/btnSupport0");
    Agree();
    Tap("XueZhanYaZhuPanel/btnSupport1");
    // The second button must not even ask, and the one request is that of the first bet.
    EXPECT_EQ(Question(), "");
    EXPECT_EQ(Sent({"operate"}), "1");
}

TEST_F(BloodWarTest, BetsNeedTheOwnBracketAndAnOpenWindow) {
    LetSandboxAnswer();
    auto back = [this](int type) {
        Knockout::Request(Knockout::Bracket(type), 3);
        Frames(5);
        Knockout::OpenBetting(Knockout::Bracket(type), Knockout::Bracket(type)->biwu32->At(0), 32);
        Tap("XueZhanYaZhuPanel/btnSupport0");
    };
    // The bracket of all servers takes no bet from this player: the tip comes at once, without a
    // question.
    back(Knockout::AllServers);
    EXPECT_EQ(Tips(), Tr("diwupi0025"));
    Back();

    back(Knockout::OwnServer);
    Sent();
    // 4.6 hours pass while the question is open, so the window closes between asking and agreeing.
    Server("clock.advance(4.6 * 3600)");
    Frames(2);
    EXPECT_FALSE(Panels().Open<XueZhanYaZhuPanel>()->s1->Enable()) << "drawn when it closed";
    // Agreeing checks the window again: the player gets the same tip, and no bet is sent.
    Agree();
    EXPECT_EQ(Tips(), Tr("diwupi0025"));
    EXPECT_EQ(Sent().find("REQUEST_XUEZHAN_BIWU operate=1"), std::string::npos);
}
