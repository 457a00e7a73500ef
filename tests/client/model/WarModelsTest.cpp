/*
 * Feeds war models with hand-written server messages and checks the state they leave behind. Each
 * test sends JSON through Receive, or straight to UpdateBiWu for the one model made by hand, and
 * then reads matches, scores, times or chat channels from the models. References taken before a
 * later message are kept on purpose, since they show whether an object is patched in place or
 * replaced. Tests that depend on time set the clock with Now before the message arrives.
 */
#include "client/config/StaticStringPool.h"
#include "client/model/ChatModel.h"
#include "client/model/JjcModel.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanMingRenTangVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/XueZhanModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/UIManager.h"
#include "engine/script/Scripts.h"
#include "tests/client/config/Filled.h"
#include "tests/client/model/Messages.h"
#include "tests/client/model/ModelTest.h"

#include <chrono>

namespace {
using WarModelsTest = ModelTest;

/// Midnight of a day in UTC+8, where the servers stand.
int64_t Date(int year, int month, int day) {
    using namespace std::chrono;
    // sys_days counts from midnight UTC, and midnight in UTC+8 comes eight hours earlier.
    // Date(2023, 3, 10) is therefore 16:00 UTC on 9 March.
    return duration_cast<milliseconds>(sys_days(std::chrono::year(year) / month / day).time_since_epoch() - hours(8))
        .count();
}
}

TEST_F(WarModelsTest, KnockoutRoundsArePatchedOrSentWhole) {
    XueZhanModel& war = *data->xueZhanModel;
    auto send = [&](const std::string& keys) { Receive(Messages::Make(Opcodes::RESPONSE_XUEZHAN_BIWU, keys)); };
    send(
        R"({"operate":1,"biwu16":[{"i":5,"jx1":[1],"jx2":[2]},{"i":3}],"hd":true,"biwu2":{"c":"Ann"},"winIds":["A","B","A","A"]})");
    // Held across the next message, so the checks on winId and the lists also prove that the match
    // of index 5 is patched in place.
    Ref<XueZhanBiWuVo> match = war.GetBiWuVo(16, 5);
    send(
        R"({"operate":2,"biwu16":[{"i":5,"j":"A","jx2":[7,7]},{"i":4}],"hd":false,"biwu2":{"c":"Bob"},"winIds":["A","B","A","A"]})");
    EXPECT_EQ(match->winId, "A");
    // One entry on each side remains. Had the second message's jx2 of [7,7] been taken over by
    // itself, the sum would be 3.
    EXPECT_EQ(match->jx1->Count() + match->jx2->Count(), 2) << "one side alone is not told";
    // Operate 2 merges by index: 5 is patched, 3 stays although the message leaves it out, and 4
    // is appended, which makes three.
    EXPECT_EQ(war.biwu16->Count(), 3);
    EXPECT_EQ(war.biwu16->Last()->index, 4);
    // The round of 2 holds a single match, so the index 99 does not matter. Ann stays although the
    // second message, with hd false, names Bob.
    EXPECT_EQ(war.GetBiWuVo(2, 99)->roleName1, "Ann");
    EXPECT_FALSE(war.GetBiWuVo(64, 5));
    EXPECT_FALSE(war.GetBiWuVo(32, 5));
    // Counts the unbroken run at the end of winIds. In A, B, A, A the last two belong to A, so its
    // earlier win is left out and B gets 0.
    EXPECT_EQ(war.GetLastWinNum("A"), 2);
    EXPECT_EQ(war.GetLastWinNum("B"), 0);

    // Operate 1 replaces everything, so a message without lists empties them. The final match
    // turns blank but is still an object that can be read.
    send(R"({"operate":1})");
    EXPECT_EQ(war.biwu16->Count(), 0);
    EXPECT_EQ(war.biwu2->roleName1, "");
    EXPECT_EQ(war.GetLastWinNum("A"), 0);
    EXPECT_EQ(war.battleTime, 10) << "the standing comes with another message";

    // Unlike the model above, this one takes operate 2 as a whole list: index 2 replaces index 1
    // instead of joining it.
    Ref<XueZhanQuanMingModel> whole = New<XueZhanQuanMingModel>();
    for (int index : {1, 2})
        whole->UpdateBiWu(Messages::Make(Opcodes::RESPONSE_XUEZHAN_QUANMING,
                                         R"({"operate":2,"biwu8":[{"i":)" + std::to_string(index) + "}]}"));
    EXPECT_EQ(whole->biwu8->Count(), 1);
}

