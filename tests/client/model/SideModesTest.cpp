/*
 * Checks bosses, exploration, bets and teams, mostly by sending a message and then a shorter or
 * changed one to the same model. The second message shows which values are kept, emptied or
 * replaced when their keys are missing or null. Objects are held between messages where a test
 * depends on their being updated in place. Limits are tried on both sides, and large damage
 * numbers make sure that 64-bit values survive.
 */
#include "client/model/BossHuoDongModel.h"
#include "client/model/BossModel.h"
#include "client/model/FubenModel.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/ShuangMianBossHuoDongModel.h"
#include "client/model/TanSuoModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
using SideModesTest = ModelTest;
}

TEST_F(SideModesTest, Bosses) {
    // The level is capped at 350, so 351 and 1000 both give 350. The 7 at the end shows that a
    // lower level is taken over after the cap was reached.
    for (auto [sent, kept] : {std::pair(350, 350), {351, 350}, {1000, 350}, {7, 7}}) {
        Receive(Messages::Make(Opcodes::RESPONSE_BOSS_DATA, R"({"level":)" + std::to_string(sent) + "}"));
        EXPECT_EQ(data->bossModel->level, kept);
    }
    ShuangMianBossHuoDongModel& twoFaced = *data->shuangMianBossHuoDongModel;
    Receive(Messages::Make(Opcodes::RESPONSE_BOSS_HUODONG_DATA2, R"({"day":4})"));
    EXPECT_EQ(twoFaced.nowHp, INT64_MAX);
    EXPECT_EQ(twoFaced.initHp, INT64_MAX);

    EXPECT_EQ(data->bossModel->canAttackTime, -1);
    // The text has no opening brace, so that a message can put a key of its own in front, as the
    // last one does with nowBossDamage2.
    const std::string HIT = R"("nowBossDamage":5000000000,"heroIds":[1,2],"damages":[3000000000,4],"recovers":[5,6]})";
    Receive(Messages::Make(Opcodes::RESPONSE_BOSS_ME_INFO, "{" + HIT));
    Receive(Messages::Make(Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO, "{" + HIT));
    Receive(Messages::Make(Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO2, R"({"nowBossDamage2":9,)" + HIT));
    EXPECT_EQ(twoFaced.nowBossDamage2, 9);
    for (const Ref<BossMeData>& boss :
         {Ref<BossMeData>(data->bossModel), Ref<BossMeData>(data->bossHuoDongModel), Ref<BossMeData>(&twoFaced)}) {
        EXPECT_EQ(boss->nowBossDamage, 5000000000);
        EXPECT_EQ(boss->damages->At(0), 3000000000) << "a hero can do more than an int holds";
        EXPECT_EQ(boss->recovers->Count(), 2);
    }
}

TEST_F(SideModesTest, Exploration) {
    TanSuoModel& away = *data->tansuoModel;
    Receive(Messages::Make(Opcodes::RESPONSE_TANSUO, R"({"als":[{"a":3,"d":[7]},{"a":1,"d":[8]}]})"));
    // Cell 1 is sent again with hero 9 in place of hero 8. Cell 3 is not named, and it keeps both
    // its hero and its place at the front.
    Receive(Messages::Make(Opcodes::RESPONSE_TANSUO, R"({"als":[{"a":1,"d":[9]}],"reward":"1|0|5"})"));
    EXPECT_EQ(away.cells->At(0)->id, 3);
    EXPECT_TRUE(away.HaveHero(7));
    EXPECT_FALSE(away.HaveHero(8));
    EXPECT_TRUE(away.HaveHero(9));
    EXPECT_FALSE(away.GetVo(2));

    // Each slot is tried just below and at its first open stage: 91, 400 and 731 for slots 1 to 3.
    // Other slot numbers stay shut at any stage tried.
    const struct {
        int slot, stage;
        bool open;
    } CASES[] = {{1, 90, false},  {1, 91, true},  {2, 399, false},  {2, 400, true},
                 {3, 730, false}, {3, 731, true}, {0, 9999, false}, {4, 9999, false}};
    for (const auto& c : CASES) {
        Ref<TanSuoVo> slot = New<TanSuoVo>();
        slot->id = c.slot;
        data->fubenModel->guajiLevel = c.stage;
        EXPECT_EQ(slot->ifOpen(), c.open) << c.slot << " " << c.stage;
    }
}

