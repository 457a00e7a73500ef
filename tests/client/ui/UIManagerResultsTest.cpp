/*
 * Feeds result packages to the running client and checks what the player sees of them: a panel, a
 * tip, a question, or a panel that closes. Opened() clears the panels, delivers one package and
 * reads back which panel is current. A package carries a type, a number, a text and the request it
 * answers, and the outcome can depend on several of them together.
 */
#include "client/model/DataPool.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

/// What the player sees of a request's result.
class UIManagerResultsTest : public PlayerTest {
public:
    /// The panel that a result opens, none for the others.
    PANEL_ID Opened(int type, int param1, const char* param2, int request) {
        // Without this reset a panel from the case before could still be current and be taken for
        // this result.
        Panels().ClearMainUpPanel(0);
        Panels().nowId = 0;
        // param2 goes into the JSON unescaped, so it must hold no quotes or backslashes.
        Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":)" + std::to_string(type) + R"(,"b":)" +
                                                       std::to_string(param1) + R"(,"c":")" + param2 + R"(","d":)" +
                                                       std::to_string(request));
        auto opened = static_cast<PANEL_ID>(Panels().NowPanelId());
        return opened;
    }
};

TEST_F(UIManagerResultsTest, RewardsShowAsTheirRequestWants) {
    // These run with type 1. The number counts as well as the request: 298 opens one panel for 4,
    // another for 2 and none for 3. The rewards count too: 16 opens different panels for its two
    // strings, and 1054 opens none for an empty one.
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
        {1, "1|0|5", 6, PANEL_ID::GetRewardPanel},  // the recruiting page is not open
        {1, "1|0|5", 263, PANEL_ID::NONE},
        {14, "1|0|5", 35, PANEL_ID::GetRewardPanel},
        {2, "1|0|5", 35, PANEL_ID::GetRewardLightPanel},
        {0, "1|0|5", 44, PANEL_ID::GetRewardLightPanel},
        {1, "1|0|5", 44, PANEL_ID::GetRewardPanel},
        {0, "1|0|5", 265, PANEL_ID::GetRewardPanel},
        {1, "1|0|5", 265, PANEL_ID::DaTiResultPanel},
        {0, "1|0|5", 276, PANEL_ID::ZhuanShengRewardPanel},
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
        // Empty where no tip may come. Those cases follow ones with a tip, so an old tip that
        // lingered would show.
        std::string told;
    } cases[] = {{3, 0, "", Tr("jieguo0003")},
                 {3, 5, "", Tr("jieguo0004")},
                 {10, 60, "", Tr("jieguo0002", 60)},
                 {12, 4, "", Tr("haoyou0010")},
                 {14, 2, "", ""},
                 {17, 1, "any text", "any text"},
                 {17, 0, "any text", ""},
                 {20, 0, "fail", Tr("jieguo0009")},
                 {21, 13, "", Tr("dishipi0474", "Wolves")},
                 {27, 0, "from the server", "from the server"},
                 {99, 0, "", ""}};
    // Type 21 with 13 puts this name into its tip, so it is set before the cases run.
    Data().zuDuiModel->junTuanInfoVo->name = "Wolves";
    for (auto& expected : cases) {
        Opened(expected.type, expected.param1, expected.param2, 0);
        EXPECT_EQ(Tips(), expected.told) << expected.type << " " << expected.param1;
    }
    // Type 2 does both: it opens a panel and tells the amount.
    EXPECT_EQ(Opened(2, 100, "", 0), PANEL_ID::GetRewardLightPanel);
    EXPECT_EQ(Tips(), Tr("goumaijinbi0003", 100));
}

TEST_F(UIManagerResultsTest, WhoIsPutOffLineIsAskedToLeave) {
    Opened(25, 0, "", 0);
    EXPECT_EQ(Question(), Tr("diqipi0066"));
    EXPECT_TRUE(Data().tixiaxian);
    Opened(-1, 0, "", 0);
    // Leaves time for a question about a lost link, which would then be read here instead.
    Seconds(1);
    EXPECT_EQ(Question(), Tr("diqipi0067")) << "and not that the link was lost";
    Agree();
    EXPECT_EQ(GameMain::CurLoadLevelName, "RestartScene");
}

TEST_F(UIManagerResultsTest, LosingTheTeamClosesItsPanels) {
    Panels().Create(PANEL_ID::ZuDuiTeamPanel);
    bool heard = false;
    Events().AddListener(Opcodes::RESPONSE_GROUP_INFO, [&](Value) { heard = true; });
    ASSERT_TRUE(IsOpen(PANEL_ID::ZuDuiTeamPanel));
    // Sent directly because Opened() clears panels first, and the closing could then not be put
    // down to this result.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":21,"b":9,"c":"","d":0)");
    EXPECT_FALSE(IsOpen(PANEL_ID::ZuDuiTeamPanel));
    EXPECT_TRUE(heard);
}
