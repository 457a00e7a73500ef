/*
 * Checks models that gather progress: tasks, titles, talents, shops, a battle pass and skins.
 * Tests that need tables fill them first, then messages or directly added objects supply the state
 * and the models are asked for the result. Many expectations turn on what a second message does to
 * the first one's data, which may be added to, replaced or left alone depending on the model.
 */
#include "client/config/StaticEveryDayTaskPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/ChengJiuModel.h"
#include "client/model/EveryDayTaskModel.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/PiFuModel.h"
#include "client/model/ShopDataVo.h"
#include "client/model/TaskVo.h"
#include "client/model/TianFuModel.h"
#include "client/model/ZhanLingModel.h"
#include "client/net/Opcodes.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

using ProgressTest = ModelTest;

TEST_F(ProgressTest, ADailyTaskThatReachedItsTargetIsMarked) {
    // The last part of column 3 is the target: 3 for task 5 and 100 for task 1004. Task 1004 stays
    // at 70 in both rounds, so the tip follows task 5 alone. Task 9 has no row and is missing from
    // GetTask, which gives 2 of the 3 sent.
    tables->staticEveryDayTaskPool =
        Filled<StaticEveryDayTaskPool>({Line(6, {{0, "5"}, {3, "1|0|3"}}), Line(6, {{0, "1004"}, {3, "1|0|100"}})});
    EveryDayTaskModel& tasks = *data->everyDayTaskModel;
    for (auto [times, tip] : {std::pair(3, true), {2, false}}) {
        Receive(Opcodes::RESPONSE_EVERYDAYTASK, "\"task\":[{\"taskId\":9,\"times\":50},{\"taskId\":5,\"times\":" +
                                                    std::to_string(times) + "},{\"taskId\":1004,\"times\":70}]");
        EXPECT_EQ(tasks.tip, tip) << times;
    }
    EXPECT_EQ(tasks.GetTask()->Count(), 2);
    EXPECT_EQ(tasks.GetTaskById(1004)->complateTimes, 70);
}

TEST_F(ProgressTest, TitlesAndOpeningsPileUp) {
    ChengHaoModel& titles = *data->chenghaoModel;
    Receive(Opcodes::RESPONSE_CHENGHAO, R"("als":[100001],"nowUseId":1,"a":1,"b":2,"c":3,"d":4,"e":5,"f":6,"g":7)");
    // The same title is sent again and is not merged, so the list has two entries. The letters a
    // to g are left out this time, and the levels checked below still come from the first message.
    Receive(Opcodes::RESPONSE_CHENGHAO, R"("als":[100001],"nowUseId":2)");
    EXPECT_EQ(titles.chIds->Count(), 2);
    EXPECT_EQ(titles.nowUseId, 2);
    // Several ids can share a level, as 200002 and 200008 do with 6. An id outside these groups,
    // such as 100001, gives 0.
    for (auto [id, level] : {std::pair(200001, 7), {200002, 6}, {200008, 6}, {200005, 3}, {200013, 1}, {100001, 0}})
        EXPECT_EQ(titles.GetLevel(id), level) << id;
    // Each message names one panel, and the second must add to the list instead of replacing it.
    for (int panel : {5, 6})
        Receive(Opcodes::RESPONSE_OPENSYSTEM,
                "\"openIds\":[" + std::to_string(panel) + "],\"guankaIds\":[],\"openBtns\":[]");
    EXPECT_EQ(data->openSystemModel->openIds->Last(), 6);
    EXPECT_EQ(data->openSystemModel->openIds->Count(), 2);

    Receive(
        1085,
        R"("als":[{"id":10340,"num":1,"param":0,"hadGetReward":true},{"id":1,"num":1,"param":0,"hadGetReward":true}])");
    // Both entries arrive with num 1 and their reward taken, but 10340 is expected to read one
    // higher.
    EXPECT_EQ(data->chengjiuModel->GetActive(10340)->num, 2);
    EXPECT_EQ(data->chengjiuModel->GetActive(1)->num, 1);
}

