/*
 * Tests two models: the hall, whose figures are fed with items from the bag, and the expedition's
 * maze. The fixture builds tables with two figures, one item for each of them and two level rows,
 * then announces both figures by message. Tests set the bag with Bag, send the level and
 * experience, and read the list of items or the selection. The maze test needs none of these
 * tables; it checks which parts of a message are merged and which are replaced.
 */
#include "client/config/StaticItemPool.h"
#include "client/config/StaticLaXiangExpUpPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
class LaXiangModelTest : public ModelTest {
public:
    // Figure 1 goes with item 101 and figure 2 with item 102. The level rows begin at 10, which
    // takes 100 experience; the feeding cases are worked out from these numbers.
    LaXiangModelTest() {
        auto figure = [](const char* hero, const char* item) {
            return Line(11, {{0, hero}, {3, "0|0"}, {4, "0|0|0"}, {5, "0|0|0"}, {6, "0|0|0"}, {7, "0|0|0"}, {9, item}});
        };
        tables->staticLaXiangPool = Filled<StaticLaXiangPool>({figure("1", "101"), figure("2", "102")});
        tables->staticLaXiangExpUpPool = Filled<StaticLaXiangExpUpPool>({"10,100,0", "11,5000,0"});
        tables->staticItemPool = Filled<StaticItemPool>(
            {Line(15, {{0, "101"}, {2, "5|1|1"}, {11, "3"}}), Line(15, {{0, "102"}, {2, "5|1|1"}, {11, "2"}})});
        Receive(Messages::Make(Opcodes::RESPONSE_LAXIANG, R"({"laxiangs":[{"id":1},{"id":2}]})"));
        data->roleVo->level = 12;
    }
    // Starts a new bag each time, so counts of an earlier call do not add up. A count of 0 still
    // puts a stack into the bag.
    void Bag(int first, int second) {
        data->packageModel = New<PackageModel>();
        for (auto [id, count] : {std::pair(101, first), {102, second}}) {
            Ref<PackageVo> stack = New<PackageVo>();
            stack->recordId = id;
            stack->num = count;
            data->packageModel->items->Add(stack);
        }
    }
    std::string Indexes(const RefList<LaXiangItemVo>& items) {
        std::string text;
        for (const Ref<LaXiangItemVo>& item : *items) text += std::to_string(item->index) + " ";
        return text;
    }
};
}

TEST_F(LaXiangModelTest, FoodIsListedFromTheLastFigureOn) {
    LaXiangModel& hall = *data->laxiangModel;
    Bag(2, 1);
    Receive(Messages::Make(Opcodes::RESPONSE_LAXIANG_FUBEN, R"({"level8":10,"exp8":40})"));
    // The second figure's items count from 1000 and the first one's from 0. One item 102 and two
    // items 101 therefore give 1000, 0, 1.
    EXPECT_EQ(Indexes(hall.allItemVos), "1000 0 1 ");
    EXPECT_EQ(hall.GetAllItemLaXiangItem(), hall.allItemVos);

    Receive(Messages::Make(Opcodes::RESPONSE_LAXIANG, R"({"laxiangs":[{"id":2,"suo":true}]})"));
    // "suo" is optional, so Make leaves it out here instead of sending false. The lock from the
    // message before must survive that.
    Receive(Messages::Make(Opcodes::RESPONSE_LAXIANG, R"({"laxiangs":[{"id":2,"level":5}]})"));
    EXPECT_EQ(Indexes(hall.GetAllItemLaXiangItem()), "0 1 ") << "a lock stays";

    // The list stops at 1000 entries for a stack of two billion.
    Bag(2000000000, 0);
    EXPECT_EQ(hall.GetAllItemLaXiangItem()->Count(), 1000);
}

TEST_F(LaXiangModelTest, FeedingStopsAtWhatDoesNotFit) {
    // One item gives 15 experience and costs 150. In the first case 60 are missing, so 4 of the 5
    // items fit; in the second 300 pays for 2 items, which give 30. With the role at 12, level 10
    // can still be fed and level 11 cannot.
    const struct {
        int level8, exp8, jiban;
        int selected, exp, cost;
    } CASES[] = {
        {10, 40, 10000, 4, 60, 600},  // 100 - 40 of level 10 are left
        {10, 40, 300, 2, 30, 300},
        {11, 0, 10000, 0, 0, 0},  // already at the role's own level
        {9, 0, 10000, 0, 0, 0},   // the table does not know what level 9 takes
    };
    LaXiangModel& hall = *data->laxiangModel;
    for (const auto& c : CASES) {
        Bag(5, 0);
        data->roleVo->jiban = c.jiban;
        Receive(Messages::Make(
            1093, R"({"level8":)" + std::to_string(c.level8) + R"(,"exp8":)" + std::to_string(c.exp8) + "}"));
        hall.UpdateSelectLaXiangItem();
        EXPECT_EQ(hall.itemSelectVos->Count(), c.selected) << c.level8 << " " << c.jiban;
        EXPECT_EQ(hall.mayAddExp, c.exp);
        EXPECT_EQ(hall.mayNeedJiBan, c.cost);
    }
}

TEST_F(LaXiangModelTest, TheExpeditionsMazeGrows) {
    Ref<YuanZhengModel> maze = data->yuanzhengModel;
    auto send = [&](const std::string& keys) { Receive(Messages::Make(Opcodes::RESPONSE_YUANZHENG, keys)); };
    send(R"({"lineMaps":[{"a":3,"evtList":[{"b":1,"h":"wolf","params":[4]}]},{"a":1}],"eftMaps":[{"a":9}]})");
    // Kept across the next message on purpose: over turning true on this object shows that the
    // line is updated in place and not exchanged.
    Ref<YuanZhengLineVo> line = maze->GetLine(3);
    EXPECT_EQ(line->GetEvent(1)->paramss->At(0), 4);
    EXPECT_FALSE(line->GetEvent(2));
    EXPECT_TRUE(maze->GetEft(9));
    // Lines are merged: 3 is known, 2 is added behind 3 and 1, which makes three. Effects are
    // replaced: Make sends an empty "eftMaps", so effect 9 is gone.
    send(R"({"a":2,"lineMaps":[{"a":3,"c":true},{"a":2}]})");
    EXPECT_TRUE(line->over);
    EXPECT_EQ(maze->evtList->Count(), 3);
    EXPECT_EQ(maze->evtList->Last()->line, 2);
    EXPECT_EQ(maze->eftList->Count(), 0);

    EXPECT_EQ(maze->zhenrong->Count(), 6);
    // Here "a" and "g" are lists, in the message before they were numbers. The four entries of "g"
    // set the new length of zhenrong, and "a" must not touch nowLine.
    Receive(Messages::Make(Opcodes::RESPONSE_YUANZHENG_BUZHEN, R"({"a":[5],"g":[5,0,0,0],"zl":7})"));
    EXPECT_EQ(maze->zhenrong->Count(), 4);
    EXPECT_EQ(maze->nowLine, 2) << "the two messages share their letters, not their fields";
    EXPECT_EQ(maze->zhanli, 7);
}
