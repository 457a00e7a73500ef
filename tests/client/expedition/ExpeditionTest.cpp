/*
 * Plays the expedition from the player's side: a test pushes server state, taps or drags on the
 * panels, and compares the requests that went out with what the screen shows. State arrives
 * through small server scripts, raw messages or direct writes to the models, and the frames or
 * seconds that follow let the panels react to it. Positions count from 1 in the model, the scripts
 * and the requests but from 0 in the card names, so eventBar3/cells2 is position 3.
 */
#include "client/expedition/map/Expedition.h"
#include "client/net/Opcodes.h"

#include "client/expedition/events/YuanZhengEventPanel.h"
#include "client/expedition/map/YuanZhengEventBar.h"
#include "client/expedition/map/YuanZhengPanel.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/expedition/team/YuanZhengBuZhenHero.h"
#include "client/expedition/team/YuanZhengBuZhenPanel.h"
#include "client/expedition/team/YuanZhengHeroChoosePanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ShenQiModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/YuanZhengModel.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"
#include "engine/ui/TouchArea.h"
#include "tests/PlayerTest.h"

// The reachable window is three wide, centred on the last choice and pushed back inside 1 to 5:
// after 3 it is 2 to 4, after 5 it is 3 to 5. Choice 0, before anything is chosen, gives the same
// window as 1.
TEST(ExpeditionRules, AChoiceReachesThreePositionsOfTheNextLine) {
    const char* reached[] = {"123", "123", "123", "234", "345", "345"};
    for (int chosen = 0; chosen <= 5; ++chosen) {
        std::string found;
        for (int pos = 1; pos <= 5; ++pos)
            if (Expedition::Reaches(chosen, pos)) found += std::to_string(pos);
        EXPECT_EQ(found, reached[chosen]) << chosen;
    }
}

class ExpeditionTest : public PlayerTest {
public:
    ExpeditionTest() : PlayerTest("wounded") {}

    // Gives one entry per place, in place order, with 0 for an empty place, so whole formations
    // can be compared in one go.
    static std::vector<int> Standing(const Ref<YuanZhengBuZhenPanel>& panel) {
        std::vector<int> indexes;
        for (const auto& place : *panel->heros) indexes.push_back(place->nowHero ? place->nowHero->index : 0);
        return indexes;
    }
};

TEST_F(ExpeditionTest, AChoiceIsSentOnceAndCanBeRepeatedAfterARefusalOrALoss) {
    Open<BasePanel>(PANEL_ID::YuanZhengPanel);
    Tap("eventBar3/cells1");
    // Tapping another card only moves the choice. It takes a second tap on the same card to send
    // it.
    Tap("eventBar3/cells2");
    EXPECT_EQ(Sent(), "");
    Tap("eventBar3/cells2");
    EXPECT_EQ(Sent({"operate", "pos"}), "1 3");
    Ref<TouchArea> card = Find("eventBar3/cells2")->Get<TouchArea>();
    // The card is locked while its request is pending. A refusal unlocks it at once, while silence
    // still holds it after 14 seconds. Each round ends with a new request, which leaves the card
    // locked for the check that opens the next round.
    for (bool refused : {true, false}) {
        EXPECT_FALSE(card->Enabled());
        if (refused) Refuse(Opcodes::REQUEST_YUANZHENG);
        else Seconds(14);
        EXPECT_EQ(card->Enabled(), refused) << "a lost request takes 15 seconds";
        Tap("eventBar3/cells2");
        EXPECT_EQ(Sent({"operate", "pos"}), "1 3") << refused;
    }
}

