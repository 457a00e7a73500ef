/*
 * Checks the models of timed events with the clock set to day 100: which day an event has reached,
 * which tasks call for attention, which reward windows are open and which requests the client
 * sends by itself. Tests that need task tables fill them before sending messages, since the marks
 * are worked out from table and message together. Several tests put a fresh model into data, so
 * that nothing remembered from an earlier message affects the next check.
 */
#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticActive7Pool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/PlayerKey.h"
#include "client/core/localStorage.h"
#include "client/model/Active15Model.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Model.h"
#include "client/model/Active7Vo.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/JiZiModel.h"
#include "client/model/PackageModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/net/StagePackets.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

namespace {
// Milliseconds. The type matters: 100 * DAY is 8640000000, which does not fit into 32 bits.
constexpr int64_t DAY = 24 * 3600 * 1000;

class EventModelsTest : public ModelTest {
public:
    EventModelsTest() {
        Now(100 * DAY);
        // The one known item is the one that the left-over test later puts into the bag.
        tables->staticItemPool = Filled<StaticItemPool>({Line(15, {{0, "4500005"}, {2, "5|1|1"}})});
    }
};
/// A task that opens on a day and is done at 5.
std::string TaskLine(int id, int type, int openDay) {
    // The 5 in column 2 is compared with a task's num, or with its param when the type is 19.
    return Line(8, {{0, std::to_string(id)}, {1, std::to_string(type)}, {2, "0|5"}, {7, std::to_string(openDay)}});
}
}

TEST_F(EventModelsTest, TheSevenDayEventCountsByTheClock) {
    Active7Model& event = *data->active7Model;
    EXPECT_EQ(event.OverDay(), 0) << "without a table";
    tables->staticActive7Pool = Filled<StaticActive7Pool>({TaskLine(1, 1, 1), TaskLine(2, 1, 3), TaskLine(3, 1, 7)});
    // The day is the number of whole days passed plus one, limited to 7. One millisecond short of
    // a day is still day 1, a full day is day 2, and nine days passed would be 10 but stay at 7.
    const std::pair<int64_t, int> DAYS[] = {{0, 1}, {DAY - 1, 1}, {DAY, 2}, {6 * DAY, 7}, {9 * DAY, 7}};
    for (auto [passed, day] : DAYS) {
        event.startTime = 100 * DAY - passed;
        EXPECT_EQ(event.OverDay(), day) << passed;
    }

    // Started on day 98, the event is on its third day. Task 1 is ready with 5, not with 4, and
    // not once its reward is taken. Task 2 opens on day 3 and is ready, task 3 waits for day 7,
    // and id 8 has no table row. That gives 100100.
    Receive(Messages::Make(
        1083,
        R"({"startTime":)" + std::to_string(98 * DAY) +
            R"(,"als":[{"id":1,"num":5},{"id":1,"num":4},{"id":1,"num":5,"hadGetReward":true},{"id":2,"num":9},{"id":3,"num":9},{"id":8,"num":9}]})"));
    std::string tips;
    for (const Ref<Active7Vo>& task : *event.cells) tips += task->tip ? "1" : "0";
    EXPECT_EQ(tips, "100100");
}