TEST_F(ProgressTest, TalentsOpenAfterOthers) {
    // Column 7 names the talent needed and its level, so "1|5" asks for talent 1 at level 5.
    // Column 10 is the level the main role must have.
    auto row = [](const char* id, const char* type, const char* needs, const char* level) {
        return Line(13, {{0, id}, {1, type}, {5, "0|0"}, {6, "0|0"}, {7, needs}, {10, level}});
    };
    tables->staticTianFuPool =
        Filled<StaticTianFuPool>({row("1", "1", "0|0", "99"), row("2", "1", "1|5", "10"), row("3", "5", "1|99", "99"),
                                  row("4", "1", "-1|-1", "0"), row("5", "1", "1|5", "11"), row("6", "1", "1|6", "0"),
                                  row("7", "1", "2|1", "0")});
    Ref<HeroVo> mainRole = New<HeroVo>();
    mainRole->isMainRole = true;
    mainRole->level = 10;
    data->heroModel->cells->Add(mainRole);
    Ref<TianFuVo> learned = New<TianFuVo>();
    learned->skillId = 1;
    learned->skillLevel = 5;
    data->tianfuModel->tianfus->Add(learned);
    // The main role is at level 10 and has talent 1 at level 5, which talent 2 needs exactly.
    // Talent 1 needs no other and opens despite its level of 99, and talent 3 opens through its
    // type 5. Talent 4 is shut by -1, 5 by the role's level, 6 by the level of talent 1, and 7
    // because talent 2 is not learned. Talent 8 has no row.
    for (auto [id, open] :
         {std::pair(1, true), {2, true}, {3, true}, {4, false}, {5, false}, {6, false}, {7, false}, {8, false}})
        EXPECT_EQ(data->tianfuModel->CanOpenTianFu(id), open) << id;
    EXPECT_TRUE(data->tianfuModel->ContainType(1));
    EXPECT_FALSE(data->tianfuModel->ContainType(5));
}

TEST_F(ProgressTest, OffersOfADay) {
    ShopDataVo& shops = *data->shopDataVo;
    const char* const SHOPS =
        R"({"pd":1052,"hadBuys":[4,4,5],"jinbiShop":[1],"zuanshiShop":[],"wujingShop":[2],"jjcShop":[],"tzShop":[],"yzShop":[],"zyShop":[8],
        "jinbiShuaXin":0,"zuanshiShuaXin":0,"wujingShuaXin":3,"jjShuaXin":0,"tzShuaXin":0,"yzShuaXin":0,"zyShuaXin":6,"flashTime":1})";
    Receive(Message(SHOPS));
    EXPECT_EQ(shops.zyShop->Count(), 1);
    // Without its key the zyShop list is emptied, while the number zyShuaXin keeps its earlier 6.
    Receive(Message(SHOPS, R"({"zyShop":"-","zyShuaXin":"-"})"));
    EXPECT_EQ(shops.zyShop->Count(), 0);
    EXPECT_EQ(shops.zyShuaXin, 6);
    EXPECT_EQ(shops.wujinShuaXin, 3);
    EXPECT_EQ(shops.HadBuyNum(4), 2);

    // The 312 sent under b is expected as 12 in showNumLQ, and the 2 in list c marks reward 2 as
    // taken.
    Receive(Opcodes::RESPONSE_GUANGGAO, R"("a":5,"b":312,"c":[2],"d":[],"e":2)");
    EXPECT_EQ(data->guangGaoModel->showNumLQ, 12);
    EXPECT_FALSE(data->guangGaoModel->CouldGuanYing());
    EXPECT_TRUE(data->guangGaoModel->GetFiHadLingQu(2));
}

TEST_F(ProgressTest, TheBattlePassStartsOverEveryThirtyDays) {
    const int64_t day = 24 * 3600 * 1000, start = 1600000000000;
    // The start moves on in whole rounds of 30 days: day 61 lies in the round that began on day
    // 60, and day 29 still in the first. A clock before the start gives the first round, not a
    // negative one. The days are out of order, so a later round must not linger when the next
    // message comes.
    for (auto [days, round] : {std::pair(0, 0), {61, 60}, {29, 0}, {30, 30}, {-10, 0}}) {
        Now(start + days * day);
        Receive(
            3006,
            R"("startTime":1600000000000,"nowTime":0,"nowDay":2,"pay":true,"als":[{"id":1,"num":2,"param":0,"lqNum":1}])");
        EXPECT_EQ(data->zhanLingModel->nowStartTime, start + round * day) << days;
        EXPECT_EQ(data->zhanLingModel->nowEndTime, start + (round + 20) * day);
        // The end and the disappearance are counted from the start of the current round, 20 and
        // 250 days after it, so they move along with it.
        EXPECT_EQ(data->zhanLingModel->nowDisapearTime, start + (round + 250) * day);
    }
    EXPECT_EQ(data->zhanLingModel->GetActive(1)->lingqu, 1);
}

TEST_F(ProgressTest, SkinsMergeByHero) {
    PiFuModel& skins = *data->pifuModel;
    Receive(Opcodes::RESPONSE_HERO_PIFU, R"("pifus":[{"a":1,"b":[5]},{"a":2,"b":[6]}])");
    // The new list replaces hero 1's skins, so 5 is gone, but hero 2 is not named and keeps his.
    Receive(Opcodes::RESPONSE_HERO_PIFU, R"("pifus":[{"a":1,"b":[7]}])");
    EXPECT_TRUE(skins.OwnedPiFu(1, 7));
    EXPECT_FALSE(skins.OwnedPiFu(1, 5));
    EXPECT_TRUE(skins.OwnedPiFu(2, 6));
    EXPECT_FALSE(skins.OwnedPiFu(3, 6));
}
