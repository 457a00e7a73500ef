/*
 * Checks the replay of battles that the server has already decided, and the result panels that
 * follow. Part, Round and Fighter write pieces of the battle log as JSON, and Fight wraps them
 * into one result message, which opens the screen unless the battle is muted, broken or comes
 * behind another. The tests then let frames pass, skip or close, and compare the life left, the
 * open panels and the gear in the bag. Speed, mutes and the tower's counter outlive a single
 * fight, so a test that changes them must allow for its later fights.
 */
#include "client/battle/BattlePanel.h"
#include "client/battle/BattlePanel2.h"
#include "client/battle/BattleResultPanel.h"
#include "client/battle/replay/BattleHeroCell.h"
#include "client/battle/replay/BossHpBar.h"
#include "client/battle/results/BattleEnd.h"
#include "client/battle/results/BattleOutcomePanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/BattleResultBar.h"
#include "client/ui/rewards/DropItem.h"
#include "sandbox/Sandbox.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int Strike = 61000001, Spark = 61000002;
constexpr int StageBoss = 1, Tower = 3, WorldBoss = 6, EventBoss = 8, Sparring = 10;

// The two lists go into the arrays as they are, comma-separated, and belong together by position:
// "300,50" with "4,3" is 300 of kind 4 and 50 of kind 3.
std::string Part(int camp, int pos, const std::string& amounts = "", const std::string& kinds = "") {
    return R"({"camp":)" + std::to_string(camp) + R"(,"pos":)" + std::to_string(pos) +
           R"(,"typeBuffs":[],"changeBuffs":[],"fangtan":false,"changeHps":[)" + amounts + R"(],"typeHps":[)" + kinds +
           "]}";
}

/// A round of one action against the defender.
std::string Round(int skill, const std::string& amounts, const std::string& kinds = "1", int from = 1) {
    // The attacker's place is free to choose, so that a test can name one where nobody stands,
    // while the target is fixed at place 4, where Fight puts the defender.
    return R"({"round":1,"removeBuffs":[],"beSkillEfts":[],"cells":[{"attacker":)" + Part(1, from) + R"(,"target":)" +
           Part(2, 4) + R"(,"skillId":)" + std::to_string(skill) + R"(,"selfs":[],"enemys":[)" + Part(2, 0, "5", "1") +
           "," + Part(2, 4, amounts, kinds) + "]}]}";
}

// One value fills all three life fields, so each fighter enters unhurt.
std::string Fighter(int pos, int id, int64_t life) {
    std::string hp = std::to_string(life);
    return R"({"a":)" + std::to_string(pos) + R"(,"b":)" + std::to_string(id) +
           R"(,"boss":false,"d":0,"e":0,"p":0,"c":)" + hp + R"(,"f":)" + hp + R"(,"s":)" + hp + "}";
}
}

/// One against one; nobody stands at the defender's place 0, which every action names too.
class BattleReplayTest : public PlayerTest {
public:
    // The attacker is Ann's hero at place 1 and the defender Bob's at place 4. The drops include
    // an amount of 3000000000, which does not fit into a signed 32-bit integer. With no rounds at
    // all the battle goes straight to its end.
    void Fight(int type, const std::vector<std::string>& rounds, int64_t life = 1000, int enemy = 82000003) {
        Receive(Opcodes::RESPONSE_BATTLE_RESULT,
                R"("a":)" + std::to_string(type) +
                    R"(,"b":1,"c":1,"d":"1|0|3000000000#1|0|50","star":3,"operate":2,"battleLog":{
            "attacker":{"a":"7","b":"Ann","c":30,"d":1},"defencer":{"a":"9","b":"Bob","c":30,"d":2},
            "attackerQqs":[],"attackerHqs":[],"defencerQqs":[],"defencerHqs":[],"attackers":[)" +
                    Fighter(1, 80000001, 1000) + R"(],"defencers":[)" + Fighter(4, enemy, life) + R"(],"roundMps":[)" +
                    Text::Join(rounds, ",") + "]}");
    }
    // Looked up anew on each call, so that a test with several fights never holds the panel of an
    // earlier one.
    Ref<BattlePanel2> Screen() { return Panels().GetPanelById(PANEL_ID::BattlePanel2)->Get<BattlePanel2>(); }
    Ref<BattleHeroCell> Enemy() { return Screen()->battlePanel->GetHero(4, 2); }
    void AwaitResult() {
        // The bound of 36000 frames turns a replay that hangs into a failure instead of an endless
        // test. A failed assertion leaves only this helper; the calling test goes on.
        for (int frame = 0; frame < 60 * 600 && !IsOpen(PANEL_ID::BattleResultPanel); ++frame) Frames();
        ASSERT_TRUE(IsOpen(PANEL_ID::BattleResultPanel));
    }
    void CloseResult() {
        Panels().Destroy(PANEL_ID::BattleResultPanel);
        // Gives the steps that follow a closed result a few frames to run before the test looks or
        // starts another fight.
        Frames(3);
    }
};

