/*
 * Checks the hero tables and their relatives: bonds, skins, collections, skills, skill costs,
 * pills and shop goods. Each test writes lines with just the cells it needs, loads them through
 * Filled and compares the parsed rows or the result of a lookup. Many lines are short on purpose,
 * because optional columns at the end must fall back to defaults. The last test also needs the
 * player's model, since its lookups depend on the rebirth count.
 */
#include "client/config/StaticHeroDanYaoPool.h"
#include "client/config/StaticHeroJuQingJiBanPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/config/StaticShopPool.h"
#include "client/config/StaticSkillCostPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/model/AttributeVo.h"
#include "client/model/ZhuanShenModel.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

namespace {
// emplace does not overwrite, so these fillers land only in columns the caller left out. A bare
// "0" from Line would lack the second part that these pairs have.
std::string Hero(int columns, std::map<int, std::string> cells) {
    for (int column : {4, 5, 6, 7, 8}) cells.emplace(column, "10|1.5");
    for (int column : {13, 14, 15, 16, 17}) cells.emplace(column, "0|0");
    return Line(columns, cells);
}

template <class T>
std::string Joined(const Ref<List<T>>& list) {
    // A semicolon follows each item, the last one too, so a list of 35 and 9 reads "35;9;" and an
    // empty list gives an empty string.
    std::string all;
    for (const T& item : *list) {
        // The choice must be made at compile time, as std::to_string has no overload for a
        // std::string and the other branch would not compile.
        if constexpr (std::is_same_v<T, std::string>) all += item + ";";
        else all += std::to_string(item) + ";";
    }
    return all;
}
}

TEST(HeroTables, AHeroLineMayEndEarly) {
    auto heroes = Filled<StaticHeroPool>({
        Hero(38, {{0, "1"}, {4, "12|0.5"}, {13, "6|100#35|2.5"}, {14, "0#0"}, {29, "1001#0##1002"}}),
        Hero(42, {{0, "2"}, {29, "0|0"}, {38, "6|35"}, {39, ""}, {40, "1|2|3|4|5|6"}, {41, "1"}}),
    });
    // This line stops at column 37, so everything read from column 38 on shows its default. In the
    // skills, 1001#0##1002, the zero and the empty piece are dropped and two ids remain.
    Ref<StaticHeroVo> hero = heroes->GetStaticDataVo(1);
    EXPECT_EQ(hero->liliang, 12);
    EXPECT_EQ(hero->grow_liliang, 0.5f);
    EXPECT_EQ(hero->att1->At(1)->attValue, 2.5);
    EXPECT_EQ(hero->att2->Count(), 0);
    EXPECT_EQ(Joined(hero->skills), "1001;1002;");
    EXPECT_EQ(Joined(hero->showShuXing), "35;9;");
    EXPECT_EQ(Joined(hero->heroEfts), "temp|1|Head;temp1|0|Larm1;");
    EXPECT_EQ(Joined(hero->shuxingViews), "0;0;0;0;0;0;");
    EXPECT_FALSE(hero->blLiHui);

    // An empty column differs from a missing one: column 39 is present but empty here, so the hero
    // has no effects instead of the two default ones.
    hero = heroes->GetStaticDataVo(2);
    EXPECT_EQ(hero->skills->Count(), 0);
    EXPECT_EQ(Joined(hero->showShuXing), "6;35;");
    EXPECT_EQ(hero->heroEfts->Count(), 0);
    EXPECT_TRUE(hero->blLiHui);
}

TEST(HeroTables, OnlyStoriesOfSeveralLinesHaveEscapes) {
    // The dollar sign is the line break of a story. The first text has one, so its escaped comma
    // and quotes are resolved as well; the second has none and keeps its backslash.
    auto heroes = Filled<StaticHeroPool>(
        {Hero(38, {{0, "1"}, {30, "One\\，two$\\“three\\”"}}), Hero(38, {{0, "2"}, {30, "One\\，two"}})});
    EXPECT_EQ(heroes->GetStaticDataVo(1)->juqing, "One,two\n\"three\"");
    EXPECT_EQ(heroes->GetStaticDataVo(2)->juqing, "One\\，two");
}

TEST(HeroTables, TheCollectionShowsItsHeroesByQuality) {
    auto heroes =
        Filled<StaticHeroPool>({Hero(38, {{0, "1"}, {2, "5"}, {32, "1"}}), Hero(38, {{0, "2"}, {2, "5"}}),
                                Hero(38, {{0, "3"}, {2, "4"}, {32, "1"}}), Hero(38, {{0, "4"}, {2, "5"}, {32, "2"}})});
    // Heroes 1, 2 and 4 have quality 5 in column 2, but hero 2 has 0 in column 32 and is left out.
    // Any other number there will do, as the 2 of hero 4 shows, and table order is kept.
    auto shown = heroes->GetStaticDataByColor(5);
    ASSERT_EQ(shown->Count(), 2);
    EXPECT_EQ(shown->At(1)->templeteId, 4);
}

TEST(HeroTables, BondStoriesKnowTheirAnswerAndTheirTalks) {
    // Talks are read in threes from column 8, and a "null" ends its talk: hello, null, skipped
    // leaves just "hello". The lone 0 at the end makes no talk.
    auto stories = Filled<StaticHeroJuQingJiBanPool>({
        "7,1,Story,Yes,No,14|0|1000,14|0|50,End,hello,null,skipped,bye,see\\，you,null,what,a,b,0",
        "7,2,Story,Yes,No,14|0|50,14|0|100,End",
    });
    Ref<StaticHeroJuQingJiBanVo> story = stories->GetStaticDataVo(7, 1);
    // The right answer is the one with the larger reward, compared as numbers: 1000 beats 50 here,
    // and 100 beats 50 in the second story. Compared as text, "50" would win both times.
    EXPECT_EQ(story->trueAnswer, 1);
    EXPECT_EQ(Joined(story->talks), "hello;bye|see,you;what|a|b;");
    EXPECT_EQ(stories->GetStaticDataVo(7, 2)->trueAnswer, 2);
    EXPECT_EQ(stories->GetStaticDataVo(7, 2)->talks->Count(), 0);
    EXPECT_FALSE(stories->GetStaticDataVo(7, 3));
}