TEST_F(WarModelsTest, ThePlaneWarsCalendar) {
    // Sign-up starts on the 26th, and the anchor is midnight of the last day of that same month.
    // Before the 26th the running war is last month's: 10 March 2023 gives 26 and 28 February, and
    // 2 January 2024 reaches back into December. The pair around 26 May pins the switch to the
    // millisecond.
    const struct {
        int64_t now;
        int day;
        int64_t signUp, anchor;
    } CASES[] = {
        {Date(2023, 3, 10), 10, Date(2023, 2, 26), Date(2023, 2, 28)},
        {Date(2024, 3, 10), 10, Date(2024, 2, 26), Date(2024, 2, 29)},
        {Date(2023, 3, 27), 27, Date(2023, 3, 26), Date(2023, 3, 31)},
        {Date(2023, 5, 26) - 1, 25, Date(2023, 4, 26), Date(2023, 4, 30)},
        {Date(2023, 5, 26), 26, Date(2023, 5, 26), Date(2023, 5, 31)},
        {Date(2023, 1, 31), 31, Date(2023, 1, 26), Date(2023, 1, 31)},  // no 31st of February
        {Date(2023, 12, 30), 30, Date(2023, 12, 26), Date(2023, 12, 31)},
        {Date(2024, 1, 2), 2, Date(2023, 12, 26), Date(2023, 12, 31)},
    };
    WeiMianZhanModel& war = *data->weiMianZhanModel;
    for (const auto& c : CASES) {
        // The message carries just the day of the month, so month and year have to come from the
        // clock, which must be set first.
        Now(c.now);
        Receive(Messages::Make(Opcodes::RESPONSE_WEIMIANZHAN_DATA, R"({"r":)" + std::to_string(c.day) + "}"));
        EXPECT_EQ(war.baomingStartTime, c.signUp) << c.now;
        EXPECT_EQ(war.day1Time, c.anchor) << c.now;
    }
    // The model still holds the last case, anchored at 31 December 2023. Fifteen days on is 15
    // January, and the end lies 26 days after the anchor.
    EXPECT_EQ(war.day1Time + war.startTime1, Date(2024, 1, 15));
    EXPECT_EQ(war.day1Time + war.startTime7, Date(2024, 1, 25) + 20 * 3600000);
    EXPECT_EQ(war.day1Time + war.endTime, Date(2024, 1, 26));
}

TEST_F(WarModelsTest, OpponentsAndScoresAreTurnedAlike) {
    WeiMianZhanModel& war = *data->weiMianZhanModel;
    // Taken before any message, so the checks below also show that this very list is refilled and
    // not swapped for another.
    Ref<List<int>> scores = war.data->jifens;
    // The same message comes twice: a list that was not cleared would hold six scores, and one
    // turned a second time would begin with 1 again.
    for (int turn = 0; turn < 2; ++turn)
        Receive(
            Messages::Make(Opcodes::RESPONSE_WEIMIANZHAN_DATA, R"({"n":[1,2,3],"w":[{"n":"A"},{"n":"B"},{"n":"C"}]})"));
    EXPECT_EQ(scores->Count(), 3);
    EXPECT_EQ(scores->At(0), 3);
    EXPECT_EQ(war.data->roles->At(0)->roleName, "C");
    EXPECT_EQ(war.data->index, 0);
}

TEST_F(WarModelsTest, FinalsAndHallOfFame) {
    WeiMianZhanModel& war = *data->weiMianZhanModel;
    Receive(Messages::Make(Opcodes::RESPONSE_WEIMIANZHAN_BIWU, R"({"operate":1,"biwuList":[{"i":17,"dws11":[6]}]})"));
    Ref<WeiMianZhanBiWuVo> match = war.GetBiWuVo(17);
    EXPECT_EQ(match->dwx11->At(0), 6);
    // Operate 2 patches the match already held, appends number 18 and moves the day on.
    Receive(Messages::Make(Opcodes::RESPONSE_WEIMIANZHAN_BIWU,
                           R"({"operate":2,"biwuList":[{"i":17,"j":"A"},{"i":18}],"day":3})"));
    EXPECT_EQ(match->winId, "A");
    EXPECT_EQ(war.biwuList->Count(), 2);
    EXPECT_EQ(war.day, 3);

    Receive(Messages::Make(
        1135,
        R"({"logs":[{"a":4,"b":"w","c":{"a":"w","c":"Ann","d":[1],"g":[2],"j":[3],"m":40},"d":{"c":"Bob","f":[9]}}]})"));
    match = war.mingRenTang->GetMingRenTangBiWuVo()->At(0);
    EXPECT_EQ(match->roleName1 + match->roleName2 + match->winId, "AnnBobw");
    // Packs three lists into one number: d gives 1, g gives 2 and j gives 3, so a swapped pair
    // would show as other digits.
    EXPECT_EQ(match->dw11->At(0) * 100 + match->dwx11->At(0) * 10 + match->dwj11->At(0), 123);
    EXPECT_EQ(match->zl11, 40);
    EXPECT_EQ(match->dw23->At(0), 9);
    EXPECT_EQ(war.mingRenTang->GetBiWuVo(4), match);

    war.mingRenTang->SetFakeIndex(5);
    EXPECT_EQ(war.mingRenTang->biwuList->Count(), 1) << "until it is asked for";
    RefList<WeiMianZhanBiWuVo> matches = war.mingRenTang->GetMingRenTangBiWuVo();
    // Stops the test if the count is wrong, because the lines below read the last match.
    ASSERT_EQ(matches->Count(), 32);
    EXPECT_EQ(matches->Last()->rank, 32);
    EXPECT_EQ(matches->Last()->roleName2, "role25");
    EXPECT_EQ(matches->Last()->winId, "role1");
    EXPECT_EQ(matches->Last()->dwj23->Count(), 6);

    // 5000000000 does not fit in 32 bits, so the time must stay a 64-bit value. The second log has
    // no time but still counts as an index.
    Receive(Messages::Make(Opcodes::RESPONSE_WEIMIANZHAN_LOGTIME, R"({"logs":[{"a":1,"b":5000000000},{"a":2}]})"));
    EXPECT_EQ(war.indexs->Count(), 2);
    EXPECT_EQ(war.times->At(0), 5000000000);
}