TEST_F(BattleReplayTest, EverybodyEndsWithTheLifeThatTheServerReckoned) {
    for (int type : {2, 3, 6, 7, 8, 9, 10, 13, 14, 17}) {
        // The sandbox fights a whole battle, sends it and returns the life it reckoned for each
        // fighter, keyed by camp and hero, such as "2/80000001". The keys match those built below
        // only because ipairs counts attackers as 1 and defenders as 2, like meCamp.
        Ref<Json> left = Json::Parse(Server(R"(
            local one, other = cast.all()[9], cast.all()[10]
            local fight = battle.fight(cast.side_with_substitutes(one), cast.side(other))
            battle.send()" + std::to_string(type) +
                                            R"(, fight)
            local life = {}
            for camp, side in ipairs {fight.attackers, fight.defenders} do
                for _, fighter in ipairs(side) do life[camp .. "/" .. fighter.hero.templateId] = fighter.hp end
            end
            return life)"));
        Frames(3);
        // The speed varies from 3 to 6 with the type, for instance 5 for type 10, as the outcome
        // must not depend on it.
        BattlePanel::timeScale(static_cast<float>(3 + type % 4));
        AwaitResult();
        for (const Ref<BattleHeroCell>& cell : *Screen()->battlePanel->cells)
            EXPECT_EQ(cell->nowHp,
                      left->Long(std::to_string(cell->meCamp) + "/" + std::to_string(cell->hero->templeteId)))
                << type;
        CloseResult();
        EXPECT_FALSE(IsOpen(PANEL_ID::BattlePanel2));
    }
}

TEST_F(BattleReplayTest, WhatCannotBeShownStillCounts) {
    ExpectProblem("技能:77不存在");
    // The damage of the unknown skill and of the absent attacker counts all the same: 1000 - 100 -
    // 200 = 700. Then kind 4 takes 300 and kind 3 gives 50 back, which makes 450; the last amount,
    // 9, has no kind and is ignored.
    Fight(Sparring, {Round(77, "100"), Round(Strike, "200", "1", 5), Round(Spark, "300,50,9", "4,3")});
    AwaitResult();
    EXPECT_EQ(Enemy()->nowHp, 450);
}

TEST_F(BattleReplayTest, ADamagedLogIsDropped) {
    ExpectProblem("attacker");
    Receive(Opcodes::RESPONSE_BATTLE_RESULT, R"("a":10,"b":0,"c":1,"d":"","star":0,"operate":2,"battleLog":{})");
    EXPECT_FALSE(IsOpen(PANEL_ID::BattlePanel2));
    // No model may remain either, or the game would believe that a battle is still going on.
    EXPECT_FALSE(Data().GetBattleModel(false));
}

TEST_F(BattleReplayTest, WonGearReachesTheBagWhenTheScreenClosesEarly) {
    Fight(Tower, {Round(Strike, "1"), Round(Strike, "1")});
    RefList<EquipVo> bag = Data().equipModel->items;
    Ref<EquipVo> won = bag->Last();
    bag->Remove(won);
    // A piece from the bag plays the won gear: taken out and held back as hidden, it has to return
    // although the replay never reaches its result.
    Data().equipModel->AddHide(won);
    Panels().ClearMainUpPanel(0);  // as each page of the main screen does
    Frames(60);
    EXPECT_TRUE(bag->Contains(won));
}

TEST_F(BattleReplayTest, ABattleOfAnUnknownKindEndsItsScreen) {
    ExpectProblem("nothing follows type 77");
    Fight(77, {Round(Strike, "1")});
    EXPECT_TRUE(IsOpen(PANEL_ID::BattlePanel2));
    // The screen opens normally and the trouble comes only at the end, where no result panel
    // belongs to the type. The screen must still close and the battle flag must be cleared, or the
    // player would be stuck.
    Frames(120);
    EXPECT_FALSE(IsOpen(PANEL_ID::BattlePanel2) || Data().inFuBenBattle);
}

TEST_F(BattleReplayTest, ASkipGivesOneResultWheneverItComes) {
    // The skips fall at different moments, from before the first action to late in the replay or
    // past it.
    for (int frames : {0, 20, 40, 70, 200}) {
        Fight(Tower, {Round(Strike, "1"), Round(Spark, "1")});
        Data().uiData->wujinTiaoZhan10 = 0;
        Frames(frames);
        Screen()->battlePanel->TiaoGuo();
        ASSERT_TRUE(IsOpen(PANEL_ID::BattleResultPanel));
        Data().uiData->wujinTiaoZhan10 = 5;  // keeps the screen
        CloseResult();
        // The result has been shown and closed, so this second skip, and whatever the replay still
        // had waiting, must not bring up another. It needs the screen to be there, hence the
        // counter set above.
        Screen()->battlePanel->TiaoGuo();
        Frames(200);
        EXPECT_FALSE(IsOpen(PANEL_ID::BattleResultPanel)) << frames;
        // The counter is put back so that the next fight starts like the first and its result may
        // close the screen.
        Data().uiData->wujinTiaoZhan10 = 0;
    }
}

TEST_F(BattleReplayTest, ASkipPlaysItsRoundOutAndNoFurther) {
    for (int frames : {0, 5, 10, 15}) {
        Fight(Sparring, {Round(Spark, "100"), Round(Strike, "200")});
        Frames(frames);
        Screen()->battlePanel->TiaoGuo();
        Frames(300);
        // Each skip falls into the first round, whose 100 is still taken: 1000 - 100 = 900. The
        // 200 of the second round must not follow, even after 300 more frames.
        EXPECT_EQ(Enemy()->nowHp, 900) << frames;
        CloseResult();
    }
}

TEST_F(BattleReplayTest, ResultsBetweenPlayersNameTheWinnerAndCloseTheScreen) {
    for (auto [type, id] : {std::pair{5, PANEL_ID::PVPResultPanel},
                            {11, PANEL_ID::XueZhanResultPanel},
                            {12, PANEL_ID::XueZhanResultPanel},
                            {15, PANEL_ID::ZhenYingZhanResultPanel},
                            {18, PANEL_ID::WeiMianZhanProcessResultPanel},
                            {19, PANEL_ID::WeiMianZhanProcessResultPanel}}) {
        // A single blow takes all of the defender's 1000 life, so the winner to be named is the
        // attacker, Ann.
        Fight(type, {Round(Strike, "1000")});
        Frames(120);
        ASSERT_TRUE(IsOpen(id)) << type;
        Ref<BattleOutcomePanel> result = Panels().GetPanelById(id)->Get<BattleOutcomePanel>();
        EXPECT_EQ(result->message->GetText(), Tr("zhandou0041", "Ann"));
        Tap(result->btnOK);
        Frames(60);
        EXPECT_FALSE(IsOpen(PANEL_ID::BattlePanel2)) << type;
        EXPECT_FALSE(Data().inFuBenBattle) << type;
    }
}

TEST_F(BattleReplayTest, ARowOfFourIsCentredOnWhatItShows) {
    Ref<BattleFourResultBar> bar = Make<BattleFourResultBar>(Node::Make("holder"));
    Ref<List<std::string>> entries = NewList();
    for (const char* entry : {"1|0|5", "", "3|0|7", ""}) entries->Add(entry);
    bar->Create(entries, false);
    ASSERT_EQ(bar->items->Count(), 4);
    // Empty entries are passed over, so the second item holds the third entry, whose first number
    // is the type 3. Four items exist all the same; the unused ones are hidden, and the container
    // is moved by 115 to centre the two that show.
    EXPECT_EQ(bar->items->At(1)->itemType, 3);
    EXPECT_FALSE(bar->items->At(2)->GetNode()->Active());
    EXPECT_EQ(bar->container->GetNode()->Position().x, -115);
    bar->GetNode()->Parent()->Destroy();
}

TEST_F(BattleReplayTest, AnEarlierBattleCannotStrikeTheNext) {
    // The next battle arrives on each of the first 24 frames in turn, so that it also cuts in
    // around the moment of the first blow. Only its own blows may count, 1000 - 10 - 20 = 970; the
    // earlier one would leave 70.
    for (int frames = 0; frames < 24; ++frames) {
        Fight(Sparring, {Round(Spark, "900")});
        Frames(frames);
        Fight(Sparring, {Round(Strike, "10"), Round(Strike, "20")});
        AwaitResult();
        EXPECT_EQ(Enemy()->nowHp, 970) << frames;
        CloseResult();
    }
}

TEST_F(BattleReplayTest, WhatABossDropsBehindAnotherBattleIsInTheBag) {
    Fight(Sparring, {Round(Spark, "1"), Round(Spark, "1")});
    Ref<EquipVo> piece = New<EquipVo>();
    piece->equipTemlateId = Tables().staticEquipPool->datapool->First()->templateId;
    Data().equipModel->AddHide(piece);
    // The first battle is still on the screen, so this one gets no replay, only the simple result.
    // What was held back must reach the bag at that point, as no replay will end to release it.
    Fight(StageBoss, {});
    EXPECT_TRUE(IsOpen(PANEL_ID::BattleSimpleResultPanel));
    EXPECT_TRUE(Data().equipModel->items->Contains(piece));
}

TEST_F(BattleReplayTest, TheGuideAfterALostBossIsNotHiddenByWhatWasOpen) {
    Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, 3);
    // An unrelated panel is left open on purpose; it would cover the guide unless the way there
    // closes it.
    Open<BasePanel>(PANEL_ID::VipPanel);
    Panels().Open<BattleResultPanel>()->Create(false, StageBoss);
    Frames(3);
    Tap("BattleResultPanel/btnGongLve");
    Frames(3);
    EXPECT_TRUE(IsOpen(PANEL_ID::GongLvePanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::VipPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::BattleResultPanel));
    EXPECT_TRUE(IsOpen(PANEL_ID::HeroPanel)) << "the page whose tab is lit";
}