TEST_F(EventModelsTest, TasksCallWhenTheirRewardIsReady) {
    Ref<StaticActive15Pool> table = Filled<StaticActive15Pool>({TaskLine(1, 1, 3), TaskLine(2, 19, 3)});
    // Both tasks open on day 3, so day 2 is too early; day 15 still counts and day 16 does not.
    // Type 19 looks at param and ignores num, while type 1 does the reverse. Id 9 has no row and
    // must stay quiet rather than fail.
    const struct {
        const char* task;
        int day;
        bool tip;
    } CASES[] = {
        {R"({"id":1,"num":5})", 3, true},    {R"({"id":1,"num":5})", 2, false},
        {R"({"id":1,"num":5})", 15, true},   {R"({"id":1,"num":5})", 16, false},
        {R"({"id":1,"param":5})", 3, false}, {R"({"id":2,"param":5})", 3, true},
        {R"({"id":2,"num":5})", 3, false},   {R"({"id":1,"num":5,"hadGetReward":true})", 3, false},
        {R"({"id":9,"num":5})", 3, false},
    };
    // One table serves all three pools, so the same task can be sent to each model.
    tables->staticActive15Pool = tables->staticActive30Pool = tables->staticJiZiTaskPool = table;
    for (const auto& c : CASES) {
        // This piece also closes the JSON object, so it has to come last in the messages below.
        std::string als = std::string(R"("als":[)") + c.task + "]}", day = std::to_string(c.day);
        Receive(Messages::Make(Opcodes::RESPONSE_ACTIVE15, R"({"nowDay":)" + day + "," + als));
        EXPECT_EQ(data->active15Model->cells->At(0)->tip, c.tip) << c.task << " " << c.day;
        // The day travels under "c" here, while the other two messages call it nowDay.
        Receive(Messages::Make(Opcodes::RESPONSE_JIZI, R"({"c":)" + day + "," + als));
        EXPECT_EQ(data->jiziModel->cells->At(0)->tip, c.tip) << c.task << " " << c.day;
        Receive(Messages::Make(Opcodes::RESPONSE_ACTIVE30, R"({"nowDay":)" + day + "," + als));
        EXPECT_FALSE(data->active30Model->cells->At(0)->tip) << "only the first day calls";
    }
    // Day 20 lies past the end of both events, and each answer stops at its own length.
    data->active15Model->nowDay = data->jiziModel->nowDay = 20;
    EXPECT_EQ(data->active15Model->OverDay(), 15);
    EXPECT_EQ(data->jiziModel->OverDay(), 7);
    // Three days and one millisecond have passed and the answer is 3. This model counts whole days
    // without adding one, unlike the seven-day event, which would say 4.
    data->active30Model->startTime = 97 * DAY - 1;
    EXPECT_EQ(data->active30Model->OverDay(), 3);
}

TEST_F(EventModelsTest, DoubleRewards) {
    ActiveXueJingModel& events = *data->activeXueJingModel;
    // Each window has its own two keys, in the order of the systems.
    for (int system = 0; system < 9; ++system) {
        // System 0 uses keys a and b, system 1 uses c and d, and so on up to q and r for system 8.
        std::string start(1, static_cast<char>('a' + 2 * system)), end(1, static_cast<char>('b' + 2 * system));
        // The message names a single window, and the check below sees just that one open, so
        // windows left out of a message must close again.
        Receive(Messages::Make(
            Opcodes::RESPONSE_ACTIVEXUEJING,
            "{\"" + start + "\":" + std::to_string(99 * DAY) + ",\"" + end + "\":" + std::to_string(101 * DAY) + "}"));
        std::string open;
        // The range runs past both ends: -2 and 9 must answer no, while -1 answers yes as long as
        // some window is open.
        for (int type = -2; type < 10; ++type)
            if (events.DoubleSystem(type)) open += std::to_string(type) + " ";
        EXPECT_EQ(open, "-1 " + std::to_string(system) + " ");
    }
    // The clock stands at 100 * DAY, so the first window starts at this very moment and the second
    // ends at it. System 8 reads these two fields.
    for (auto [start, end] : {std::pair(100 * DAY, 101 * DAY), {99 * DAY, 100 * DAY}}) {
        events.bosszhanStartTime = start;
        events.bosszhanEndTime = end;
        EXPECT_FALSE(events.DoubleSystem(8)) << "neither the first nor the last moment counts";
    }
}

TEST_F(EventModelsTest, RunningEventsAreAskedForOnce) {
    // Two windows around the present: w to x spans days 99 to 101, and y to z starts at
    // millisecond 1. The text begins with the value of w, whose key is added below.
    std::string window = std::to_string(99 * DAY) + R"(,"x":)" + std::to_string(101 * DAY) + R"(,"y":1,"z":)" +
                         std::to_string(101 * DAY) + "}";
    // The second, identical message must not cause another pair of requests.
    for (int turn = 0; turn < 2; ++turn) Receive(Messages::Make(Opcodes::RESPONSE_ACTIVEXUEJING, R"({"w":)" + window));
    EXPECT_EQ(Sent(), "REQUEST_JIZI operate=1 id=0; REQUEST_BOSSHUODONG2 operate=1");
}

