#include "client/core/OpenRequest.h"

#include "client/model/DataPool.h"
#include "client/net/RolePackets.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"
#include "client/ui/popups/TipsPanel.h"
#include "tests/PlayerTest.h"

using OpenRequestTest = PlayerTest;

TEST_F(OpenRequestTest, ALostAnswerBlocksForSecondsWhateverTheServersClockDoes) {
    Data().SetServerTime(1700000000000);
    OpenRequest claim;
    EXPECT_TRUE(claim.TryOpen());
    EXPECT_FALSE(claim.TryOpen());
    Data().SetServerTime(1600000000000);
    Seconds(2.9f);
    EXPECT_TRUE(claim.IsOpen());
    Seconds(0.2f);
    EXPECT_TRUE(claim.TryOpen());
    claim.Close();
    EXPECT_TRUE(claim.TryOpen());
}

TEST_F(OpenRequestTest, ARefusalFreesTheButtonsOfItsRequestOnly) {
    Ref<TipsPanel> owner = Make<TipsPanel>(Panels().center);
    OpenRequest reading, opening;
    reading.Open(Bind(owner.Get(), &TipsPanel::DestroyPanel));
    Send<EmailPacket>(EmailPacket::READ, 7);
    Frames();
    opening.Open();
    Send<XinYunBoxPacket>();
    Receive(1004, R"("a":17,"b":1,"c":"No.","d":28)");
    EXPECT_TRUE(reading.IsOpen());
    Receive(1004, R"("a":1,"b":0,"c":"1|0|5","d":29)");
    EXPECT_TRUE(reading.IsOpen()) << "that was a reward";
    EXPECT_TRUE(owner);
    Receive(1004, R"("a":17,"b":1,"c":"No.","d":29)");
    EXPECT_FALSE(reading.IsOpen());
    EXPECT_TRUE(opening.IsOpen());
    Frames(2);
    EXPECT_FALSE(owner) << "it was called";
}

TEST_F(OpenRequestTest, AnAnsweredRequestCallsNobody) {
    Ref<TipsPanel> owner = Make<TipsPanel>(Panels().center);
    owner->waitTime = 60;
    OpenRequest request;
    request.Open(Bind(owner.Get(), &TipsPanel::DestroyPanel));
    Seconds(2);
    request.Close();
    Seconds(2);
    EXPECT_TRUE(owner);
    request.Open(Bind(owner.Get(), &TipsPanel::DestroyPanel));
    Seconds(3.1f);
    EXPECT_FALSE(owner) << "its answer was lost";
}

TEST_F(OpenRequestTest, NewsAreNoRefusal) {
    const struct {
        int kind, param;
        bool refused;
    } results[] = {{1, 0, false}, {17, 1, true},  {26, 3, false}, {26, 0, true}, {12, 4, false},
                   {12, 1, true}, {18, 0, false}, {14, 1, false}, {27, 0, true}};
    for (const auto& [kind, param, refused] : results) {
        Receive(1004, FillMarks(R"("a":^1,"b":^2,"c":"","d":290)", {kind, param}));
        EXPECT_EQ(WasRefused(290), refused) << kind << " " << param;
        EXPECT_FALSE(WasRefused(291));
    }
}
