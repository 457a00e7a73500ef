/*
 * Tests two path finders on small maps drawn as text. AStarPath answers with just the target when
 * the straight line is free, while BinaryHeapsAStar lists every cell from the start and keeps away
 * from blocked corners. The helpers turn a drawn map into the text that each finder reads, and a
 * found way back into a string of cells.
 */
#include "client/core/paths/AStarPath.h"
#include "client/legacy/BinaryHeapsAStar.h"
#include "tests/GameTest.h"

#include <algorithm>

namespace {
/// A map as it is seen: one text a row, "1" for blocked. Cells are 10 by 10.
using Rows = std::vector<std::string>;

// Size, cell size and cells are joined by #. This finder reads the cells column by column, so the
// drawn rows are turned here.
Ref<AStarPath> Straight(const Rows& rows) {
    std::string cells;
    for (size_t x = 0; x < rows[0].size(); ++x)
        for (const std::string& row : rows) cells += row[x];
    return New<AStarPath>(std::to_string(rows[0].size()) + "#" + std::to_string(rows.size()) + "#10#10#" + cells);
}
// Reads the cells row by row, behind a label and up to the line end, so the text after it must be
// ignored.
Ref<BinaryHeapsAStar> Careful(const Rows& rows) {
    std::string cells;
    for (const std::string& row : rows) cells += row;
    return New<BinaryHeapsAStar>("map:" + std::to_string(rows[0].size()) + "#" + std::to_string(rows.size()) +
                                 "#10#10#" + cells + "\r\nmore");
}
// The middle of a cell: number 3 lies at 35.
Vector3 At(int x, int z) { return {x * 10 + 5.0f, 3, z * 10 + 5.0f}; }

// Keeps "none" for no list apart from "" for an empty one. Each cell is two digits without a
// separator, so maps must stay below ten cells a side.
std::string Written(const RefList<AStarPath::Node>& way) {
    std::string cells;
    if (!way) return "none";
    for (const Ref<AStarPath::Node>& node : *way) cells += std::to_string(node->X) + std::to_string(node->Y) + " ";
    return cells;
}
std::string Written(const Ref<BinaryHeapsAStar::Row>& way) {
    std::string cells;
    if (!way) return "none";
    for (const Ref<AStarNode>& node : *way) cells += std::to_string(node->x) + std::to_string(node->y) + " ";
    return cells;
}
}

class PathTest : public GameTest {};

TEST_F(PathTest, GoesStraightWhereItCan) {
    Ref<AStarPath> open = Straight({"0000", "0000", "0000"});
    EXPECT_EQ(Written(open->GetPathList(At(0, 0), At(3, 2))), "32 ");
    EXPECT_EQ(Written(open->GetPathList(At(1, 1), At(1, 1))), "11 ");
    // Column 4 is the first one outside a map four wide.
    EXPECT_EQ(Written(open->GetPathList(At(0, 0), At(4, 0))), "none");
    EXPECT_EQ(Written(open->GetPathList(At(0, 0), {5, 0, 500})), "none");

    // Through a gap, between two blocked corners too.
    Ref<AStarPath> wall = Straight({"001100", "001100", "001100", "000000"});
    RefList<AStarPath::Node> way = wall->GetPathList(At(0, 0), At(5, 0));
    ASSERT_TRUE(way);
    ASSERT_GT(way->Count(), 1);
    // Row 3 is the only one without a wall, so any valid way has to touch it.
    EXPECT_TRUE(way->Find([](const Ref<AStarPath::Node>& node) { return node->Y == 3; }));
    EXPECT_EQ(way->Last()->X, 5);
    EXPECT_EQ(way->Last()->Y, 0);
    EXPECT_EQ(Written(Straight({"010", "100", "000"})->GetPathList(At(0, 0), At(1, 1))), "11 ");

    // What is blocked later counts until the map is reset.
    wall->AddData(At(2, 3));
    // The closed gap gives an empty list, not null as for a target outside the map.
    EXPECT_EQ(Written(wall->GetPathList(At(0, 0), At(5, 0))), "");
    EXPECT_FALSE(wall->CanMove(At(2, 3)));
    // Asks for the map as it was loaded, so the later block does not count.
    EXPECT_TRUE(wall->CanInitMove(At(2, 3)));
    wall->ResetMapData();
    EXPECT_TRUE(wall->CanMove(25, 35));
}

