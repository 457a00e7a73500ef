/*
 * Plays the challenge panels against the sandbox server: weekday dungeons, the tower, bosses,
 * simulated battles and exploration. Server runs a line of script there to change its clock or
 * state or to send something, while Receive hands the client a made-up answer. Much turns on
 * requests that may not be repeated until an answer, a refusal or the end of a wait, which 16
 * seconds outlast. Other tests replace a model under an open panel or check amounts. A Sent whose
 * result is unused empties the record for the next check.
 */
#include "client/battle/BattlePanel.h"
#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEnemyPool.h"
#include "client/config/StaticExpPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/BossModel.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/LaoQuVo.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/TanSuoModel.h"
#include "client/model/TianFuModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/WuJingModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/pve/boss/BossBattlePanel.h"
#include "client/pve/boss/BossHuoDongPanel.h"
#include "client/pve/boss/ShuangMianBossPanel.h"
#include "client/pve/dungeon/EverydayFuBenPanel.h"
#include "client/pve/dungeon/WuJinPanel.h"
#include "client/pve/explore/TanSuoBar.h"
#include "client/pve/explore/TanSuoPanel.h"
#include "client/pve/explore/TanSuoResultBar.h"
#include "client/pve/explore/TanSuoResultPanel.h"
#include "client/pve/moni/HeroDetailsPanel.h"
#include "client/pve/moni/MoNiZhanPanel.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
// The Tell helpers each build a whole answer, so that a test names only the values it is about.
class ChallengesTest : public PlayerTest {
protected:
    static constexpr int64_t Day = 86'400'000;

    ChallengesTest() : PlayerTest("plain-day") {}

    // The fights go into attackTime, the count that the daily limit is measured against.
    void TellTower(int level, int fights) {
        Receive(Opcodes::RESPONSE_WUJING,
                FillMarks(R"("level":^1,"times":0,"buyTimes":0,"saodangTime":1,"attackTime":^2,"jianBuff":4)",
                          {level, fights}));
    }

    // The event runs six days from start. The day is told separately, so a test can name a day
    // that its clock has not reached.
    void TellTwoFacedBoss(int64_t start, int day) {
        Receive(Opcodes::RESPONSE_BOSS_HUODONG_DATA2,
                FillMarks(R"("startTime":^1,"endTime":^2,"day":^3)", {start, start + 6 * Day, day}));
    }

    // Only the life that is left is told; the full life comes from the table for this level, so
    // the level changes the percentage too.
    void TellWorldBoss(int level, int64_t life) {
        Receive(Opcodes::RESPONSE_BOSS_DATA, FillMarks(R"("bossAttackTime":0,"level":^1,"nowHp":^2)", {level, life}));
    }
};
}

TEST_F(ChallengesTest, EachWeekdayOpensItsOwnDungeonAndListsItFirst) {
    // The entry for a day is names[day - 1]. The table holds six different names: on day 1 all six
    // dungeons show a time, with the one of day 2 in front, and on the other days just one does.
    const char* names[] = {"fuben0003", "fuben0003",     "fuben0004",    "fuben0005",
                           "fuben0002", "dishiwupi0024", "dishiwupi0026"};
    for (int day = 1; day <= 7; ++day) {
        Server(FillMarks("clock.set(clock.next{wday = ^, hour = 12})", {day}));
        Open<EverydayFuBenPanel>();
        EXPECT_EQ(Shown("EverydayFuBenBar[1]/txtFuBenName"), Tr(names[day - 1])) << day;
        EXPECT_EQ(Count("EverydayFuBenBar/txtTime"), day == 1 ? 6 : 1) << day;
        Tap("EverydayFuBenPanel/btnCloseBg");
        Frames(2);
    }
}