// For the unknown id 999 the content decides the panel: templateIds lead to the battle, a question
// to the sphinx, params to the temple.
TEST_F(ExpeditionTest, AnEventThatThisVersionDoesNotKnowIsAWayOnToo) {
    Data().yuanzhengModel->GetLine(1)->GetEvent(3)->evtId = 999;
    Open<BasePanel>(PANEL_ID::YuanZhengPanel);
    Tap("eventBar3/cells2");
    Tap("eventBar3/cells2");
    EXPECT_EQ(Sent({"operate", "pos"}), "1 3");

    // What waits there can be fought, answered or taken.
    const struct {
        const char* event;
        PANEL_ID panel;
        const char *button, *asked;
    } events[] = {{"{templateIds = {82000001}, hps = {100}}", PANEL_ID::YuanZhengBattleInfoPanel, "btnStart", "2"},
                  {"{c = 'Who?', d = 'You', e = 'I', f = 'Nobody'}", PANEL_ID::SphinxPanel, "btnAnswer0", "4"},
                  {"{params = {1, 2, 3}}", PANEL_ID::TempleOfTheLightPanel, "btnChoose0", "5"}};
    for (const auto& [event, panel, button, asked] : events) {
        SCOPED_TRACE(button);
        // The three lists and d are blanked before the new fields go in, since leftovers of the
        // previous round would make the content ambiguous. Setting b to 3 marks position 3 as the
        // one already chosen on this line.
        Server(
            "local line = state(RESPONSE_YUANZHENG).lineMaps[1] line.b = 3 "
            "set(set(line.evtList[3], lists('templateIds hps params', {a = 999, d = ''})), " +
            std::string(event) + ") send(RESPONSE_YUANZHENG)");
        Frames(2);
        // The panel may have come up by itself after the push, and a tap is needed only if it has
        // not.
        if (!IsOpen(panel)) Tap("eventBar3/cells2");
        Tap(Panels().GetPanelById(panel)->Name() + "/" + button);
        if (!Question().empty()) Agree();
        Seconds(2);
        EXPECT_EQ(Sent({"operate"}), asked);
        // The panel has to go before the next round, which would otherwise find an old window in
        // the way.
        Panels().Destroy(panel);
        Frames(2);
    }
}

// A known kind outweighs the content. The event carries a question with answers, which would bring
// up the sphinx under an unknown kind, yet neither of these two kinds may open a window.
TEST_F(ExpeditionTest, AnEventWithoutAPanelOpensNothingWhateverItHolds) {
    Open<BasePanel>(PANEL_ID::YuanZhengPanel);
    for (int kind : {Expedition::EmptyBox, Expedition::RiddleHeroLife}) {
        Server(
            "set(state(RESPONSE_YUANZHENG).lineMaps[1], {b = 3}).evtList[3] = " +
            FillMarks("lists('templateIds hps params', {a = ^1, b = 3, c = 'Who?', d = 'You', e = 'I', f = '', g = 0, "
                      "h = '', i = 0}) send(RESPONSE_YUANZHENG)",
                      {kind}));
        Frames(2);
        Tap("eventBar3/cells2");
        EXPECT_FALSE(YuanZhengEventPanel::IsAnyOpen()) << kind;
    }
}

// The window must survive two pushes and react to the third. With e false and c at 0 it stays open
// in both rounds; once c is 10, it closes if the line is unfinished and stays if it is finished.
TEST_F(ExpeditionTest, MidnightClosesTheWindowOfAnEventThatIsNotFinished) {
    Open<BasePanel>(PANEL_ID::YuanZhengPanel);
    for (bool finished : {true, false}) {
        Server("expedition.lay(1) send(RESPONSE_YUANZHENG)");
        YuanZhengEventPanel::Open(PANEL_ID::YuanZhengBattleInfoPanel, 3, 1);
        Server("state(RESPONSE_YUANZHENG).lineMaps[1].c = " + std::string(finished ? "true" : "false") +
               " send(RESPONSE_YUANZHENG)");
        Frames(2);
        EXPECT_TRUE(IsOpen(PANEL_ID::YuanZhengBattleInfoPanel));
        Server("set(state(RESPONSE_YUANZHENG), {c = 0, e = false}) send(RESPONSE_YUANZHENG)");
        Frames(2);
        EXPECT_TRUE(IsOpen(PANEL_ID::YuanZhengBattleInfoPanel)) << "the last attempt is the player's to end";
        Server("state(RESPONSE_YUANZHENG).c = 10 send(RESPONSE_YUANZHENG)");
        Frames(2);
        EXPECT_EQ(IsOpen(PANEL_ID::YuanZhengBattleInfoPanel), finished);
        Panels().Destroy(PANEL_ID::YuanZhengBattleInfoPanel);
        // Undoes the e = false of this round. It is not sent here, because the push at the top of
        // the next round carries it.
        Server("state(RESPONSE_YUANZHENG).e = true");
        Frames(2);
    }
}

