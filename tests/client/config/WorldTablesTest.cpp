/*
 * Feeds rows of comma-separated text to the pools that hold the game's tables and checks what
 * their lookups give back. Except for the walked stage, which is built straight from a list of
 * strings, a pool is filled by Filled with one string per row and then asked by id, level or
 * range. The rows are irregular on purpose: escaped punctuation, repeated ids, absent columns and
 * placeholders such as 0|0. The tests share no state, so a row can be changed without touching
 * another test.
 */
#include "client/config/StaticEnemyConfigVo.h"
#include "client/config/StaticGuanKaPool.h"
#include "client/config/StaticJiaYuanTalkPool.h"
#include "client/config/StaticJiaYuanZhuWuPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/config/StaticJjcPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/config/StaticLevelUpPool.h"
#include "client/config/StaticMiaoShuPool.h"
#include "client/config/StaticOpenSystemPool.h"
#include "client/config/StaticQianDaoPool.h"
#include "client/config/StaticShenQiLevelPool.h"
#include "client/config/StaticShenQiShuXingPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/config/StaticSpecialFuBenPool.h"
#include "client/legacy/StaticLevelProsessVo.h"
#include "tests/client/config/Filled.h"

TEST(WorldTables, StoriesOfAStage) {
    // Id 5 stands in two rows: GetStaticDataVo gives the first and GetLastStaticDataVo the last. A
    // # parts the lines of a dialog, and an escaped wide comma becomes a plain one without
    // splitting the column.
    auto stories = Filled<StaticGuanKaPool>({"5,81|Hello\\，you#82|Hi", "5,81|Again", "900,"});
    EXPECT_EQ(stories->GetStaticDataVo(5)->dialog->At(0), "81|Hello,you");
    EXPECT_EQ(stories->GetLastStaticDataVo(5)->dialog->At(0), "81|Again");
    EXPECT_EQ(stories->GetStaticDataVo(900)->dialog->Count(), 0);
    // Both ends of the range count and repeated ids are kept: two rows of 5 and one of 900 make 3.
    // Swapped ends give an empty list, not null.
    EXPECT_EQ(stories->GetLastStaticDataVoByLevel(5, 900)->Count(), 3);
    EXPECT_EQ(stories->GetLastStaticDataVoByLevel(900, 5)->Count(), 0);

    // The row of 13 has two columns and is left out, so two of three rows remain. A negative id is
    // as good as another.
    auto openings = Filled<StaticOpenSystemPool>({"-1,,1|Once", "12,The \\“shop\\” opens,", "13,no dialogue column"});
    EXPECT_EQ(openings->datapool->Count(), 2);
    EXPECT_EQ(openings->GetStaticDataVo(-1)->dialog->Count(), 1);
    EXPECT_EQ(openings->GetStaticDataVo(12)->panelDesc, "The \"shop\" opens");
}

TEST(WorldTables, SectionsOfTheStageLine) {
    // The first row has no fourth column and falls into chapter 1. Here only the comma is
    // unescaped; the quotes keep their backslashes, unlike in the openings above.
    auto sections = Filled<StaticMiaoShuPool>({"1,10,\\“One\\”\\，two", "5,20,Three,2"});
    EXPECT_EQ(sections->GetStaticDataVo(7)->desc, "\\“One\\”,two");
    // Stage 7 lies in 1 to 10 and in 5 to 20, and the first matching row wins. Stage 25 lies in
    // neither and gives null.
    EXPECT_EQ(sections->GetStaticDataVo(7)->charpterId, 1);
    EXPECT_FALSE(sections->GetStaticDataVo(25));
    EXPECT_EQ(sections->GetStaticDataVoArr(4)->Count(), 1);
    EXPECT_EQ(sections->GetStaticDataVoArrByCharpter(2)->Count(), 1);
    // A level without a row yields the largest 32-bit number instead of zero, so nothing can reach
    // it by counting up.
    EXPECT_EQ(Filled<StaticLevelUpPool>({"1,10,20,x,1,2,3,4,5,6,7"})->GetStaticDataVo(2), 2147483647);
}