TEST(HeroTables, OptionalColumnsOfSkinsAndCollections) {
    // Column 8 works in reverse: 1 means the skin cannot be bought, while 0 or a missing column
    // means it can.
    auto skins = Filled<StaticPiFuPool>({"1,1,5,a,0,0,900,0", "1,2,5,b,0,0,901,0,0,Frost", "2,1,5,c,0,0,902,0,1"});
    EXPECT_TRUE(skins->GetStaticDataVo(1, 1)->canBuy);
    EXPECT_FALSE(skins->GetStaticDataVo(2, 1)->canBuy);
    EXPECT_EQ(skins->GetStaticDataVoByTemplateId(901)->name, "Frost");
    EXPECT_EQ(skins->GetStaticDataVoArr(1)->Count(), 2);

    std::map<int, std::string> bonuses;
    for (int i = 1; i <= 6; ++i) bonuses[i] = "6|10";
    bonuses[0] = "1";
    bonuses[20] = "2";
    // The second line ends at column 19, one short of the flag. Replacing its first character
    // turns id 1 into 2, which works only while the id has one digit.
    auto groups = Filled<StaticHeroTuJianPool>({Line(21, bonuses), "2" + Line(20, bonuses).substr(1)});
    EXPECT_TRUE(groups->GetStaticDataVo(1)->ifGaoJi);
    EXPECT_FALSE(groups->GetStaticDataVo(2)->ifGaoJi);
}

TEST(HeroTables, ASkillKnowsHowOftenItHits) {
    struct Case {
        std::string toEnemy, toSelf;
        int hits;
    };
    // The 6|2 among the effects on the enemy accounts for two hits, and without it a skill hits
    // once. With 11|1 in the effects on oneself, the same 6|2 comes to four.
    for (const Case& tried : {Case{"7|1.5#6|2", "0|0", 2}, {"1|1.5#12|2", "0|0", 1}, {"6|2", "11|1", 4}}) {
        auto skills = Filled<StaticSkillPool>({Line(21, {{0, "1"},
                                                         {4, "0|0"},
                                                         {5, "100|0"},
                                                         {6, "1|1"},
                                                         {7, tried.toEnemy},
                                                         {8, "0|0"},
                                                         {9, tried.toSelf},
                                                         {11, "Deals #\\， then #."}}) +
                                               ",param,a#b"});
        Ref<StaticSkillVo> skill = skills->GetStaticDataVo(1);
        EXPECT_EQ(skill->attackTime, tried.hits) << tried.toEnemy;
        // The text is cut at each # into three pieces, and the escaped comma becomes a plain one.
        // The sounds in column 22 are cut likewise, so a#b has no third piece and yinxiao3 stays
        // empty.
        EXPECT_EQ(Joined(skill->descs), "Deals ;, then ;.;");
        EXPECT_EQ(skill->yinxiao2, "b");
        EXPECT_EQ(skill->yinxiao3, "");
    }
}

TEST(HeroTables, AMissingSkillLevelCostsWhatTheLastRowSays) {
    auto costs = Filled<StaticSkillCostPool>({"1,2,100", "1,3,200", "2,2,900"});
    EXPECT_EQ(costs->GetStaticDataVo(1, 3)->price, 200);
    // No row has skill type 1 at level 4, so the last row answers although it belongs to type 2.
    // An empty table has no last row and gives null.
    EXPECT_EQ(costs->GetStaticDataVo(1, 4)->price, 900);
    EXPECT_FALSE(New<StaticSkillCostPool>()->GetStaticDataVo(1, 1));
}

class RebirthTables : public ModelTest {};

TEST_F(RebirthTables, OnlyTheRowsOfThePlayersRebirthsCount) {
    auto limits = Filled<StaticHeroDanYaoPool>({"10,5,5,5,5,5", "10,8,8,8,8,8,1"});
    auto shops = Filled<StaticShopPool>({Line(12, {{0, "1"}, {1, "5"}, {11, "x"}}),
                                         Line(14, {{0, "2"}, {1, "5"}, {12, "1"}, {13, "70"}}),
                                         Line(13, {{0, "3"}, {1, "6"}, {12, "1"}})});
    struct Case {
        int rebirths, limit, goods;
    };
    // Both tables are loaded once and the count changes afterwards, so it must be read at each
    // lookup. Rows match their count exactly: lines without the column belong to 0, and a player
    // with 2 rebirths finds neither a limit nor goods.
    for (Case expected : {Case{0, 5, 1}, {1, 8, 2}, {2, 0, 0}}) {
        data->zhuanShenModel->zhuanshen = expected.rebirths;
        Ref<StaticHeroDanYaoVo> limit = limits->GetStaticDataVo(10);
        EXPECT_EQ(limit ? limit->liliang : 0, expected.limit) << expected.rebirths;
        auto goods = shops->GetStaticDataVoByType(5);
        // The comparison with a bool asks for exactly one row or none, and stops the test before
        // At(0) could touch an empty list.
        ASSERT_EQ(goods->Count(), expected.goods > 0) << expected.rebirths;
        if (expected.goods) {
            EXPECT_EQ(goods->At(0)->recordId, expected.goods);
        }
    }
    EXPECT_EQ(shops->GetStaticDataVo(2)->costValue3, 70);
}
