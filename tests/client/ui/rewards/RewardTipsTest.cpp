/*
 * Compares the two ways in which a reward text is told to the player: as toasts and as description
 * lines. Both start from the same text of entries, "type|id|count" joined by "#", but they sum and
 * word them differently.
 */
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/WeiMianZhanData.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/ui/rewards/GetRewardTips.h"
#include "tests/PlayerTest.h"

namespace {
class RewardTipsTest : public PlayerTest {
public:
    std::string Toasts(const std::string& reward) {
        // The toasts read the shared result and not an argument, so it has to be set before the
        // call.
        Data().tipData->param2 = reward;
        GetRewardTips::DropItem(false);
        return Tips();
    }
    static std::string Lines(const std::string& reward) {
        std::vector<std::string> lines;
        for (const std::string& line : *GetRewardTips::GetItemDesc(reward)) lines.push_back(line);
        return Text::Join(lines, "; ");
    }
};

TEST_F(RewardTipsTest, ToastsAndLinesSumEqualRewardsEachInTheirWay) {
    // Gold of ids 0 and 7 becomes one sum of 150. Type 25 is summed to 15 in the toast but keeps
    // two lines of 10 and 5. The last row has broken entries and unknown ids, which give no text
    // at all.
    const struct {
        const char* reward;
        const char* toasts;
        const char* lines;
    } cases[] = {
        {"1|0|100#5|4000001|2#1|7|50", "Gained Gold +150; You get Staunchweed x2", "Gold x150; Staunchweed x2"},
        {"25|1|10#25|2|5", "Gained Talent points +15", "Talent points x10; Talent points x5"},
        {"3|0|3000000000#3|0|3000000000", "Gained Diamonds +6000000000", "Diamonds x6000000000"},
        {"8|80600001|1", "Isolde (SSS) has joined you!", "Isolde (SSS) has joined you!"},
        {"2|0|5", "Gained Stamina +5", "Experience x5"},
        {"1|100##x|y|z#8|1|1#5|2|1#6|3|1#39|987654|1#99|5|1", "", ""}};
    for (auto [reward, toasts, lines] : cases) {
        EXPECT_EQ(Toasts(reward), toasts) << reward;
        EXPECT_EQ(Lines(reward), lines) << reward;
    }
}

TEST_F(RewardTipsTest, ATitleIsNamedByThePlayersSide) {
    // Without any data the title falls back to the Duskshore name; side 1 gives the Dawnshore one.
    Data().weiMianZhanModel->data = nullptr;
    EXPECT_EQ(Toasts("45|0|1"), "Obtained: Warrior of Duskshore");
    Data().weiMianZhanModel->data = New<WeiMianZhanData>();
    Data().weiMianZhanModel->data->zhenying = 1;
    EXPECT_EQ(Toasts("45|0|1#41|1|1"), "Obtained: Warrior of Dawnshore; Obtained:Crown of Dawnshore");
    EXPECT_EQ(Lines("45|0|1"), "");
}
}
