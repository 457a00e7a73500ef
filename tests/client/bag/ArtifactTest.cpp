#include "client/bag/artifacts/ShenQiPanel.h"
#include "client/bag/artifacts/ShenQiTaskPanel.h"
#include "client/config/StaticShenQiLevelPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int Isolde = 80600001, Liora = 80600002;

class ArtifactTest : public PlayerTest {
public:
    ArtifactTest() : PlayerTest("relics") {}
};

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
    for (const Ref<StaticShenQiLevelVo>& row : *Tables().staticShenQiLevelPool->datapool) {
        row->costSuiPian = 100;
        row->costJiBan = 50;
    }
    Ref<ShenQiPanel> panel = Open<ShenQiPanel>(PANEL_ID::ShenQiPanel);
    for (auto [slot, player, shards, bond, sent, tip] : cases) {
        Data().shenQiModel->GetShenQi(Isolde)->level2 = slot;
        Data().roleVo->level = player;
        Data().roleVo->shenqiSuiPian = shards;
        Data().roleVo->jiban = bond;
        panel->Create(Isolde);
        Tap("shenqicell1/btnLevelUpTen");
        EXPECT_EQ(Tips(), tip ? Tr(tip) : "") << slot << " " << shards;
        Tap("shenqicell1/btnLevelUpTen");
        EXPECT_EQ(Sent({"num"}), sent) << slot << " " << shards;
        Tips();
    }
}

TEST_F(ArtifactTest, TheTasksGiveWayToTheViewOnlyWhenTheirOwnArtifactWakes) {
    Open<ShenQiTaskPanel>(PANEL_ID::ShenQiTaskPanel)->Create(Liora);
    Server("send(1095)");
    EXPECT_FALSE(IsOpen(PANEL_ID::ShenQiPanel));
    LetSandboxAnswer();
    Server("finish_unlock(state(1096).tasks)");
    Tap("btnJiHuo");
    Frames(5);
    EXPECT_TRUE(IsOpen(PANEL_ID::ShenQiPanel));
    EXPECT_FALSE(IsOpen(PANEL_ID::ShenQiTaskPanel));
}

TEST_F(ArtifactTest, ASetBonusAddsToTheHerosValues) {
    auto attackWithSlotAt = [&](int level) {
        Server("state(1095).shenqis[1].d = " + std::to_string(level) + " heroes.refresh_all()");
        return Data().heroModel->GetHeroByTemplateId(Isolde)->First()->attack;
    };
    const auto eight = attackWithSlotAt(8), nine = attackWithSlotAt(9), ten = attackWithSlotAt(10);
    EXPECT_EQ(ten - nine, nine - eight + 50);
}
}