TEST(WorldTables, MonstersOfAWalkedStage) {
    // A $ parts the monsters. Fields five to seven are the reward and the eighth is its rate. The
    // first monster's reward 0|0|0 means none, which also turns its rate of 50 into 0; the second
    // has no eighth field and gets 100.
    Ref<StaticLevelProsessVo> stage = New<StaticLevelProsessVo>(New<List<std::string>>(
        std::initializer_list<std::string>{"-50|600|77", "3|1|10|20|0|0|0|50$4|2|11|21|6|500|1"}));
    EXPECT_EQ(stage->bossId, 77);
    ASSERT_EQ(stage->monsters->Count(), 2);
    EXPECT_EQ(stage->monsters->At(0)->rate, 0);
    EXPECT_EQ(stage->monsters->At(0)->reward, "");
    EXPECT_EQ(stage->monsters->At(1)->rate, 100);
    EXPECT_EQ(stage->monsters->At(1)->reward, "6|500|1");
}

TEST(WorldTables, ArenaTiers) {
    auto tiers = Filled<StaticJjcPool>(
        {"0,999,1,,,,Bronze,1,a", "1000,1999,1,,,,Silver,1,b", "2000,2999,1,,,,Gold,2,c", "3000,3999,1,,,,Jade,1,d"});
    EXPECT_EQ(tiers->GetStaticDataVo(999)->duanwei, "Bronze");
    EXPECT_EQ(tiers->GetStaticDataVo(1500)->duanwei, "Silver");
    // A score below the first tier falls through to the last row, not to the lowest tier.
    EXPECT_EQ(tiers->GetStaticDataVo(-1)->duanwei, "Jade");
    std::string names;
    // The eighth column is the level asked for, so Gold with its 2 is missing. The rest come in
    // reverse row order.
    for (const auto& tier : *tiers->GetStaticDataVoByLevel(1)) names += tier->duanwei + " ";
    EXPECT_EQ(names, "Jade Silver Bronze ");
}

TEST(WorldTables, DungeonsLeaveNoGapsBetweenEnemies) {
    // Of the six enemy places in the first row the second and fourth are filled. Empty places are
    // skipped, so 501 is found at index 1 and not at 3.
    auto dungeons =
        Filled<StaticSpecialFuBenPool>({"2,1,0|0,500|10,0|0|0,501|12,0|0,0|0,map,name,desc,1|0|5,1|0|1,81#82",
                                        "2,2,0|0,0|0,0|0,0|0,0|0,0|0,m,n,d,,,"});
    auto enemies = dungeons->GetStaticDataVo(2, 1)->enemys;
    ASSERT_EQ(enemies->Count(), 2);
    EXPECT_EQ(enemies->At(1)->enemyHeroId, 501);
    EXPECT_EQ(enemies->At(1)->enemyLevel, 12);
    EXPECT_EQ(dungeons->GetStaticDataVo(2, 1)->heroIds->Count(), 2);
    EXPECT_FALSE(dungeons->GetStaticDataVo(2, 2)) << "a level must name its heroes";
}

