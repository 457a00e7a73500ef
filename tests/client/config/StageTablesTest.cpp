/*
 * Checks the tables that describe fights: stages, dungeons, bosses and enemies. A stage row is
 * found by its stage, its danci and a rebirth count, and the lookups read the player's current
 * count from the model at each call. Several fallbacks apply when no row fits exactly, and most of
 * the cases here pin down their order. Enemy slots, drops and skills are packed into single cells,
 * and the tests trace how these are taken apart.
 */
#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticEnemyConfigVo.h"
#include "client/config/StaticEnemyPool.h"
#include "client/config/StaticFuBenPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuanShenModel.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

namespace {
/// An encounter of a stage; `name` tells it from the others.
std::string Encounter(int stage, int danci, int rebirths, const std::string& name,
                      std::map<int, std::string> more = {}) {
    // insert and emplace keep the caller's cells. Columns 4 to 9 are the six enemy slots, for
    // which 0|0 means an empty place.
    more.insert({{0, std::to_string(stage)},
                 {2, std::to_string(danci)},
                 {11, name},
                 {14, "0|0"},
                 {18, std::to_string(rebirths)}});
    for (int column = 4; column < 10; ++column) more.emplace(column, "0|0");
    return Line(19, more);
}

std::string Names(const RefList<StaticGameLevelVo>& rows) {
    std::string names;
    for (auto& row : *rows) names += row->name + " ";
    return names;
}
}

class StageTables : public ModelTest {};

TEST_F(StageTables, StagesFollowTheRebirthCount) {
    auto stages = Filled<StaticGameLevelPool>({
        Encounter(1, 1, 0, "first"),
        Encounter(1, 4, 0, "boss1"),
        Encounter(1, 1, 0, "twice"),
        Encounter(5, 1, 2, "a"),
        Encounter(5, 4, 2, "boss2"),
        Encounter(5, 2, 2, "b"),
        Encounter(5, 4, 0, "boss0"),
        Encounter(6, 1, 0, "idle"),
        Encounter(6, 4, 3, "boss3"),
    });
    struct Case {
        int rebirths, stage;
        const char *boss, *idle;
    };
    // Danci 4 marks the boss, and the idle list holds the other rows of the stage. A second row
    // with the same stage, danci and count, such as "twice", is ignored. Where a count has nothing
    // but its boss, the idle list consists of that boss.
    for (Case expected : {Case{0, 1, "boss1", "first "},
                          {0, 5, "boss0", "boss0 "},
                          {1, 5, "boss0", "a "},
                          {2, 5, "boss2", "a b "},
                          {3, 6, "boss3", "boss3 "},
                          {0, 6, "", "idle "},
                          {0, 99, "first", "first "},
                          {1, 99, "first", "first "}}) {
        SCOPED_TRACE(std::to_string(expected.stage) + " reborn " + std::to_string(expected.rebirths));
        data->zhuanShenModel->zhuanshen = expected.rebirths;
        Ref<StaticGameLevelVo> boss = stages->GetStaticDataVo(expected.stage);
        EXPECT_EQ(boss ? boss->name : "", expected.boss);
        EXPECT_EQ(Names(stages->GetStaticDataVoRate(expected.stage)), expected.idle);
    }
    auto none = New<StaticGameLevelPool>();
    // With no row to fall back on, the boss is null but the idle list is an empty list, so callers
    // may loop over it without a check.
    EXPECT_FALSE(none->GetStaticDataVo(1));
    EXPECT_EQ(none->GetStaticDataVoRate(1)->Count(), 0);
}

TEST_F(StageTables, TheServerReplacesARowButNotItsStory) {
    auto stages = Filled<StaticGameLevelPool>(
        {Encounter(1, 1, 0, "old", {{16, "Once$upon\\，a time"}}), Encounter(1, 2, 0, "other")});
    Cells cells;
    // The first row replaces "old" and the second opens a stage that the table did not have.
    for (const std::string& line : {Encounter(1, 1, 0, "new", {{16, "null"}}), Encounter(20, 1, 0, "far")}) {
        cells.Cut(line);
        stages->UpdateStaticGameLevelVo(ReadRow<StaticGameLevelVo>(cells));
    }
    auto rows = stages->GetStaticDataVoRate(1);
    // The replaced row moves to the end of its stage, so "other" now comes first. Its story cell
    // is "null", which keeps the old text with its line break and comma already resolved.
    EXPECT_EQ(Names(rows), "other new ");
    EXPECT_EQ(rows->At(1)->juqing, "Once\nupon,a time");
    EXPECT_EQ(Names(stages->GetStaticDataVoRate(20)), "far ");
}