TEST_F(ExpeditionTest, TheMapMovesOnWhenNoPanelIsLeftToMoveIt) {
    auto map = Open<YuanZhengPanel>();
    // Reports a new current line, waits long enough for the map to move, and returns the line that
    // the lowest bar then shows.
    auto finishLine = [&](int line) {
        Server("state(RESPONSE_YUANZHENG).a = " + std::to_string(line) + " send(RESPONSE_YUANZHENG)");
        Seconds(2.5f);
        return map->eventBar3->line;
    };
    EXPECT_EQ(finishLine(2), 2);
    YuanZhengEventPanel::Open(PANEL_ID::PandoraPanel, 1, 2);
    EXPECT_EQ(finishLine(3), 2);
}

TEST_F(ExpeditionTest, TheMapMovesOnWhenARewardIsTakenBeforeTheRiddlesOutcomeIsTold) {
    LetSandboxAnswer();
    auto map = Open<YuanZhengPanel>();
    Server("expedition.lay(9) send(RESPONSE_YUANZHENG)");
    Tap("eventBar3/cells2");
    Tap("eventBar3/cells2");
    // The server counts answers from 1 and the buttons from 0, so answer 2 is btnAnswer1.
    Tap("btnAnswer" + Server("return kept('expedition').answer - 1"));
    Frames(2);
    ASSERT_TRUE(IsOpen(PANEL_ID::SphinxInfoPanel));
    // A reward window opens and closes while the outcome is still on screen. That must not use up
    // the map's move, which is due only after both sphinx windows are closed.
    Open<BasePanel>(PANEL_ID::GetRewardPanel);
    Panels().Destroy(PANEL_ID::GetRewardPanel);
    Seconds(1);
    Tap("SphinxInfoPanel/btnOn");
    Tap("SphinxBuffPanel/btnOk");
    Seconds(2.5f);
    EXPECT_EQ(map->eventBar3->line, 2);
}

// The panel opens while the revival effect is still held. When the effect disappears from the
// server state, the panel has to close quietly, without a tip.
TEST_F(ExpeditionTest, ARevivalThatRanOutWakesNobody) {
    Server("state(RESPONSE_YUANZHENG).eftMaps = {{a = 101012, b = 1, c = 1}} send(RESPONSE_YUANZHENG)");
    Open<BasePanel>(PANEL_ID::YuanZhengRevivePanel);
    Server("state(RESPONSE_YUANZHENG).eftMaps = {} send(RESPONSE_YUANZHENG)");
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::YuanZhengRevivePanel));
    EXPECT_EQ(Tips(), "");
}

TEST_F(ExpeditionTest, ADoubleTapClaimsOneChest) {
    Data().yuanzhengModel->step = 250;
    Open<BasePanel>(PANEL_ID::YuanZhengPanel);
    Tap("btnButtons");
    Seconds(1);
    Tap("btnBox");
    Tap("btnBox");
    // A second request would show up in this string as well, so the bare 9 proves that the second
    // tap sent nothing.
    EXPECT_EQ(Sent({"operate"}), "9");
}

// Parts are split by # and read as type, id and count. Coins of ids 7 and 8 merge under id -1, and
// their sum of 4000000000 no longer fits a signed 32-bit number. Items with different ids stay
// apart, while the part of type 35, the empty part after the last # and the question are skipped.
TEST_F(ExpeditionTest, SpoilsSumCoinsByTypeAndLeaveOutEffectsAndQuestions) {
    RefList<YuanZhengEventVo> events = Data().yuanzhengModel->GetLine(1)->evtList;
    events->At(0)->content = "1|7|2000000000#5|4000036|1#35|1|1";
    events->At(1)->content = "1|8|2000000000#5|4000037|2#";
    events->At(2)->content = "Which way?";
    std::string shown;
    for (const auto& icon : *Open<BasePanel>(PANEL_ID::YuanZhengRewardPanel)->GetNode()->GetBelow<DropItem>())
        shown += icon->drop + " ";
    EXPECT_EQ(shown, "1|-1|4000000000 5|4000036|1 5|4000037|2 ");
}