TEST_F(ChallengesTest, ADungeonIsAttackedOnceUntilTheServerAnswers) {
    Server("clock.set(clock.next{wday = 4, hour = 12})");
    Open<EverydayFuBenPanel>();
    Tap("EverydayFuBenBar[1]");
    Sent();
    Tap("btnAttack");
    EXPECT_EQ(Sent(), "REQUEST_FUBEN_HUODONG operate=2 fbType=3");
    // The button stays disabled from the tap until something settles this very request. The steps
    // below try an answer, a refusal of another request, its own refusal and the end of the wait.
    EXPECT_FALSE(Find("btnAttack")->Get<TouchArea>()->Enabled());
    Server("send(RESPONSE_FUBEN_HUODONG)");
    Tap("btnAttack");
    EXPECT_EQ(Sent(), "REQUEST_FUBEN_HUODONG operate=2 fbType=3");
    Refuse(Opcodes::REQUEST_EMAIL, "Not now.");
    EXPECT_FALSE(Find("btnAttack")->Get<TouchArea>()->Enabled()) << "another request was refused";
    Refuse(Opcodes::REQUEST_FUBEN_HUODONG, "Not now.");
    EXPECT_TRUE(Find("btnAttack")->Get<TouchArea>()->Enabled()) << "at once";
    Tap("btnAttack");
    EXPECT_EQ(Sent(), "REQUEST_FUBEN_HUODONG operate=2 fbType=3") << "after a refusal";
    Seconds(16);
    Tap("btnAttack");
    EXPECT_EQ(Sent(), "REQUEST_FUBEN_HUODONG operate=2 fbType=3") << "after a lost request";

    // Day 4 becomes day 5, whose entry in the table of the test above is fuben0002. The open panel
    // has to change by itself, without being opened again.
    Server("clock.next_day()");
    EXPECT_EQ(Shown("EverydayFuBenBar[1]/txtFuBenName"), Tr("fuben0002"));
    EXPECT_FALSE(Find("EverydayFubenDifficultBar")) << "yesterday's dungeon is folded";
    Tap("EverydayFuBenBar[1]");
    EXPECT_TRUE(Find("txtFirst"));
    Server("become('dungeons-cleared')");
    EXPECT_FALSE(Find("txtFirst")) << "no level is left to be won for the first time";
}

TEST_F(ChallengesTest, ATowerRunIsCutAtTheDailyLimitUnlessThePlayerIsReborn) {
    // The stage sets the length: 10 up to 1000, 20 from 1001, 30 from 2001. The daily limit of 300
    // then cuts it: 285 fights leave 15 of the 20. At exactly 300 the length is 0 but one request
    // still goes out; at 301 none does.
    struct {
        int stage, fights, length;
        bool sends;
    } runs[] = {{1000, 0, 10, true},   {1001, 0, 20, true},  {2001, 0, 30, true},
                {1500, 285, 15, true}, {1500, 300, 0, true}, {1500, 301, 0, false}};
    Open<WuJinPanel>();
    Data().zhuanShenModel->zhuanshen = 0;
    for (const auto& run : runs) {
        Data().fubenModel->guajiLevel = run.stage;
        TellTower(10, run.fights);
        Sent();
        Tap("btnLianXuTiaoZhan");
        EXPECT_EQ(Data().uiData->wujinTiaoZhan10, run.length) << run.stage << " " << run.fights;
        EXPECT_EQ(Sent(), run.sends ? "REQUEST_WUJING operate=2" : "") << run.fights;
    }
    // The stage is still 1500 from the last row. With 299 fights the limit would leave a run of 1,
    // so anything longer shows that it no longer applies.
    Data().zhuanShenModel->zhuanshen = 1;
    TellTower(10, 299);
    Tap("btnLianXuTiaoZhan");
    EXPECT_GT(Data().uiData->wujinTiaoZhan10, 1);
}