TEST_F(BattleReplayTest, ARunThroughTheTowerKeepsItsScreen) {
    Data().uiData->wujinTiaoZhan10 = 3;
    // With the counter at 3 the first two fights leave the screen open for the next and the third
    // lets it close. Nobody taps here: each result has to go by itself within 160 frames.
    for (bool stays : {true, true, false}) {
        Fight(Tower, {Round(Strike, "1000")});
        AwaitResult();
        Frames(160);
        EXPECT_FALSE(IsOpen(PANEL_ID::BattleResultPanel));
        EXPECT_EQ(IsOpen(PANEL_ID::BattlePanel2), stays);
    }
}

TEST_F(BattleReplayTest, TheBossBarRunsThroughItsLayers) {
    struct Case {
        int type;
        int64_t life, blow;
        const char *text, *layers;
        float fill;
    };
    // The first round always takes 1, so 2000000 - 1 - 1400000 leaves 599999. A layer is 500000
    // life: one full layer remains and 99999 of the next, a fill of 0.2. Exactly 1000000 shows X2
    // with a full bar, not an empty one. A boss with less life than a layer fills the bar by his
    // share of his own life, 500 of 1000. Percentages round down, so one point lost already gives
    // 99%.
    for (const Case& one :
         {Case{WorldBoss, 2000000, 1400000, "599999/2000000", "X1", 0.2f},
          Case{WorldBoss, 2000000, 999999, "1000000/2000000", "X2", 1},
          Case{WorldBoss, 2000000, 2000000, "0/2000000", "X0", 0}, Case{WorldBoss, 1000, 499, "500/1000", "X0", 0.5f},
          Case{WorldBoss, 9000000000, 5000249999, "3999750000/9000000000", "X7999", 0.5f},
          Case{EventBoss, 200000000, 0, "99%", "X399", 1}}) {
        Fight(one.type, {Round(Strike, "1"), Round(Strike, std::to_string(one.blow))}, one.life, 81000042);
        AwaitResult();
        Frames(40);
        Ref<BossHpBar> bar = Screen()->bossHp;
        EXPECT_EQ(bar->txtHp->GetText(), one.text);
        EXPECT_EQ(bar->txtBarNum->GetText(), one.layers);
        EXPECT_NEAR(bar->imgBar->FillAmount(), one.fill, 0.001);
        CloseResult();
    }
}

