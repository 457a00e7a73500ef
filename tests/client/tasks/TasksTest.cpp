/*
 * Feeds faked server replies to the daily task, title and achievement panels, taps their buttons
 * and checks the lists, fill amounts, requests and tips that come out. A reply is usually received
 * before the panel opens, so the panel starts from known progress; a second reply then shows how
 * an open panel takes a change. The test of name cutting needs neither game nor player and calls
 * its function directly.
 */
#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/TaskVo.h"
#include "client/net/Opcodes.h"
#include "client/tasks/achievements/AchievementPreviewPanel.h"
#include "client/tasks/achievements/AchievementProgressCell.h"
#include "client/tasks/achievements/AchievementProgressPanel.h"
#include "client/tasks/achievements/TitlePanel.h"
#include "client/tasks/daily/EverydayTaskPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/PlayerTest.h"

namespace {
class TasksTest : public PlayerTest {
public:
    TasksTest() : PlayerTest("settler") {}

    /// The progress of the daily tasks by id.
    void ReceiveTasks(std::initializer_list<std::pair<int, int>> progress) {
        // Builds the inside of a JSON object without its outer braces: the pair {8, 7} becomes
        // {"taskId":8,"times":7} within the "task" array.
        std::vector<std::string> entries;
        for (auto [id, times] : progress)
            entries.push_back(R"({"taskId":)" + std::to_string(id) + R"(,"times":)" + std::to_string(times) + "}");
        Receive(Opcodes::RESPONSE_EVERYDAYTASK, R"("task":[)" + Text::Join(entries, ",") + "]");
    }
    Ref<EverydayTaskPanel> OpenTasks(std::initializer_list<std::pair<int, int>> progress) {
        ReceiveTasks(progress);
        return Open<BasePanel>(PANEL_ID::EveryDayTaskPanel)->GetNode()->GetFirstBelow<EverydayTaskPanel>();
    }

