#include "client/config/StaticDataPool.h"
#include "client/config/StaticStringPool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/ZuDuiModel.h"
#include "tests/client/config/Filled.h"
#include "tests/client/ui/PanelsTest.h"

/// What the player sees of a request's result. Panels are plain ones here.
class UIManagerResultsTest : public PanelsTest {
public:
    UIManagerResultsTest() {
        StaticDataPool::instance->staticStringPool =
            Filled<StaticStringPool>({"goumaijinbi0003,got ^", "dishipi0474,left ^", "dishipi0471,out",
                                      "diqipi0066,kicked off", "diqipi0067,banned", "haoyou0010,friends"});
        for (PANEL_ID id :
             {PANEL_ID::GetRewardPanel, PANEL_ID::GetRewardLightPanel, PANEL_ID::Active30RewardPanel,
              PANEL_ID::DaTiResultPanel, PANEL_ID::ZhuanShengRewardPanel, PANEL_ID::JiaYuanPetResultPanel})
            Write(id, "panel: ClipPanel BasePanel\n");
    }

    /// The panel that a result opens, none for the others.
    PANEL_ID Opened(int type, int param1, const char* param2, int request) {
        manager->told.clear();
        manager->nowId = 0;
        Ref<ResponseSuccessData> result = DataPool::instance->tipData;
        result->successType = type;
        result->param1 = param1;
        result->param2 = param2;
        result->requestId = request;
        manager->SuccessTip({});
        auto opened = static_cast<PANEL_ID>(manager->NowPanelId());
        if (opened != PANEL_ID::NONE) manager->Destroy(opened);
        return opened;
    }
};

TEST_F(UIManagerResultsTest, RewardsShowAsTheirRequestWants) {
    struct {
        int param1;
        const char* rewards;
        int request;
        PANEL_ID opened;
    } cases[] = {
        {0, "33|80000001|42", 16, PANEL_ID::Active30RewardPanel},
        {0, "5|4000001|1", 16, PANEL_ID::GetRewardLightPanel},
        {0, "6|1|1", 3, PANEL_ID::GetRewardPanel},
        {2, "1|0|5", 5, PANEL_ID::GetRewardPanel},
        {4, "1|0|5", 5, PANEL_ID::NONE},
        {3, "1|0|5", 26, PANEL_ID::GetRewardPanel},
        {10, "1|0|5", 277, PANEL_ID::GetRewardPanel},
        {1, "1|0|5", 6, PANEL_ID::NONE},
        {14, "1|0|5", 35, PANEL_ID::GetRewardPanel},
        {2, "1|0|5", 35, PANEL_ID::GetRewardLightPanel},
        {0, "1|0|5", 44, PANEL_ID::GetRewardLightPanel},
        {1, "1|0|5", 44, PANEL_ID::GetRewardPanel},
        {0, "1|0|5", 265, PANEL_ID::GetRewardPanel},
        {1, "1|0|5", 265, PANEL_ID::DaTiResultPanel},
        {0, "", 276, PANEL_ID::ZhuanShengRewardPanel},
        {8, "", 290, PANEL_ID::JiaYuanPetResultPanel},
        {7, "", 290, PANEL_ID::GetRewardPanel},
        {4, "", 298, PANEL_ID::GetRewardPanel},
        {2, "", 298, PANEL_ID::GetRewardLightPanel},
        {3, "", 298, PANEL_ID::NONE},
        {0, "", 1054, PANEL_ID::NONE},
        {0, "3|0|60", 1054, PANEL_ID::GetRewardPanel},
    };
    for (auto& expected : cases)
        EXPECT_EQ(Opened(1, expected.param1, expected.rewards, expected.request), expected.opened)
            << expected.request << " " << expected.param1;
}

TEST_F(UIManagerResultsTest, OtherResultsAreTold) {
    struct {
        int type, param1;
        const char* param2;
        std::string told;
    } cases[] = {{3, 0, "", "更改名称失败，名称重复或者存在非法字符"},
                 {3, 5, "", "更改名称成功"},
                 {10, 60, "", "购买成功,体力+60"},
                 {12, 4, "", "friends"},
                 {14, 2, "", ""},
                 {17, 1, "any text", "any text"},
                 {17, 0, "any text", ""},
                 {20, 0, "fail", "充值失败，点券不足"},
                 {21, 13, "", "left Wolves"},
                 {27, 0, "from the server", "from the server"},
                 {99, 0, "", ""}};
    DataPool::instance->zuDuiModel->junTuanInfoVo->name = "Wolves";
    for (auto& expected : cases) {
        Opened(expected.type, expected.param1, expected.param2, 0);
        EXPECT_EQ(manager->told.empty() ? "" : manager->told.back(), expected.told)
            << expected.type << " " << expected.param1;
    }
    EXPECT_EQ(Opened(2, 100, "", 0), PANEL_ID::GetRewardLightPanel);
    EXPECT_EQ(manager->told, std::vector<std::string>{"got 100"});
}

TEST_F(UIManagerResultsTest, WhoIsPutOffLineIsAskedToLeave) {
    Opened(25, 0, "", 0);
    ASSERT_EQ(manager->asked.size(), 1u);
    EXPECT_EQ(manager->asked[0].text, "kicked off");
    EXPECT_TRUE(DataPool::instance->tixiaxian);
    Opened(-1, 0, "", 0);
    EXPECT_EQ(manager->asked.back().text, "banned");
}

TEST_F(UIManagerResultsTest, LosingTheTeamClosesItsPanels) {
    Write(PANEL_ID::ZuDuiTeamPanel, "panel: ClipPanel BasePanel\n");
    manager->Create(PANEL_ID::ZuDuiTeamPanel);
    bool heard = false;
    EventCenter::instance->AddListener(1068, [&](Value) { heard = true; });
    Opened(21, 9, "", 0);
    EXPECT_FALSE(IsOpen(PANEL_ID::ZuDuiTeamPanel));
    EXPECT_TRUE(heard);
}
