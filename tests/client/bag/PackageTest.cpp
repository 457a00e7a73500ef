/*
 * Checks the bag's list: where it stays when items arrive, and how it treats rows that the static
 * tables do not have. Items and gear are delivered as server messages, after the fixture's own
 * have been cleared where exact cells matter. Then the panel is opened and its cells are read by
 * their place.
 */
#include "client/bag/package/PackagePanel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/PackageModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

namespace {
class PackageTest : public PlayerTest {
public:
    PackageTest() : PlayerTest("crowded") {}
};

TEST_F(PackageTest, NewsKeepTheListWhereItIsAndAFilterShowsItsTop) {
    Ref<EndlessScrollView> list = Open<PackagePanel>()->myScroller;
    Tap("tabEquipment");
    const float top = list->panel->ClipOffset().y;
    list->MoveToIndex(20);
    const float scrolled = list->panel->ClipOffset().y;
    // Without a real scroll both later comparisons would hold for a list that never moves, so the
    // test stops here.
    ASSERT_NE(scrolled, top);
    Server(R"(give("5|4000001|1"))");
    EXPECT_EQ(list->panel->ClipOffset().y, scrolled);
    Tap("slot7");
    EXPECT_EQ(list->panel->ClipOffset().y, top);
}

TEST_F(PackageTest, AStackShowsItsNameAndCountAndAnUnknownOneOnlyItsCount) {
    Data().packageModel->items->Clear();
    // The entry with count 8 does not appear between the other two: the second cell already holds
    // the 9. The first item has no row, so its cell shows the count without a name.
    Receive(Opcodes::RESPONSE_PACKAGE,
            R"("a":[{"a":1,"b":4200010,"c":7},{"a":2,"b":4200001,"c":8},{"a":3,"b":4000001,"c":9}])");
    Open<PackagePanel>();
    EXPECT_EQ(Shown("PackageBar/cell1"), "7");
    EXPECT_EQ(Shown("PackageBar/cell2"), "9\nStaunchweed");
    ExpectProblem("the item table has no row 4200010");
    Tap("PackageBar/cell1");
    EXPECT_FALSE(IsOpen(PANEL_ID::BuyPanel));
}

TEST_F(PackageTest, OnePieceThatTheTableLacksHidesNoOther) {
    Data().equipModel->items->Clear();
    auto piece = [](int index, int id) {
        return FillMarks(R"({"a":^1,"b":^2,"suo":false,"c":0,"d":0,"e":0,"f":0,"g":0,"h":0,"atts":[]})", {index, id});
    };
    // The unknown piece is sent first on purpose. It must be skipped with a report, so that the
    // known one takes the first cell instead of being lost with it.
    Receive(Opcodes::RESPONSE_EQUIP, R"("a":1,"b":[)" + piece(1, 99999999) + "," + piece(2, 11020101) + "]");
    ExpectProblem("the equipment table has no row 99999999");
    Open<PackagePanel>();
    Tap("tabEquipment");
    EXPECT_EQ(Shown("PackageBar/cell1/txtJie"), "R.20");
}
}