TEST_F(EventModelsTest, LeftOverWordsAreGivenBack) {
    Ref<PackageVo> stack = New<PackageVo>();
    stack->recordId = 4500005;
    stack->num = 3;
    Receive(Messages::Make(Opcodes::RESPONSE_ACTIVEXUEJING));
    EXPECT_EQ(Sent(), "") << "there is nothing to give";

    data->packageModel->items->Add(stack);
    // A fresh model gets the second message, so nothing remembered from the first can hold the
    // request back.
    data->activeXueJingModel = New<ActiveXueJingModel>();
    Receive(Messages::Make(Opcodes::RESPONSE_ACTIVEXUEJING));
    EXPECT_EQ(Sent({"pktId", "operate"}), "298 5");
    // Entries are joined by #, and the last number of each is the count held: 3 for the stack
    // above, 0 for the words that are not in the bag.
    EXPECT_EQ(data->jiziModel->huishouItemStr, "5|4500005|3#5|4500001|0#5|4500002|0#5|4500003|0#5|4500004|0");
}

TEST_F(EventModelsTest, TheExchangeCallsOnceADay) {
    tables->staticJiZiTaskPool = New<StaticActive15Pool>();
    // The stored text is the day on which the tip was last seen. It shows if that differs from the
    // current day: nothing stored or 2 against 3 shows it, 2 against 2 does not.
    const struct {
        const char* seen;
        int day;
        bool tip;
    } CASES[] = {{"", 2, true}, {"2", 2, false}, {"2", 3, true}};
    for (const auto& c : CASES) {
        // Stored before the message arrives, because the tip is decided while the message is
        // handled.
        localStorage::setItem(PlayerKey("jiziduihuanTip"), c.seen);
        Ref<JiZiModel> event = data->jiziModel = New<JiZiModel>();
        Receive(Messages::Make(Opcodes::RESPONSE_JIZI, R"({"c":)" + std::to_string(c.day) + R"(,"a":[1],"b":[2]})"));
        EXPECT_EQ(event->duihuanTip, c.tip) << c.seen << " " << c.day;
        // Cleared by hand, so that a second message of the same day would be caught raising it
        // again.
        event->duihuanTip = false;
        Receive(Messages::Make(Opcodes::RESPONSE_JIZI, R"({"c":)" + std::to_string(c.day) + "}"));
        EXPECT_FALSE(event->duihuanTip) << "only the first message of a day asks";
        // This message leaves out the lists, which empties the ids instead of keeping the earlier
        // ones.
        EXPECT_EQ(event->jiziIds->Count(), 0);
        Receive(Messages::Make(Opcodes::RESPONSE_JIZI, R"({"c":4})"));
        EXPECT_TRUE(event->duihuanTip) << "the game ran on into another day";
        // Day 9 is beyond the 7 at which OverDay stops, so remembering the limited day would not
        // be enough to recognise the repeat.
        Receive(Messages::Make(Opcodes::RESPONSE_JIZI, R"({"c":9})"));
        event->duihuanTip = false;
        Receive(Messages::Make(Opcodes::RESPONSE_JIZI, R"({"c":9})"));
        EXPECT_FALSE(event->duihuanTip) << "also after the last day";
    }
}

TEST_F(EventModelsTest, RebirthTasks) {
    ZhuanShenModel& rebirth = *data->zhuanShenModel;
    // The list itself is held, so the later checks through it prove that the model refills and
    // empties this same list rather than replacing it.
    RefList<Active7Vo> shown = rebirth.tasks;
    Receive(
        Messages::Make(Opcodes::RESPONSE_ZHUANSHEN, R"({"id":1,"tasks":[{"a":5,"b":2,"c":3}],"lqTasks":[{"a":6}]})"));
    EXPECT_FALSE(rebirth.init);
    EXPECT_EQ(shown->At(0)->param, 3);
    EXPECT_EQ(rebirth.GetActive(5)->num, 2);
    // Neither message carries tasks, which empties the shown list, while lqTasks survives being
    // left out. The init flag is read after both.
    Receive(Messages::Make(Opcodes::RESPONSE_ZHUANSHEN, R"({"zhuanshen":1})"));
    Receive(Messages::Make(Opcodes::RESPONSE_ZHUANSHEN, R"({"zhuanshen":0})"));
    EXPECT_TRUE(rebirth.init);
    EXPECT_EQ(shown->Count(), 0);
    EXPECT_EQ(rebirth.lqTasks->Count(), 1) << "kept while it is not sent";
}
