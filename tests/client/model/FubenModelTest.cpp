/*
 * Checks the stage model and the two kinds of dungeon model: progress reports, stage rows replaced
 * by the server, and which dungeons are open by weekday, event window, stage or rebirth. Stage
 * messages are built from one complete sample with a few keys changed. The dungeon tests set most
 * of their inputs straight on the models in data, using numbers whose sums tell which dungeons
 * were counted.
 */
#include "client/config/StaticGameLevelPool.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/FubenModel.h"
#include "client/model/FubenTeShuModel.h"
#include "client/model/ZhuanShenModel.h"
#include "tests/Thrown.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/ModelTest.h"

namespace {
// A complete message: the handler raises an error when a key such as jianBuff is missing, so tests
// start from this and change single keys.
const char* const STAGES =
    R"({"pd":1008,"openLevel":5,"killJingYingNum":0,"guajiLevel":4,"lastGuaJiTime":9,"saodangNum":0,"attackTime":1,"jianBuff":0})";

const int64_t DAY = 24 * 3600 * 1000;

class FubenModelTest : public ModelTest {
public:
    void Send(const std::string& changes) { Receive(Message(STAGES, changes.c_str())); }
    void SendIdle(int stage) { Send("{\"guajiLevel\":" + std::to_string(stage) + "}"); }
};
}

TEST_F(FubenModelTest, MilestonesAreReportedWhenTheyAreReached) {
    // Six messages must give exactly two reports, for passing 20 and 30. Repeating 21 does not
    // report again, and ending at 40 adds nothing.
    SendIdle(11);
    SendIdle(12);
    SendIdle(21);
    SendIdle(21);
    SendIdle(31);
    SendIdle(40);
    EXPECT_EQ(reported, (std::vector<std::string>{"ReportEvent Level20,Level20 12", "ReportEvent Level30,Level30 13"}));
    // The expectation has to stand before the message that fails. A value of "-" takes the key out
    // of the sample.
    Thrown::Expect(R"(server message 1008: no key "jianBuff")");
    Send(R"({"openLevel":6,"guajiLevel":11,"jianBuff":"-"})");
    // Keys read before the failure keep their new values, so a broken message is applied in part.
    EXPECT_EQ(data->fubenModel->openLevel, 6);
    EXPECT_EQ(reported.size(), 2u);
}

TEST_F(FubenModelTest, StagesMayBeReplacedButKeepTheirStory) {
    // Builds a row for stage 3 that differs in column 2, name and story. The pairs of zeros fill
    // columns that these checks do not look at.
    auto stage = [](const char* danci, const char* name, const char* story) {
        return Line(19, {{0, "3"},
                         {2, danci},
                         {4, "0|0"},
                         {5, "0|0"},
                         {6, "0|0"},
                         {7, "0|0"},
                         {8, "0|0"},
                         {9, "0|0"},
                         {11, name},
                         {14, "1|0|5#14|0|6"},
                         {16, story}});
    };
    // Both rows share id 3, and the lookup must return the one with 4 in column 2, not the later
    // one with 1.
    tables->staticGameLevelPool =
        Filled<StaticGameLevelPool>({stage("4", "a-b-Old", "once"), stage("1", "a-b-Idle", "null")});
    Send(R"({"levels":null})");
    EXPECT_EQ(tables->staticGameLevelPool->GetStaticDataVo(3)->name, "a-b-Old");
    // The server sends a row in the same text form as the table. The new name is taken over, but
    // the story stays "once", although the new row says "twice".
    Send("{\"levels\":[\"" + stage("4", "a-b-New", "twice") + "\"]}");
    Ref<StaticGameLevelVo> row = tables->staticGameLevelPool->GetStaticDataVo(3);
    EXPECT_EQ(row->name, "a-b-New");
    EXPECT_EQ(row->juqing, "once");
    // The replacement stands at the end of the rows for this id, and the lookup finds it there.
    EXPECT_EQ(tables->staticGameLevelPool->datapool->Get(3)->Last(), row);
    Thrown::Expect(R"(server message 1008: "x" is no number)");
    Send(R"({"levels":["3,x"]})");
}

TEST_F(FubenModelTest, DailyDungeonsOpenByTheDay) {
    FubenHuoDongModel& dungeons = *data->fubenHuoDongModel;
    // Each count is a different power of two, so a sum shows exactly which dungeons were included;
    // 63 means all six.
    dungeons.jinbiTimes = 1;
    dungeons.expTimes = 2;
    dungeons.jibanTimes = 4;
    dungeons.zuanshiTimes = 8;
    dungeons.yaocaiTimes = 16;
    dungeons.xuejingshiTimes = 32;
    // The one level that is set, so a level of 5 shows that this dungeon was counted.
    dungeons.zuanshiLevel = 5;
    const int64_t now = 1600000000000;
    Now(now);
    ActiveXueJingModel& events = *data->activeXueJingModel;
    // The end stays in the future, which leaves the start time in each case to decide whether the
    // event is running.
    events.fubenOpenEndTime = now + DAY;
    // Day 1 opens everything, while days 2, 4, 5 and 7 open one dungeon each: 1, 4, 8 and 32. Days
    // 0 and 8 lie outside the week and give 0. In the last case the event began 5 ms ago, so day 4
    // gives 63 instead of 4.
    const struct {
        int week;
        int64_t allOpenFrom;
        int times, level;
    } CASES[] = {{0, now + 5, 0, 0}, {1, now + 5, 63, 5}, {2, now + 5, 1, 0}, {4, now + 5, 4, 0},
                 {5, now + 5, 8, 5}, {7, now + 5, 32, 0}, {8, now + 5, 0, 0}, {4, now - 5, 63, 5}};
    for (const auto& c : CASES) {
        dungeons.week = c.week;
        events.fubenOpenStartTime = c.allOpenFrom;
        EXPECT_EQ(dungeons.GetTodayTime(), c.times) << c.week;
        EXPECT_EQ(dungeons.GetTodayLevel(), c.level) << c.week;
    }
    EXPECT_EQ(dungeons.GetTimeByType(6), 32);
    // A type past the last dungeon gives 0 instead of an error.
    EXPECT_EQ(dungeons.GetTimeByType(7), 0);
}

TEST_F(FubenModelTest, SpecialDungeonsOpenByTheStage) {
    FubenTeShuModel& dungeons = *data->fubenTeShuModel;
    EXPECT_FALSE(dungeons.CanSaoDang());
    Receive(
        1088,
        R"("jgLevel":1,"jgTimes":1,"buyjgTimes":0,"wlLevel":2,"wlTimes":0,"buywlTimes":0,"sqLevel":4,"sqTimes":3,"buysqTimes":0)");
    // The levels 1, 2 and 4 add up like flags: stage 81 opens the first, 202 adds the 4 and 751
    // adds the 2. The stage just before each step still gives the old sum.
    for (auto [stage, level] : {std::pair(80, 0), {81, 1}, {201, 1}, {202, 5}, {750, 5}, {751, 7}}) {
        data->fubenModel->guajiLevel = stage;
        EXPECT_EQ(dungeons.getLevel(), level) << stage;
    }
    // Stage 1 is too low for any of them, but one rebirth opens them regardless: 1 + 0 + 3
    // attempts make 4.
    data->fubenModel->guajiLevel = 1;
    EXPECT_EQ(dungeons.getTodayTime(), 0);
    data->zhuanShenModel->zhuanshen = 1;
    EXPECT_EQ(dungeons.getTodayTime(), 4);
    EXPECT_TRUE(dungeons.CanSaoDang());
}