TEST_F(BattleReplayTest, AnUnhurtBossHasAFullBarFromTheStart) {
    // The second life is 3 above a whole number of layers. Reckoned as a remainder it would give a
    // nearly empty bar, but an unhurt boss must start full. No frame passes before the check, so
    // the first picture is already right.
    for (int64_t life : {2000000, 2000003}) {
        Fight(EventBoss, {Round(Strike, "1")}, life, 81000042);
        EXPECT_EQ(Screen()->bossHp->txtHp->GetText(), "100%");
        EXPECT_EQ(Screen()->bossHp->imgBar->FillAmount(), 1) << life;
        Panels().Destroy(PANEL_ID::BattlePanel2);
        Frames(60);
    }
}

TEST_F(BattleReplayTest, ABossIsNamedOnce) {
    // The same enemy appears in both battles, so the type alone decides: either the bar above
    // carries his name or the label over his head does, not both.
    for (auto [type, overHim, above] : {std::tuple{WorldBoss, false, true}, {Sparring, true, false}}) {
        Fight(type, {Round(Strike, "1")}, 2000, 81000042);
        EXPECT_EQ(Enemy()->txtName->GetNode()->Active(), overHim) << type;
        EXPECT_EQ(Screen()->bossHp->GetNode()->Active(), above) << type;
        Panels().Destroy(PANEL_ID::BattlePanel2);
        Frames(60);
    }
}