    // The member pointer picks the id field, so one helper serves tasks and titles. The data of
    // each entry has to be a T, because the cast is dereferenced unchecked.
    template <class T>
    static std::vector<int> Listed(const Ref<EndlessScrollView>& list, int T::*id) {
        std::vector<int> ids;
        for (const Ref<EndlessScrollBarVo>& entry : *list->datas) ids.push_back((*entry->data.As<T>()).*id);
        return ids;
    }
};

TEST_F(TasksTest, CompleteTasksLeadAndTheOthersKeepTheirOrder) {
    // Has to be announced before the reply that carries 150 is handled.
    ExpectProblem("no daily task 150");
    Ref<EverydayTaskPanel> tab = OpenTasks({{9, 0}, {8, 7}, {150, 0}, {2, 1}, {7, 0}, {3, 3}, {1, 0}, {1004, 35}});
    // The reply names 8 before 3, yet 3 leads among the complete ones; the unfinished 9, 2, 7, 1
    // stay in reply order. Neither 150 nor 1004 gets a row.
    EXPECT_EQ(Listed<TaskVo>(tab->scroller, &TaskVo::taskId), std::vector({3, 8, 9, 2, 7, 1}));
    EXPECT_FLOAT_EQ(tab->progress->FillAmount(), 0.35f);
}

TEST_F(TasksTest, ADoubleTapClaimsOnce) {
    Ref<EverydayTaskPanel> tab = OpenTasks({{8, 1}, {1001, 30}});
    EXPECT_EQ(tab->progress->FillAmount(), 1) << "the last chest is gone";
    // Five taps may yield just two requests: the repeated taps on btnLingQu and box0 send nothing
    // more, and box1 sends none.
    for (const char* button : {"btnLingQu", "btnLingQu", "box0", "box0", "box1"}) Tap(button);
    EXPECT_EQ(Sent(), "REQUEST_EVERYDAYTASK taskId=8; REQUEST_EVERYDAYTASK taskId=1001");
    EXPECT_EQ(Tips(), Tr("qiandao0004"));
}

TEST_F(TasksTest, WhoTapsOnAfterAClaimPressesNothingButAnotherClaim) {
    OpenTasks({{3, 3}, {8, 1}, {7, 0}});
    Tap("btnLingQu");
    // The reply drops the claimed 3, so the list changes under the finger. A btnGo tapped right
    // then must do nothing, while a claim still goes through.
    ReceiveTasks({{8, 1}, {7, 0}});
    Tap("btnGo");
    Tap("btnLingQu");
    EXPECT_EQ(Sent(), "REQUEST_EVERYDAYTASK taskId=3; REQUEST_EVERYDAYTASK taskId=8");
    ReceiveTasks({{7, 0}});
    Tap("btnGo");
    EXPECT_FALSE(IsOpen(PANEL_ID::LianZhiPanel));
    // The block on btnGo is one of time: the same tap works after half a second.
    Seconds(0.5f);
    Tap("btnGo");
    EXPECT_TRUE(IsOpen(PANEL_ID::LianZhiPanel));
}

TEST_F(TasksTest, TitlesAreListedByTheirGainAndSomeOnlyWhenOwned) {
    constexpr int Secret = 100011, OfThePlaneWar = 200001;
    Ref<TitlePanel> panel = Open<TitlePanel>();
    EXPECT_EQ(std::ranges::count(Listed(panel->scrollerTitle, &StaticTitleVo::id), Secret), 0);

    Receive(Opcodes::RESPONSE_CHENGHAO, R"("als":[100003,100011,200001,100002],"nowUseId":0)");
    std::vector<int> ids = Listed(panel->scrollerTitle, &StaticTitleVo::id);
    EXPECT_EQ(std::ranges::count(ids, OfThePlaneWar), 0);
    // Only the head of the list is compared: the three owned titles come first, in another order
    // than the reply, then unowned ones.
    ids.resize(5);
    EXPECT_EQ(ids, std::vector({100002, Secret, 100003, 100001, 100004}));
}

TEST_F(TasksTest, ARefilledPopupKeepsNothingOfTheChainBefore) {
    Receive(Opcodes::RESPONSE_CHENGJIU, R"("als":[{"id":12,"num":10,"param":0,"hadGetReward":true},
                                                  {"id":21,"num":10,"param":0,"hadGetReward":true}])");
    Ref<StaticAchievementPool> table = Tables().staticAchievementPool;
    table->GetStaticDataVo(22)->targetNum = table->GetStaticDataVo(24)->titleId = 0;
    Ref<AchievementProgressPanel> popup = Open<AchievementProgressPanel>();
    popup->Create(12);
    EXPECT_TRUE(Find("AchievementProgressPanel/imgIcon"));
    // The popup is refilled without being closed, so anything that Create fails to remove from 12
    // would still be found.
    popup->Create(21);
    Frames(2);
    EXPECT_FALSE(Find("AchievementProgressPanel/imgIcon") || Find("AchievementProgressPanel/attValues0"));
    EXPECT_EQ(Count("AchievementProgressPanel/DropItem"), 1);
    EXPECT_EQ(popup->progressCell0->imgProgress->FillAmount(), 0) << "a target of 0";
}

TEST(TitlePreview, ANameIsCutToTheRoomBesideTheTitle) {
    const std::pair<const char*, const char*> cases[] = {
        {"abcdefghijklmnopqrst", "abcdefghijklm..."},
        {"abcdefghijklm", "abcdefghijklm"},
        {"一二三四五六七八九十百千", "一二三四五六七八..."},
    };
    // The room is a width, not a number of characters: 100 holds 13 of these Latin letters or 8
    // Chinese characters before the dots, and a name that fits stays whole.
    for (auto [name, shown] : cases) EXPECT_EQ(AchievementPreviewPanel::CutName(name, 100), shown);
}
}