TEST_F(SideModesTest, ABattleThatIsBetOnIsNotUsedYet) {
    struct Case {
        int camp, counted, used;
    };
    // A camp other than 0 means a bet is placed, and one battle is taken off the count: 2 becomes
    // 1. With a count of 0 the result stays 0 and does not turn negative.
    const Case CASES[] = {{0, 2, 2}, {1, 2, 1}, {2, 0, 0}, {0, 0, 0}};
    for (const auto& c : CASES) {
        Receive(Messages::Make(
            1126, R"({"logs":[{"e":1}],"b":)" + std::to_string(c.camp) + R"(,"i":)" + std::to_string(c.counted) + "}"));
        EXPECT_EQ(data->moNiZhanModel->battleTime, c.used);
    }
    // Each of the four messages carried one log entry, so a message replaces the list and does not
    // add to it.
    EXPECT_EQ(data->moNiZhanModel->logs->Count(), 1);
}

TEST_F(SideModesTest, Teams) {
    constexpr int64_t DAY = 24 * 3600 * 1000;
    ZuDuiModel& teams = *data->zuDuiModel;
    // The leader is the member whose a equals e. Two members have "x", and the first, with level
    // 1, is the one found. A null list such as i reads as empty, and the two days under j are kept
    // less one day.
    Receive(Messages::Make(Opcodes::RESPONSE_GROUP_INFO,
                           R"({"a":4,"e":"x","f":[{"a":"y"},{"a":"x","c":1},{"a":"x","c":2}],"g":[{"a":"z"}],
        "h":["in"],"i":null,"j":172800000,"l":["y"],"m":2})"));
    Ref<ZuDuiInfoVo> team = teams.junTuanInfoVo;
    EXPECT_EQ(team->GetLeader()->level, 1);
    EXPECT_EQ(team->inoutLog->Count(), 1);
    EXPECT_EQ(team->damageLog->Count(), 0);
    EXPECT_EQ(team->changeLeadTime, DAY);
    // The held team is updated in place. h as null empties its log, and without e and f there is
    // no leader to find, while l and m keep the values whose sum is 1 + 2.
    Receive(Messages::Make(Opcodes::RESPONSE_GROUP_INFO, R"({"a":4,"h":null})"));
    EXPECT_EQ(team->inoutLog->Count(), 0);
    EXPECT_EQ(team->guanli->Count() + team->shenHeType, 3) << "kept while they are not sent";
    EXPECT_FALSE(team->GetLeader());
    teams.NoneJunTuan();
    EXPECT_EQ(teams.junTuanInfoVo->id, -1);

    // Maps and heroes are matched by position. Map 3 occurs twice and gives its first hero, 30,
    // and map 9 has no hero at its position and gives 0. From i one day is taken off: 86400001 -
    // 86400000 is 1, which the next message, without i, leaves alone.
    Receive(Messages::Make(Opcodes::RESPONSE_GROUP_EVERYDAYTASK,
                           R"({"a":[{"a":5,"c":[1]}],"e":[3,4,3,9],"f":[30,40,31],"h":5000000000,"i":86400001})"));
    Receive(Messages::Make(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, R"({"a":[{"a":5}],"e":[3,4,3,9],"f":[30,40,31]})"));
    EXPECT_EQ(teams.outGroupTime, 1);
    EXPECT_TRUE(teams.GetTask(5));
    EXPECT_FALSE(teams.GetTask(6));
    for (auto [map, hero] : {std::pair(3, 30), {4, 40}, {9, 0}, {8, 0}}) EXPECT_EQ(teams.GetMapHero(map), hero) << map;

    // The first team has no g, and its damage must read as 0 instead of failing the whole list.
    Receive(Messages::Make(Opcodes::RESPONSE_GROUP_LIST_INFO, R"({"groupList":[{"a":1},{"a":2,"g":7}]})"));
    EXPECT_EQ(teams.jtList->At(0)->lastDayDamage, 0);
    EXPECT_EQ(teams.jtList->At(1)->lastDayDamage, 7);
}