TEST_F(BattleReplayTest, AMutedResultComesBackTheNextMorning) {
    // Times are in milliseconds from a whole number of days. The mute set at hour 10 still holds a
    // minute before hour 29, which is 4:59 the next day, and ends at 5:00 sharp. It covers only
    // the outcome it was set for.
    constexpr int64_t Hour = 3600000, Midnight = 20000 * 24 * Hour;
    Data().SetServerTime(Midnight + 10 * Hour);
    BattleEnd::Mute(true, Tower, true);
    EXPECT_FALSE(BattleEnd::IsMuted(false, Tower));
    Data().SetServerTime(Midnight + 29 * Hour - 60000);
    Fight(Tower, {});
    Frames(3);
    // A muted battle must skip the result and still close its screen; leaving the result out alone
    // would strand the player in the replay.
    EXPECT_FALSE(IsOpen(PANEL_ID::BattleResultPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::BattlePanel2));
    Data().SetServerTime(Midnight + 29 * Hour);
    EXPECT_FALSE(BattleEnd::IsMuted(true, Tower));
}

TEST_F(BattleReplayTest, FightsLeaveNothingBehind) {
    auto fight = [this](int times) {
        for (int i = 0; i < times; ++i) {
            Fight(Sparring, {Round(Strike, "100"), Round(Spark, "900", "4")});
            BattlePanel::timeScale(6);
            AwaitResult();
            CloseResult();
        }
        Frames(600);
        // The records of what was sent belong to the test and to the sandbox, not to the game.
        SentRequests();
        game.servers->game->requests->Clear();
        // Only what something still holds may be counted, so the unused objects are freed before
        // either number is read.
        Object::FreeUnused();
    };
    fight(50);  // fills the pool of sound sources
    // Both numbers are taken after the warm-up, so that what is created once and kept does not
    // count as a leak. The timers must match exactly, while the objects may differ by up to 40.
    int timers = TimeLine::GetInstance()->list->Count();
    int64_t before = Object::LiveCount();
    fight(200);
    EXPECT_EQ(TimeLine::GetInstance()->list->Count(), timers);
    // The main screen behind varies by a dozen objects; a single one left by each fight would make 200.
    EXPECT_NEAR(Object::LiveCount(), before, 40);
}
