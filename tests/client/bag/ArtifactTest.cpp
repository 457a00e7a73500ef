/*
 * Checks the artifact screens by setting the player's data and the static tables directly, tapping
 * buttons and then reading what was sent, tipped or shown. The cases within a test share one
 * player, so each case sets all the values that its outcome depends on. Tips() and Sent() hand
 * over what has gathered since they were last called, which is why they are also called just to
 * empty them between cases.
 */
#include "client/bag/artifacts/ShenQiListBar.h"
#include "client/bag/artifacts/ShenQiPanel.h"
#include "client/bag/artifacts/ShenQiTaskPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticShenQiLevelPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/config/StaticShenQiTaskPool.h"
#include "client/model/Active7Vo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int Isolde = 80600001, Liora = 80600002;

class ArtifactTest : public PlayerTest {
public:
    ArtifactTest() : PlayerTest("relics") {}
};

// The number asked for is the smallest of ten, the levels left below the player's level, the
// levels left below 200, shards / 100 and bond / 50. With slot 25, player 45, 900 shards and 300
// bond these are 10, 20, 175, 9 and 6, so 6 is sent. Where the smallest is 0 nothing is sent, and
// the tip tells which limit was met.
TEST_F(ArtifactTest, TenLevelsAreAsManyAsCapLevelAndBothMeansAllow) {
    const struct {
        int slot, player, shards, bond;
        const char* sent;
        const char* tip = nullptr;
    } cases[] = {{25, 60, 5000, 5000, "10"},
                 {25, 30, 900, 300, "5"},
                 {25, 30, 250, 300, "2"},
                 {25, 45, 900, 300, "6"},
                 {199, 250, 900, 300, "1"},
                 {25, 30, 100, 50, "1"},
                 {200, 250, 900, 300, "", "diwupi0075"},
                 {30, 30, 900, 300, "", "diwupi0076"},
                 {25, 30, 99, 300, "", "diwupi0068"},
                 {25, 30, 100, 49, "", "diwupi0078"}};
    // Each level gets the same price, so that the expected numbers follow from the cases alone and
    // not from the shipped table.
    for (const Ref<StaticShenQiLevelVo>& row : *Tables().staticShenQiLevelPool->datapool) {
        row->costSuiPian = 100;
        row->costJiBan = 50;
    }
    Ref<ShenQiPanel> panel = Open<ShenQiPanel>();
    for (auto [slot, player, shards, bond, sent, tip] : cases) {
        Data().shenQiModel->GetShenQi(Isolde)->level2 = slot;
        Data().roleVo->level = player;
        Data().roleVo->shenqiSuiPian = shards;
        Data().roleVo->jiban = bond;
        panel->Create(Isolde);
        Tap("shenqicell1/btnLevelUpTen");
        EXPECT_EQ(Tips(), tip ? Tr(tip) : "") << slot << " " << shards;
        // The second tap comes before any answer to the first and must not send a second request;
        // a repeat would show in the joined text of Sent().
        Tap("shenqicell1/btnLevelUpTen");
        EXPECT_EQ(Sent({"num"}), sent) << slot << " " << shards;
        // Drops a tip that the second tap may have raised, which would otherwise be read in the
        // next case.
        Tips();
    }
}

TEST_F(ArtifactTest, TheTasksGiveWayToTheViewOnlyWhenTheirOwnArtifactWakes) {
    Open<ShenQiTaskPanel>()->Create(Liora);
    // Artifact news that has nothing to do with finished tasks must leave the task panel in
    // charge; only the activation tapped below may bring up the other panel.
    Server("send(RESPONSE_SHENQI)");
    EXPECT_FALSE(IsOpen(PANEL_ID::ShenQiPanel));
    LetSandboxAnswer();
    Server("finish_unlock(state(RESPONSE_SHENQITASK).tasks)");
    Tap("btnJiHuo");
    Frames(5);
    EXPECT_TRUE(IsOpen(PANEL_ID::ShenQiPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::ShenQiTaskPanel));
}

TEST_F(ArtifactTest, TheStripMarksWhatCanBeDoneWithAnArtifact) {
    constexpr int NoTask = -1;
    Ref<ShenQiModel> model = Data().shenQiModel;
    const Ref<Active7Vo> lastTask = model->tasks->Last();
    // All tasks get far more progress than they need, and the last one is then set case by case,
    // so it alone decides whether the tasks are done.
    for (const Ref<Active7Vo>& task : *model->tasks) task->num = 1000000;
    const int target = Tables().staticShenQiTaskPool->GetStaticDataVo(lastTask->id)->target;
    const int price = Tables().staticShenQiPool->GetStaticDataVo(Liora)->jihuoCost;
    const int other = 80500001;  // owned, and asleep
    const struct {
        int running, done, shards, artifact;
        // While Liora's tasks run, she is ready only with both the full target and the full price;
        // one short of either keeps her at "renwuzhong", and other sleeping artifacts show no
        // mark. When the running id is Isolde, who is already awake, the sleeping one is marked as
        // if nothing ran.
        const char* mark;
    } cases[] = {{NoTask, 0, price, Isolde, "yijihuo"},           {NoTask, 0, price, other, "weijihuo"},
                 {Liora, target - 1, price, Liora, "renwuzhong"}, {Liora, target, price - 1, Liora, "renwuzhong"},
                 {Liora, target, price, Liora, "kejihuo"},        {Liora, target, price, other, ""},
                 {Isolde, target, price, other, "weijihuo"}};
    Ref<Node> row = Make("UI/ShenQiPanel/ShenQiListBar", Find("UiRoot"));
    for (const auto& c : cases) {
        model->id = c.running;
        lastTask->num = c.done;
        Data().roleVo->shenqiSuiPian = c.shards;
        Ref<ShenQiListBar> bar = row->Get<ShenQiListBar>();
        bar->Create(Tables().staticShenQiPool->GetStaticDataVo(c.artifact));
        std::string marks;
        // The names of all active marks are joined, so two marks lit at once fail as surely as a
        // wrong one.
        for (const Ref<Node>& mark : {bar->yijihuo, bar->renwuzhong, bar->weijihuo, bar->kejihuo})
            if (mark->Active()) marks += mark->Name();
        EXPECT_EQ(marks, c.mark) << c.running << " " << c.artifact;
    }
    row->Destroy();
}

TEST_F(ArtifactTest, ASetBonusAddsToTheHerosValues) {
    auto attackWithSlotAt = [&](int level) {
        Server("state(RESPONSE_SHENQI).shenqis[1].d = " + std::to_string(level) + " heroes.refresh_all()");
        return Data().heroModel->GetHeroByTemplateId(Isolde)->First()->attack;
    };
    const auto eight = attackWithSlotAt(8), nine = attackWithSlotAt(9), ten = attackWithSlotAt(10);
    // Comparing two steps cancels the ordinary gain of a level: the step from 9 to 10 must bring
    // 50 more than the step from 8 to 9, and that surplus is the bonus.
    EXPECT_EQ(ten - nine, nine - eight + 50);
}
}