TEST_F(ChallengesTest, ATowerRunGivesTheScreenBackWhenItsNextFightDoesNotCome) {
    // Each entry stops the next fight from coming in its own way. What happens before and after is
    // the same for all four, so each has to leave the same state: no battle panel and no run.
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"cancelled", [this] { Tap("btnLianXuTiaoZhanCancel"); }},
        {"refused", [this] { Refuse(Opcodes::REQUEST_WUJING, "Your heroes have to rest."); }},
        {"lost", [this] { Seconds(16); }},
        {"gone with the link", [this] {
             LetSandboxAnswer();
             game.DropLink();
             Agree();
             game.Await("a new link", [] { return Data().loadfinished; });
         }}};
    Open<WuJinPanel>();
    for (const auto& [name, end] : ends) {
        Tap("btnLianXuTiaoZhan");
        Server("send(battle.sample(BATTLE.tower))");
        Seconds(16);
        ASSERT_TRUE(IsOpen(PANEL_ID::BattlePanel2)) << name << ": no answer is awaited during a fight";
        Find("BattlePanel2")->GetFirstBelow<BattlePanel>()->TiaoGuo();
        ASSERT_TRUE(Until([] { return IsOpen(PANEL_ID::BattleResultPanel); })) << name;
        Sent();
        // Closing the result is what asks for the next fight. The battle panel stays open
        // meanwhile and covers the screen, so it has to be taken away when that fight never comes.
        Panels().Destroy(PANEL_ID::BattleResultPanel);
        Frames(2);
        EXPECT_EQ(Sent(), "REQUEST_WUJING operate=2") << name;
        EXPECT_TRUE(IsOpen(PANEL_ID::BattlePanel2)) << name;
        end();
        Frames(2);
        EXPECT_FALSE(IsOpen(PANEL_ID::BattlePanel2)) << name;
        EXPECT_LT(Data().uiData->wujinTiaoZhan10, 1) << name;
    }
}

TEST_F(ChallengesTest, WhoeverLeavesATowerRunIsNotCalledBack) {
    for (const char* way : {"btnEquip", "btnGongLve"}) {
        Open<WuJinPanel>();
        Tap("btnLianXuTiaoZhan");
        // winner = 2 changes the outcome of the fight; its result panel holds the two buttons that
        // lead away from the tower.
        Server("send(battle.sample(BATTLE.tower, {winner = 2}))");
        Find("BattlePanel2")->GetFirstBelow<BattlePanel>()->TiaoGuo();
        ASSERT_TRUE(Until([] { return IsOpen(PANEL_ID::BattleResultPanel); }));
        Sent();
        Tap(std::string("BattleResultPanel/") + way);
        Frames(2);
        EXPECT_FALSE(IsOpen(PANEL_ID::BattlePanel2)) << way;
        // Only the tower's request is ruled out, because the panel that the button leads to may
        // ask for things of its own.
        EXPECT_EQ(Sent().find("REQUEST_WUJING"), std::string::npos) << way;
        EXPECT_LT(Data().uiData->wujinTiaoZhan10, 1) << way;
    }
}

TEST_F(ChallengesTest, TheFloorsButtonComesBackAfterALostRequest) {
    auto challengeTwice = [this] {
        Open<WuJinPanel>();
        Tap("WuJinBar[1]/btnInfo");
        Sent();
        Tap("WuJinInfo/btnChallenge");
        Tap("WuJinInfo/btnChallenge");
        EXPECT_EQ(Sent(), "REQUEST_WUJING operate=2");
        Seconds(16);
        Tap("WuJinInfo/btnChallenge");
        EXPECT_EQ(Sent(), "REQUEST_WUJING operate=2");
        Panels().ClearMainUpPanel(0);
        Frames(2);
    };
    // The first round leaves its last request unanswered when the panels are cleared. The second
    // round shows that a panel opened anew is not held back by that old wait.
    challengeTwice();
    challengeTwice();
}

TEST_F(ChallengesTest, TheWorldBossFollowsAReplacedModel) {
    Open<BossBattlePanel>();
    TellWorldBoss(1, 1'250'000);
    EXPECT_EQ(Shown("txtPercent"), "25%");
    // The panel is open while its model is replaced. The next message fills the new object, so a
    // panel that held on to the old one would not show the attack it tells of.
    Data().bossModel = New<BossModel>();
    Server("state(RESPONSE_BOSS_ME_INFO).canAttackTime = 1");
    EXPECT_EQ(Shown("attackTime"), Tr("jingjichang0001") + "(1/3)");
}