TEST_F(StageTables, AStageLineTellsEnemiesAndIncome) {
    auto stages = Filled<StaticGameLevelPool>(
        {Encounter(1, 4, 0, "a", {{5, "81000001|30"}, {9, "81000002|31|7"}, {14, "1|0|500#6|3|1#14|0|70#1|0|900"}}),
         Line(18, {{0, "1"},
                   {2, "4"},
                   {4, "0|0|0"},
                   {5, "0|0"},
                   {6, "0|0"},
                   {7, "0|0"},
                   {8, "0|0"},
                   {9, "0|0"},
                   {14, "6|3|1"}})});
    Ref<StaticGameLevelVo> stage = stages->GetStaticDataVo(1);
    // An empty slot stays in the list as null, so the index equals the place: the enemy of column
    // 9 is at index 5, and its pos is 5 too.
    ASSERT_EQ(stage->enemys->Count(), 6);
    EXPECT_FALSE(stage->enemys->At(0));
    EXPECT_EQ(stage->enemys->At(5)->enemyLevel, 31);
    EXPECT_EQ(stage->enemys->At(5)->pos, 5);
    // Type 1 is gold and type 14 experience. Gold appears twice in the cell, with 500 and 900, and
    // the last one counts.
    EXPECT_EQ(stage->dropGold, "900");
    EXPECT_EQ(stage->dropExp, "70");
    EXPECT_EQ(stages->datapool->Get(1)->Count(), 1) << "a line without a rebirth count is of count 0";

    auto dungeons = Filled<StaticFuBenPool>(
        {Line(13, {{0, "5"}, {1, "1"}, {2, "0|0"}, {3, "7|8"}, {4, "0|0|0"}, {5, "0|0"}, {6, "9|10"}, {7, "0|0"}})});
    // Unlike a stage, a dungeon drops its empty slots, so the second enemy is at index 1. Its pos
    // still tells the slot: column 6 less the first slot column 2 is 4.
    EXPECT_EQ(dungeons->GetStaticDataVo(5, 1)->enemys->At(1)->enemyHeroId, 9) << "no gaps here";
    EXPECT_EQ(dungeons->GetStaticDataVo(5, 1)->enemys->At(1)->pos, 4);
    EXPECT_FALSE(dungeons->GetStaticDataVo(5, 2));
}

TEST_F(StageTables, BossNumbersAreCutAndSkillsCountOnce) {
    auto bosses = Filled<StaticBossBattlePool>({Line(
        16,
        {{0, "1"}, {1, "81000042"}, {2, "16777217"}, {3, "1.9"}, {8, "5##7#5"}, {9, "5#5"}, {13, "x"}, {15, "z"}})});
    Ref<StaticBossBattleVo> boss = bosses->GetStaticDataVo(81000042, 1);
    // The number passes through a float, which cannot hold 16777217 (2^24 + 1) and gives 16777216.
    // Fractions are cut, not rounded, so 1.9 becomes 1.
    EXPECT_EQ(boss->hp, 16777216);
    EXPECT_EQ(boss->wugong, 1);
    // Of 5##7#5, the empty piece and the repeated 5 are dropped, which leaves 5 and 7. The buffs
    // in 5#5 keep their repetition.
    EXPECT_EQ(boss->skillId->Count(), 2);
    EXPECT_EQ(boss->skillId->At(1), 7);
    EXPECT_EQ(boss->invalidBuff->Count(), 2);
    EXPECT_EQ(boss->skillInfo->At(2), "z");

    auto enemies = Filled<StaticEnemyPool>({Line(20, {{0, "3"}, {15, "1001|2##1002|5"}})});
    EXPECT_EQ(enemies->GetStaticDataVo(3)->skills->At(1)->skillLevel, 5);
    EXPECT_TRUE(enemies->GetStaticDataVo(3)->skills->At(1)->open);
    // No cell of this row holds a 6, so the star does not come from the line.
    EXPECT_EQ(enemies->GetStaticDataVo(3)->star, 6);
}
