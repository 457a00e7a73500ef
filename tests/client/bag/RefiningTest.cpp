/*
 * Checks the stills that turn herbs into products over time. Stills sends the state of all four as
 * a server message with start times reckoned back from the server's clock, so a test can put the
 * first still at any point of its work. The tests then tap an herb or a still and compare the
 * operation, still and amount that are sent.
 */
#include "client/bag/refining/LianZhiPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/net/Opcodes.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int Herb = 4000001, OtherHerb = 4000002;

class RefiningTest : public PlayerTest {
public:
    /// The first still as given; the others have just begun with another herb.
    void Stills(int item, int units, int secondsAgo) {
        auto still = [](int id, int item, int units, int64_t start) {
            return R"({"exp":0,"id":)" + std::to_string(id) + R"(,"itemId":)" + std::to_string(item) + R"(,"num":)" +
                   std::to_string(units) + R"(,"startTime":)" + std::to_string(start) + "}";
        };
        const int64_t now = Data().GetServerTime();
        // Start times are in milliseconds, and an empty still has start time 0. The factor is
        // int64_t so that the product is reckoned in 64 bits.
        std::string stills = still(1, item, units, item ? now - secondsAgo * int64_t{1000} : 0);
        // The other three are busy with a different herb, so only the first can take Herb and each
        // expected request names still 1.
        for (int id = 2; id <= 4; ++id) stills += "," + still(id, OtherHerb, 1, now);
        Receive(Opcodes::RESPONSE_LIANZHI, R"("lianzhis":[)" + stills + "]");
    }
};

TEST_F(RefiningTest, OneTapFillsWhatHerbsAndRoomAllowAndASecondSendsNothing) {
    const struct {
        int herbs, perUnit, item, units, secondsAgo;
        // The amount is the smaller of herbs / perUnit and the room left of six: 25 / 4 gives 6,
        // but with 2 units inside only 4 fit. A cost of 0 leaves the room as the only limit and
        // must not be divided by. After 595 seconds more can be added, after 600 no longer.
        const char* sent;
        const char* tip = nullptr;
    } cases[] = {{25, 4, 0, 0, 0, "1 6"},
                 {11, 4, 0, 0, 0, "1 2"},
                 {25, 4, Herb, 2, 595, "1 4"},
                 {1, 0, 0, 0, 0, "1 6"},
                 {25, 4, Herb, 2, 600, "", "diqipi0104"},
                 {25, 4, Herb, 6, 5, "", "diqipi0104"},
                 {3, 4, 0, 0, 0, "", "diqipi0101"}};
    Open<LianZhiPanel>();
    for (auto [herbs, perUnit, item, units, secondsAgo, sent, tip] : cases) {
        Data().packageModel->GetItemByTemplateId(Herb)->num = herbs;
        Tables().staticItemPool->GetStaticDataVo(Herb)->lianzhiNum = perUnit;
        Stills(item, units, secondsAgo);
        Tap("LianZhiPanel/items0");
        EXPECT_EQ(Tips(), tip ? Tr(tip) : "") << herbs << " " << secondsAgo;
        Tap("LianZhiPanel/items0");
        EXPECT_EQ(Sent({"id", "num"}), sent) << herbs << " " << secondsAgo;
        Tips();
    }
}

TEST_F(RefiningTest, AStillAsksWhileItRunsAndIsClaimedOnceWhenDone) {
    Open<LianZhiPanel>();
    Stills(Herb, 1, 7190);
    Tap("LianZhiPanel/cell1");
    EXPECT_EQ(Question(), Tr("diqipi0103"));
    Decline();
    // One unit takes 7200 seconds and 7190 have passed, so these 600 frames bring it to its end.
    Frames(600);
    EXPECT_EQ(Shown("cell1/txtProgress"), Tr("chengjiu0012"));
    // Three taps on two different buttons all aim at the same finished still, and only one claim
    // may go out.
    for (const char* button : {"LianZhiPanel/cell1", "LianZhiPanel/cell1", "btnYiJian"}) Tap(button);
    EXPECT_EQ(Sent({"operate", "id"}), "3 1");
}

TEST_F(RefiningTest, WhatIsFinishedBeforeTheAnswerIsNotLost) {
    Open<LianZhiPanel>();
    for (auto [secondsLeft, operation] : {std::pair{60, "2 1"}, {5, "3 1"}}) {
        Stills(Herb, 1, 7200 - secondsLeft);
        Tap("LianZhiPanel/cell1");
        // The question stays open for ten seconds. With 60 left the still is running when the
        // answer comes, and operation 2 is sent; with 5 left it has finished meanwhile and must be
        // claimed with 3. The choice therefore has to be made at the answer, not at the tap.
        Seconds(10);
        Agree();
        EXPECT_EQ(Sent({"operate", "id"}), operation);
    }
}
}