TEST_F(ChallengesTest, TheBossesPercentagesFollowTheirLifeAndLevel) {
    Open<BossBattlePanel>();
    // 1'250'000 is 25% of the table's life for level 1, which is therefore 5'000'000, and 500'000
    // is 10% of it. Level 2 has its own full life, so half of that must show 50% and not a share
    // of the first level's.
    TellWorldBoss(1, 1'250'000);
    TellWorldBoss(1, 500'000);
    EXPECT_EQ(Shown("txtPercent"), "10%");
    TellWorldBoss(2, Tables().staticBossBattlePool->GetStaticDataVo(81000042, 2)->hp / 2);
    EXPECT_EQ(Shown("txtPercent"), "50%");

    Open<BossHuoDongPanel>();
    // The event boss brings his full life along as initHp, so no table is needed: 25 of 100 shows
    // 25%.
    for (int life : {100, 25}) {
        Receive(Opcodes::RESPONSE_BOSS_HUODONG_DATA, FillMarks(R"("startTime":5,"endTime":^1,"nowHp":^2,"initHp":100)",
                                                               {Data().GetServerTime() + 100'000, life}));
        EXPECT_EQ(Shown("BossHuoDongPanel/txtPercent"), std::to_string(life) + "%");
    }
}

TEST_F(ChallengesTest, AnEventBossOutlastsTheEmptyModelOfARelink) {
    Open<BossHuoDongPanel>();
    Sent();
    Events().CallEvent(Opcodes::RESPONSE_STARTPACKET_END, {});
    EXPECT_TRUE(Sent().ends_with("REQUEST_RANK rankId=6 rankType=1")) << "nobody told the rank yet";
    Receive(Opcodes::RESPONSE_BOSS_HUODONG_DATA,
            FillMarks(R"("startTime":5,"endTime":^,"nowHp":1,"initHp":1)", {Data().GetServerTime() + 2000}));
    Frames(2);
    // An empty model must not be taken for an event that is over. The panel stays for the first
    // frames and closes only when the end told before, two seconds ahead, has passed.
    Data().bossHuoDongModel = New<BossHuoDongModel>();
    Frames(10);
    EXPECT_TRUE(IsOpen(PANEL_ID::BossHuoDongPanel));
    Frames(150);
    EXPECT_FALSE(IsOpen(PANEL_ID::BossHuoDongPanel));
}

TEST_F(ChallengesTest, AWorldBossThatTheTableLacksCostsOnlyItsPicture) {
    Ref<BossBattlePanel> panel = Open<BossBattlePanel>();
    // Level 400 is told, yet the problem names 350: the level is capped before the table is
    // searched. Without an entry there is no full life to divide by, and the bar stays at 0.
    ExpectProblem("no level 350");
    TellWorldBoss(400, 5);
    EXPECT_EQ(panel->bossHpBar->FillAmount(), 0);
    Sent();
    // The three taps must get by without the table's entry, and together they send a single
    // request.
    for (const char* button : {"btnBox", "BossBattlePanel/btnInfo", "btnAttack"}) Tap(button);
    EXPECT_EQ(Sent(), "REQUEST_BOSS_DATA operate=3");
}

TEST_F(ChallengesTest, EachFaceRemindsOnce) {
    // Opens the panel afresh for a given day, taps attack and returns the ranking asked for. start
    // is taken once, when the lambda is made, so all days belong to the same event.
    auto meet = [this, start = Data().GetServerTime()](int day) {
        Panels().ClearMainUpPanel(0);
        Frames(2);
        Open<ShuangMianBossPanel>();
        Sent();
        TellTwoFacedBoss(start, day);
        std::string ranking = Sent({"rankId"});
        Tap("btnAttack");
        return ranking;
    };
    // Days 1 to 3 show one face with ranking 11. Declining on day 1 sends nothing and does not use
    // up the reminder, so day 2 asks again. After the agreement day 3 attacks at once, and day 4
    // brings the other face, ranking 10 and a question of its own.
    EXPECT_EQ(meet(1), "11");
    Decline();
    EXPECT_EQ(Sent(), "");
    meet(2);
    EXPECT_EQ(Question(), Tr("dishiwupi0007"));
    Agree();
    meet(3);
    EXPECT_EQ(Sent(), "REQUEST_BOSSHUODONG2 operate=3");
    EXPECT_EQ(meet(4), "10");
    EXPECT_EQ(Question(), Tr("dishiwupi0008"));
}

TEST_F(ChallengesTest, TheBossTurnsHisOtherFaceWhileThePlayerWatches) {
    Ref<ShuangMianBossPanel> panel = Open<ShuangMianBossPanel>();
    Sent();
    // Three days less two seconds have passed since this start, so the fourth day begins while the
    // panel is open. The client has to ask by itself; the new face appears once the answer names
    // day 4.
    const int64_t start = Data().GetServerTime() - 3 * Day + 2000;
    TellTwoFacedBoss(start, 3);
    EXPECT_EQ(Sent({"rankId"}), "11");
    Seconds(2.5f);
    EXPECT_EQ(Sent(), "REQUEST_BOSSHUODONG2 operate=2") << "nobody told that it is midnight";
    TellTwoFacedBoss(start, 4);
    EXPECT_EQ(Sent({"rankId"}), "10");
    EXPECT_TRUE(panel->imgStateWuMian->Active());
    EXPECT_FALSE(panel->imgStateMoMian->Active());
}

TEST_F(ChallengesTest, AWaitingSimulatedBattleBlocksNoOtherAndIsShownWhenItsPanelOpens) {
    // The simulated battle arrives first and has no open panel to show it. It waits in
    // battleModels without holding up the tower's battle, and MoNiZhanPanel takes it out when it
    // opens.
    Server("send(battle.sample(BATTLE.simulated))");
    Server("send(battle.sample(BATTLE.tower))");
    Frames(2);
    EXPECT_TRUE(IsOpen(PANEL_ID::BattlePanel2));
    Panels().Destroy(PANEL_ID::BattlePanel2);
    Ref<MoNiZhanPanel> panel = Open<MoNiZhanPanel>();
    EXPECT_TRUE(panel->battlePanel);
    EXPECT_TRUE(Data().battleModels->IsEmpty());
    // Empties the tips shown so far, so that the next reading holds only the one from the tap.
    Tips();
    Tap("btnZhiChi1");
    EXPECT_EQ(Tips(), Tr("dishiwupi0254"));
}

TEST_F(ChallengesTest, ASimulatedBattleCanBeStartedAgainAfterALostRequest) {
    Server("set(state(RESPONSE_MONIZHAN), {a = 1, b = 1, c = 100, i = 1})");
    Open<MoNiZhanPanel>();
    Sent();
    // The second tap falls into the wait for an answer and sends nothing. Only after the wait does
    // a tap send the request again.
    Tap("btnStart");
    Tap("btnStart");
    EXPECT_EQ(Sent({"operate"}), "3");
    Seconds(16);
    Tap("btnStart");
    EXPECT_EQ(Sent({"operate"}), "3");
}

TEST_F(ChallengesTest, TheNextCampsAreShownAfterABattleWhoseReplayWasLost) {
    Server("set(state(RESPONSE_MONIZHAN), {a = 1, b = 1, c = 100, i = 1})");
    Ref<MoNiZhanPanel> panel = Open<MoNiZhanPanel>();
    Tap("btnStart");
    Seconds(16);
    // Exchanges the two camps, which gives a new pairing without making up heroes. Both sides are
    // read before set writes, so neither is lost. The panel still waits for a battle that never
    // came and must show the new camps all the same.
    Server("set(state(RESPONSE_MONIZHAN), {b = 0, d = state(RESPONSE_MONIZHAN).e, e = state(RESPONSE_MONIZHAN).d})");
    EXPECT_EQ(panel->lastHero1->First(), Data().moNiZhanModel->camp1s->First()) << "bets are taken on these";
    EXPECT_FALSE(Find("btnYiZhiChi1"));
}

TEST_F(ChallengesTest, ANewDayBringsTheCampsBack) {
    // Set before the panel opens, so that it starts with objOutOfTime on show and has to leave
    // that state through later messages alone.
    Server("state(RESPONSE_MONIZHAN).i = 3");
    Ref<MoNiZhanPanel> panel = Open<MoNiZhanPanel>();
    EXPECT_TRUE(Find("objOutOfTime"));
    Server("state(RESPONSE_MONIZHAN).i = 0");
    EXPECT_FALSE(Find("objOutOfTime"));
    EXPECT_TRUE(Find("Heros"));
    Server("set(state(RESPONSE_MONIZHAN), {b = 0, d = state(RESPONSE_MONIZHAN).e, e = state(RESPONSE_MONIZHAN).d})");
    EXPECT_EQ(panel->lastHero1->First(), Data().moNiZhanModel->camp1s->First()) << "the next day";
}

TEST_F(ChallengesTest, TheSimulatedBattlesRandomBackgroundsAreOnlyCached) {
    // Opens and closes the panel the given number of times, lets unused resources go and returns
    // the number of live objects. The extra frames give loading and closing time to finish before
    // the count.
    auto objectsAfterVisits = [this](int visits) {
        for (int visit = 0; visit < visits; ++visit) {
            Open<MoNiZhanPanel>();
            Panels().Destroy(PANEL_ID::MoNiZhanPanel);
            Frames(5);
        }
        Frames(120);
        Sent();
        for (int pass = 0; pass < 3; ++pass) {  // a freed template lets go of its pictures
            ResourceManager::instance->ReleaseUnused();
            Frames(1);
        }
        return Object::LiveCount();
    };
    // The first visit may fill caches, so its count is the measure. Ten more visits, whatever
    // backgrounds they draw, may not leave a single object more.
    int64_t afterFirst = objectsAfterVisits(1);
    EXPECT_LE(objectsAfterVisits(10), afterFirst);
}

TEST_F(ChallengesTest, HiddenBlocksOfAnEnemysDetailsTakeNoRoom) {
    Ref<StaticEnemyVo> enemy = New<StaticEnemyVo>();
    enemy->heroId = 80600001;
    enemy->ifJueXing = 1;
    enemy->level = 150;
    Ref<HeroDetailsPanel> panel = Open<HeroDetailsPanel>();
    panel->Create(enemy, false);
    // Equal heights mean that the skills have moved up to where the other block would stand; a
    // hidden block that kept its room would push them down.
    EXPECT_EQ(panel->skillContainer->GetNode()->Position().y, panel->shuxingContainer->GetNode()->Position().y);
    EXPECT_TRUE(Find("skillJueXingContainer"));
    // ifJueXing is still 1 here, so it is the hero's id that makes the block go away.
    enemy->heroId = 80100003;  // cannot be awakened
    panel->Create(enemy, true);
    EXPECT_FALSE(Find("skillJueXingContainer"));
}

TEST_F(ChallengesTest, ExplorationAmountsTakeEachBonusInItsOwnCase) {
    constexpr int64_t Hour = 3'600'000;
    // c = 1505 yields 30.1 exp and 150.5 gold an hour, and fractions are cut. After one hour
    // addExp 10 lifts the exp to 33.11, but twelve hours give 361.2 without it. The talent counts
    // in whole hundreds: 99 leaves 150 gold, while 150 counts as one hundred and doubles 150.5 to
    // 301.
    struct {
        int64_t away;
        int talent;
        const char *exp, *gold, *button;
    } cases[] = {{30'000, 0, "0", "0", "imgHui"},
                 {Hour, 99, "33", "150", "btnGetNow"},
                 {Hour, 150, "33", "301", "btnGetNow"},
                 {12 * Hour, 0, "361", "1806", "btnGet"}};
    Data().laoquVo->addExp = 10;
    Open<TanSuoPanel>();
    for (const auto& each : cases) {
        Data().tianfuModel->tansuo_jinbi_percent = each.talent;
        Receive(Opcodes::RESPONSE_TANSUO,
                FillMarks(R"("reward":"","exp":0,"heroIndexs":[],"als":[{"a":1,"b":^,"c":1505,"d":[]}])",
                          {Data().GetServerTime() - each.away}));
        EXPECT_EQ(Shown("TanSuoBar[1]/txtExp"), each.exp) << each.away;
        EXPECT_EQ(Shown("TanSuoBar[1]/txtGold"), each.gold) << each.away;
        EXPECT_TRUE(Find(std::string("TanSuoBar[1]/") + each.button)) << each.button;
    }
}

TEST_F(ChallengesTest, PartiesAreCollectedOneAfterTheOther) {
    constexpr int64_t HalfDay = 43'200'000;
    // A start time of 0 means that the party is at home. Otherwise it left twelve hours ago, long
    // enough for btnGet to be offered.
    auto tellOf = [](int party, bool home) {
        return FillMarks(R"({"a":^1,"b":^2,"c":5,"d":[]})", {party, home ? 0 : Data().GetServerTime() - HalfDay});
    };
    Open<TanSuoPanel>();
    Receive(Opcodes::RESPONSE_TANSUO,
            R"("reward":"","exp":0,"heroIndexs":[],"als":[)" + tellOf(1, false) + "," + tellOf(2, false) + "]");
    Tap("TanSuoBar[1]/btnGet");
    Tap("TanSuoBar[2]/btnGet");
    EXPECT_EQ(Sent({"id"}), "1") << "the popup would miss one of them";
    Seconds(16);
    Tap("TanSuoBar[1]/btnGet");
    EXPECT_EQ(Sent({"id"}), "1") << "after a lost request";
    // Only the answer for party 1 lets party 2 be collected, and only after its popup is closed.
    // Party 2 is not in this answer and has to keep its earlier state.
    Receive(Opcodes::RESPONSE_TANSUO, R"("reward":"1|0|5","exp":0,"heroIndexs":[],"als":[)" + tellOf(1, true) + "]");
    Back();
    Frames(60);
    Tap("TanSuoBar[2]/btnGet");
    EXPECT_EQ(Sent({"id"}), "2");
}

TEST_F(ChallengesTest, FindsMergeByTypeAndIdAndTheBarFillsOnceForEveryLevel) {
    Ref<HeroVo> hero = Data().heroModel->cells->First();
    auto needed = [&hero](int below) { return Tables().staticExpPool->GetStaticDataVo(hero->level - below)->heroExp; };
    // The hero already stands where the gain has brought him, halfway through his level. The exp
    // told below is that half, the whole level before and 1 more, so the bar starts two levels
    // lower, one point short of full.
    hero->exp = hero->nextExp / 2;
    Open<TanSuoPanel>();
    Receive(Opcodes::RESPONSE_TANSUO,
            FillMarks(R"("reward":"1|0|2000000000#32|0|500#34|0|100#1|0|2000000000#3|1|5#3|2|6#18|7",)"
                      R"("exp":^1,"heroIndexs":[^2],"als":[])",
                      {hero->exp + needed(1) + 1, hero->index}));
    EXPECT_EQ(Shown("TanSuoResultPanel/txtGold"), "4000000000");
    EXPECT_EQ(Shown("rewardGroup"), "500\n100\n11");
    EXPECT_EQ(Count("TanSuoResultBar"), 1);
    EXPECT_FALSE(Find("imgLevelUp"));
    // The level-up mark is not there at first; it comes when the bar has run through both levels
    // and stopped at the half.
    Frames(150);
    EXPECT_EQ(Shown("txtLevelUp"), "+2");
    EXPECT_NEAR(Find("imgBar2")->Get<Sprite>()->FillAmount(), 0.5, 0.01);
}
