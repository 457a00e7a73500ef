/*
 * Checks how the guide, feature gate and item tables turn comma-separated lines into rows, and how
 * their lookups pick one. Filled puts a header in front of the given lines, so the first string is
 * already a data row. The expected values hang on column places and on row order, so moving a cell
 * or a row changes the outcome.
 */
#include "client/config/StaticGuidePool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticSystemOpenPool.h"
#include "tests/client/config/Filled.h"

namespace {
/// A step of 16 columns, and maybe more.
std::string Step(int id, int goIndex, int level, const std::string& more = "") {
    return Line(16, {{0, std::to_string(id)},
                     {1, "2|5"},
                     {5, "Tap\\n\\“here\\”\\，please"},
                     {7, "3|4"},
                     {8, std::to_string(goIndex)},
                     {11, std::to_string(level)},
                     {12, "True"},
                     {15, "7"}}) +
           more;
}
}

// Step supplies columns 0 to 15, and its last argument begins with a comma, so
// ",12,Icon,Text,TRUE" lands in columns 16 to 19. A missing or empty column 16 gives a flyId of -1
// instead of 0.
TEST(GuideTables, AStepMayEndEarly) {
    auto guide = Filled<StaticGuidePool>({Step(1, 0, 5), Step(1, 1, 5, ",,Icon"), Step(1, 2, 5, ",12,Icon,Text,TRUE")});
    Ref<StaticGuideVo> step = guide->GetStaticDataVo(1, 0);
    EXPECT_EQ(step->openType, 2);
    EXPECT_EQ(step->openParam, 5);
    EXPECT_EQ(step->desc, "Tap\n\"here\",please");
    EXPECT_EQ(step->param->At(1), 4);
    EXPECT_FALSE(step->skipSend) << "only TRUE counts";
    EXPECT_EQ(step->guideTipPos, 7);
    EXPECT_EQ(step->guideTipPosAnchor, 0);
    EXPECT_EQ(step->flyId, -1);
    EXPECT_EQ(guide->GetStaticDataVo(1, 1)->flyId, -1) << "an empty column is no icon";
    EXPECT_EQ(guide->GetStaticDataVo(1, 1)->flyIcon, "Icon");
    EXPECT_EQ(guide->GetStaticDataVo(1, 2)->flyId, 12);
    EXPECT_TRUE(guide->GetStaticDataVo(1, 2)->showReturnTip);
    EXPECT_FALSE(guide->GetStaticDataVo(1, 3));
}

TEST(GuideTables, ALevelFindsTheTutorialThatCoversIt) {
    auto guide = Filled<StaticGuidePool>({Step(1, 0, 5), Step(1, 1, 5), Step(2, 0, 20), Step(2, 1, 20)});
    EXPECT_EQ(guide->GetStaticDataVoByLevel(5)->id, 1);
    EXPECT_EQ(guide->GetStaticDataVoByLevel(20)->id, 2);
    EXPECT_FALSE(guide->GetStaticDataVoByLevel(10));

    // Tutorial 3 has a single step in the last row, so level 10 now finds it although its own
    // level is 30. In the table above, level 10 lay between 5 and 20 and found nothing.
    guide = Filled<StaticGuidePool>({Step(1, 0, 5), Step(1, 1, 5), Step(3, 0, 30)});
    EXPECT_EQ(guide->GetStaticDataVoByLevel(10)->id, 3) << "a first step at the end of the table covers the rest";
}

TEST(GuideTables, TheNextFeatureIsTheFirstOfTheTable) {
    auto gates = Filled<StaticSystemOpenPool>({"101,0,10,Shop", "102,0,30,Arena", "103,0,20,Bag"});
    // Row order decides, not the nearest level: for level 15, row 102 with 30 stands before row
    // 103 with 20.
    EXPECT_EQ(gates->GetStaticDataVoByLevel(15)->panelId, 102);
    EXPECT_FALSE(gates->GetStaticDataVoByLevel(31));
}

TEST(GuideTables, AnItemTellsItsOneReward) {
    auto items = Filled<StaticItemPool>({Line(15, {{0, "1"}, {2, "0|0"}}),
                                         Line(15, {{0, "2"}, {2, "6|500|3"}, {8, "1"}, {12, "1"}}),
                                         Line(15, {{0, "3"}, {2, "1|0|10#2|0|5"}, {8, "2"}})});
    struct Case {
        int id, rewards, type, itemId, value;
        bool canUse;
    };
    // Type, id and value are filled from a single reward only: 6|500|3 gives 6, 500 and 3, while
    // two rewards leave all three at 0.
    for (Case expected : {Case{1, 0, 0, 0, 0, false}, {2, 1, 6, 500, 3, true}, {3, 2, 0, 0, 0, false}}) {
        Ref<StaticItemVo> item = items->GetStaticDataVo(expected.id);
        EXPECT_EQ(item->rewards->Count(), expected.rewards);
        EXPECT_EQ(item->itemType, expected.type);
        EXPECT_EQ(item->itemId, expected.itemId);
        EXPECT_EQ(item->itemValue, expected.value);
        EXPECT_EQ(item->canUse, expected.canUse);
    }
}