TEST_F(PathTest, FindsAFreePlaceNearby) {
    Ref<AStarPath> grid = Straight({"0000", "0110", "0110", "0000"});
    Vector3 hit{15, 2, 15};
    EXPECT_EQ(grid->GetCanMovePoint({35, 2, 5}, At(0, 0)), Vector3(35, 2, 5));
    // The hit lies in the blocked middle, and the second point decides to which side it moves. The
    // result is the middle of a free cell, at the height of the hit.
    EXPECT_EQ(grid->GetCanMovePoint(hit, {5, 0, 5}), Vector3(5, 2, 5));
    EXPECT_EQ(grid->GetCanMovePoint(hit, {25, 0, 0}), Vector3(25, 2, 5));
    // Where no cell is free the point comes back unchanged.
    EXPECT_EQ(Straight({"11", "11"})->GetCanMovePoint(hit, At(0, 0)), hit);
}

TEST_F(PathTest, NeverCutsACorner) {
    struct {
        Rows rows;
        const char* way;
    } cases[] = {
        {{"000", "000", "000"}, "00 11 22 "},
        {{"010", "000", "000"}, "00 01 12 22 "},
        {{"000000", "010010", "000000", "001000", "000000"}, "00 01 02 13 14 24 34 44 54 "},
        {{"011", "011", "000"}, "00 01 02 12 22 "},
        {{"010", "110", "000"}, "none"},
        {{"000", "000", "001"}, "none"},
        {{"100", "000", "000"}, "none"},
    };
    for (auto& expected : cases) {
        Ref<BinaryHeapsAStar> grid = Careful(expected.rows);
        Vector3 corner = At(grid->col - 1, grid->row - 1);
        // The second search runs on the same grid, so whatever the first one left in the nodes
        // must not change the way.
        for (int again = 0; again < 2; ++again) EXPECT_EQ(Written(grid->GetPathList(At(0, 0), corner)), expected.way);
    }
    Ref<BinaryHeapsAStar> grid = Careful({"000", "000"});
    EXPECT_EQ(Written(grid->GetPathList(At(1, 1), At(1, 1))), "11 ");
    EXPECT_EQ(Written(grid->GetPathList(At(0, 0), At(0, 2))), "none");
    EXPECT_EQ(Written(grid->GetPathList(At(7, 7), At(0, 0))), "none");
}

TEST_F(PathTest, AHeapGivesTheSmallestFirst) {
    Ref<BinaryHeapsAStar::Row> heap = New<BinaryHeapsAStar::Row>();
    // The values 3 and 1 come twice, since equal costs must not get lost in the heap.
    std::vector<int> values{5, 3, 8, 3, 9, 1, 7, 1, 4};
    for (int value : values) {
        Ref<AStarNode> node = New<AStarNode>(0, 0, 0);
        node->f = value;
        BinaryHeaps::addNewNode(heap, node);
    }
    std::sort(values.begin(), values.end());
    for (int value : values) EXPECT_EQ(BinaryHeaps::removeFirstNode(heap)->f, value);
    EXPECT_TRUE(heap->IsEmpty());
}

TEST_F(PathTest, RejectsABrokenMap) {
    // In turn: empty, three cells where 2 * 2 are due, a cell size of zero, and a width that is no
    // number.
    for (const char* text : {"", "2#2#10#10#000", "2#2#0#10#0000", "x#2#10#10#0000"}) {
        EXPECT_THROW(New<AStarPath>(text), BadNumber) << text;
        EXPECT_THROW(New<BinaryHeapsAStar>("map:" + std::string(text)), BadNumber) << text;
    }
}