TEST_F(ExpeditionTest, TheOneKeyFillLeavesOutTheFallenAndPlacesTheMainRoleByHisArtifact) {
    Ref<YuanZhengModel> run = Data().yuanzhengModel;
    // Only the first entry keeps its health, and it belongs to the main role because hps and
    // heroIndexs run in parallel. He is therefore the only one the fill may place.
    for (int i = 1; i < run->hps->Count(); ++i) run->hps->At(i) = 0;
    int main = run->heroIndexs->First();
    auto panel = Open<YuanZhengBuZhenPanel>();
    // Artifact 1 moves the main role to place 3; with none or with artifact 3 he stands at place
    // 0.
    for (auto [artifact, place] : {std::pair{0, 0}, {3, 0}, {1, 3}}) {
        Data().shenQiModel->nowUseId = artifact;
        Tap("btnYiJianXuanZe");
        std::vector<int> expected(6);
        expected[static_cast<size_t>(place)] = main;
        EXPECT_EQ(Standing(panel), expected) << artifact;
    }
    EXPECT_EQ(Sent(), "");
}

// Places 0 and 4 must both be taken at the start. Otherwise the last tap would hit an empty place
// and could not show that a tap after a drag still removes a hero.
TEST_F(ExpeditionTest, ADragSwapsOrChangesNothingAndTheNextTapStillCounts) {
    auto panel = Open<YuanZhengBuZhenPanel>();
    std::vector<int> expected = Standing(panel);
    ScriptDriver::Drag(panel->heros->At(0)->GetNode(), {-140, 0});
    EXPECT_EQ(Standing(panel), expected);
    ScriptDriver::Drag(panel->heros->At(0)->GetNode(), {-300, -196});
    std::swap(expected[0], expected[4]);
    EXPECT_EQ(Standing(panel), expected);
    Tap(panel->heros->At(0)->GetNode());
    expected[0] = 0;
    EXPECT_EQ(Standing(panel), expected);
}

// Closing the panel normally sends the formation. After a relink uiData is a fresh object without
// the player's formation, and sending from it would replace the one on the server.
TEST_F(ExpeditionTest, AFormationThatTheServerHasYetToSendAgainIsNotOverwritten) {
    for (bool relinked : {false, true}) {
        Open<YuanZhengBuZhenPanel>();
        if (relinked) Data().uiData = New<UIDataModel>();
        Panels().Destroy(PANEL_ID::YuanZhengBuZhenPanel);
        EXPECT_EQ(Sent({"operate"}).empty(), relinked);
        Frames(60);
    }
}

TEST_F(ExpeditionTest, ASquadThatIsBeingPickedOutlastsARelink) {
    auto picker = Open<YuanZhengHeroChoosePanel>();
    const int picked = Data().uiData->shengjiSelectHeros->Count();
    ASSERT_GT(picked, 2);
    Tap("YuanZhengHeroChoosePanel/cells1");
    EXPECT_EQ(Data().uiData->shengjiSelectHeros->Count(), picked - 1);
    LetSandboxAnswer();
    GameMain::instance->LinkAgain({});
    game.Await("a new link", [] { return Data().loadfinished; });
    Frames(2);
    // The count tells the outcomes apart: a squad rebuilt from the server would be back at the
    // full number, and a cleared one at 0.
    EXPECT_EQ(Data().uiData->shengjiSelectHeros->Count(), picked - 1);
}

// Hero 9001 has an entry in every list he needs, 9002 lacks one in "d" and so does not count as
// living, and 9003 lacks one in "b" and is left out. The formation names 9003 and the unknown 77
// too, but only the first two are placed.
TEST_F(ExpeditionTest, ListsOfUnequalLengthAreReadAsFarAsTheyGo) {
    Receive(Opcodes::RESPONSE_YUANZHENG_BUZHEN,
            R"("a":[9001,9002,9003],"b":[80400001,80400002],"c":[],"d":[150],"e":[1],"f":[],"g":[9001,9002,9003,77],
                     "h":[],"zl":0)");
    EXPECT_TRUE(ExpeditionTeam::Lives(9001));
    EXPECT_FALSE(ExpeditionTeam::Lives(9002));
    Open<BasePanel>(PANEL_ID::YuanZhengPanel);
    EXPECT_EQ(Count("YuanZhengPanel/groupHero"), 2);
    Open<BasePanel>(PANEL_ID::YuanZhengDamageInfoPanel);
    EXPECT_EQ(Count("YuanZhengHeroSimpleCell"), 1);
    EXPECT_EQ(Standing(Open<YuanZhengBuZhenPanel>()), (std::vector{9001, 9002, 0, 0, 0, 0}));
}