TEST_F(WarModelsTest, TheCampsChatIsOpenWhileTheWarRuns) {
    // The war runs from 100 to 900 with both ends excluded. Camp 0 opens channel 6, camp 3 opens 7
    // and camp 4 opens 9, while camps -1 and 2 leave the channel checked closed.
    const struct {
        int camp;
        int64_t now;
        int channel;
        bool open;
    } CASES[] = {{3, 500, 7, true},   {3, 100, 7, false}, {3, 900, 7, false}, {0, 500, 6, true},
                 {-1, 500, 6, false}, {4, 500, 9, true},  {2, 500, 9, false}};
    for (const auto& c : CASES) {
        // A fresh chat model for each case, or a channel opened by an earlier one could still be
        // open.
        data->chatModel = New<ChatModel>();
        Now(c.now);
        Receive(Messages::Make(Opcodes::RESPONSE_ZHENYINGZHAN,
                               R"({"n":100,"o":900,"u":5000000000,"v":1,"b1":)" + std::to_string(c.camp) + "}"));
        EXPECT_EQ(data->chatModel->GetChannel(c.channel)->enable, c.open) << c.camp << " " << c.now;
    }
    EXPECT_EQ(data->zhenYingModel->zhenYingData->zhenying1jifen, 5000000000);
}

TEST_F(WarModelsTest, WinningRunsAreToldInTheMarquee) {
    tables->staticStringPool =
        Filled<StaticStringPool>({"dishipi0480,^1 won ^2 times", "dishipi0484,^1 cannot be stopped: ^2"});
    UIManager::instance = Node::Make("ui")->Add<UIManager>();
    std::string told;
    bool watching = false;
    Scripts::Define("tell", [&](std::span<Value> arguments) {
        told += arguments[0].ToText() + "|";
        return Value();
    });
    // Stands in for the panel lookup: while watching is set, panel 1128 counts as open, and the
    // game's node serves as the panel found.
    Scripts::Define("panelOpen", [&](std::span<Value> arguments) {
        return watching && arguments[0].Convert<int>() == 1128 ? Value(game->GetNode()) : Value();
    });
    Scripts::Run(
        "hotfix(UIManager, 'CreatePaoMaDengPanel', function(self, text) tell(text) end)"
        "hotfix(UIManager, 'GetPanelById(int)', function(self, id) return panelOpen(id) end)",
        "marquee");
    // With c 1 the text names a, with c 2 it names b. A run of 3 uses the first template and a run
    // of 12 the second. An entry with d 4 still makes one call, which is empty at the start and
    // repeats Ann's text after hers. An entry without e makes none.
    const struct {
        const char* comments;
        const char* told;
    } CASES[] = {
        {R"([{"a":"Ann","c":1,"d":4,"e":true}])", "|"},
        {R"([{"a":"Ann","b":"Bob","c":1,"d":3,"e":true},{"a":"Cid","c":1,"d":4,"e":true}])",
         "Ann won 3 times|Ann won 3 times|"},
        {R"([{"a":"Ann","b":"Bob","c":2,"d":12,"e":true},{"d":3}])", "Bob cannot be stopped: 12|"},
    };
    for (const auto& c : CASES) {
        told.clear();
        Receive(Messages::Make(Opcodes::RESPONSE_ZHENYINGZHEN_DANMU, std::string(R"({"als":)") + c.comments + "}"));
        EXPECT_EQ(told, c.told);
    }
    told.clear();
    // With the panel open nothing goes to the marquee, yet the list is filled. Its count of 2
    // covers this message alone, not the seven entries sent in total.
    watching = true;
    Receive(Messages::Make(Opcodes::RESPONSE_ZHENYINGZHEN_DANMU, R"({"als":[{"d":3,"e":true},{"d":4}]})"));
    EXPECT_EQ(told, "");
    EXPECT_EQ(data->zhenYingModel->danmuList->Count(), 2);
}