TEST(WorldTables, Artifacts) {
    auto levels = Filled<StaticShenQiLevelPool>({"1,5,10,20,30,40,50,2.5,1,1,3"});
    // The kinds 6, 35, 9, 11, 36 and 37 read the third to the eighth column in this order. Kind 37
    // gets a percent sign, and an unknown kind gives an empty text.
    for (auto [kind, text] : {std::pair(6, "10"), {35, "20"}, {9, "30"}, {11, "40"}, {36, "50"}, {37, "2.5%"}, {1, ""}})
        EXPECT_EQ(levels->GetStaticDataVo(1)->GetAttByType(kind), text);

    auto tasks = Filled<StaticShenQiTaskPool>({"1,2,7|300,x,Win\\n300\\.,icon"});
    EXPECT_EQ(tasks->GetStaticDataVo(1)->target, 300);
    EXPECT_EQ(tasks->GetStaticDataVo(1)->desc, "Win\n300.");

    // Two rows share the key 81 and 1, the last column being its second half, and stay in row
    // order. A need of 0|0 counts as no need at all.
    auto slots = Filled<StaticShenQiShuXingPool>({"81,0|0,6|10|1,1", "81,6|3#6|3,6|10|1#35|5|0.5,1"});
    ASSERT_EQ(slots->GetStaticDataVo(81, 1)->Count(), 2);
    EXPECT_EQ(slots->GetStaticDataVo(81, 1)->At(0)->needShuXing->Count(), 0);
    EXPECT_EQ(slots->GetStaticDataVo(81, 1)->At(1)->addShuXing->Count(), 2);
}

TEST(WorldTables, TheHome) {
    // The fourth column runs 1, 1, 2 and the fifth 1, 2, 2. The lookup takes the first level that
    // reaches the number, so 2 is met at level 3 by the one and at level 2 by the other.
    std::initializer_list<std::string> levels = {"1,0,0,1,1,0,0,0,0,a", "2,0,0,1,2,0,0,0,0,a", "3,0,0,2,2,0,0,0,0,a"};
    auto house = Filled<StaticJiaYuanZhuWuPool>(levels);
    EXPECT_EQ(house->GetLevelByWorkNum(2), 3);
    EXPECT_EQ(house->GetLevelByNongTianNum(2), 2);
    // No row reaches 3, and the answer is then 50.
    EXPECT_EQ(house->GetLevelByWorkNum(3), 50);

    // The first row ends before the type column and gets type 1. The height is the second half of
    // 2|3.
    auto things = Filled<StaticJiaYuanZhuangBanPool>({"1,50,a,0,1,1,Lamp,,2|3", "2,50,a,0,1,1,Cake,,1|1,2,600"});
    EXPECT_EQ(things->GetStaticDataVo(1)->height, 3);
    EXPECT_EQ(things->GetStaticDataVo(1)->jiajuType, 1);
    EXPECT_EQ(things->GetStaticDataVo(2)->jiajuType, 2);
    EXPECT_EQ(things->GetStaticDataVo(2)->itemTime, 600);

    auto talks = Filled<StaticJiaYuanTalkPool>({"1,8,7,Hi||Bye"});
    // The empty part between the two bars counts as a talk, which makes three. The order of the
    // two keys matters: swapped, they find an empty list.
    EXPECT_EQ(talks->GetStaticDataVo(8, 7)->At(0)->talks->Count(), 3);
    EXPECT_EQ(talks->GetStaticDataVo(7, 8)->Count(), 0);
}

TEST(WorldTables, FiguresAndMonths) {
    // The # at the end of the level-up column adds no third entry, and the empty column after it
    // makes an empty list. The added level 5 is the second half of 1|5.
    auto figures = Filled<StaticLaXiangPool>({"81,i,Ann,1|5,6|100|0,35|5|0,6|10|2#35|1|0.5#,,1,900,50"});
    EXPECT_EQ(figures->GetStaticDataVoByItemId(900)->levelUpAtt->Count(), 2);
    EXPECT_EQ(figures->GetStaticDataVo(81)->tupoAtt->Count(), 0);
    EXPECT_EQ(figures->GetStaticDataVo(81)->addLevel, 5);

    auto months = Filled<StaticQianDaoPool>({"2,1|0|5,1|0|6,1|0|7"});
    ASSERT_EQ(months->GetStaticDataVo(2)->rewards->Count(), 3);
    // Days are not in the row; they are counted from 1 by position, so index 2 is day 3.
    EXPECT_EQ(months->GetStaticDataVo(2)->rewards->At(2)->day, 3);
}
