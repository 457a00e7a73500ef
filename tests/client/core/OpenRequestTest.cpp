/*
 * Follows a request from Open until it is closed, refused, timed out or lost with the link, and
 * checks whether the callback given to Open runs. The callbacks destroy a TipsPanel, so a call
 * shows as a Ref that has turned false. Refusals carry just the packet number, so the order in
 * which packets are sent and requests opened decides who is freed.
 */
#include "client/core/OpenRequest.h"
#include "client/net/Opcodes.h"

#include "client/model/DataPool.h"
#include "client/net/RolePackets.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/Refusal.h"
#include "client/ui/popups/TipsPanel.h"
#include "tests/PlayerTest.h"

namespace {
class OpenRequestTest : public PlayerTest {
public:
    /// Goes when it is called.
    static Ref<TipsPanel> Owner() {
        Ref<TipsPanel> owner = Make<TipsPanel>(Panels().center);
        owner->waitTime = 1000;
        return owner;
    }
    static Callback<void(Value)> Goes(const Ref<TipsPanel>& owner) {
        return Bind(owner.Get(), &TipsPanel::DestroyPanel);
    }
};
}

TEST_F(OpenRequestTest, ALateAnswerBlocksWhateverTheServersClockDoes) {
    Data().SetServerTime(1700000000000);
    OpenRequest claim;
    EXPECT_TRUE(claim.TryOpen());
    EXPECT_FALSE(claim.TryOpen());
    // The server's clock jumps back by 10^11 ms, over three years, yet the limit still falls
    // between 14.9 and 15.1 seconds, so it has to be measured in time passed.
    Data().SetServerTime(1600000000000);
    Seconds(14.9f);
    EXPECT_TRUE(claim.IsOpen());
    Seconds(0.2f);
    EXPECT_TRUE(claim.TryOpen());
    claim.Close();
    EXPECT_TRUE(claim.TryOpen());
}

TEST_F(OpenRequestTest, ARefusalFreesTheOldestOfItsNumberThatStillWaits) {
    Ref<TipsPanel> owner = Owner();
    OpenRequest answered, reading, claiming, deleting, opening;
    for (OpenRequest* request : {&answered, &reading}) {
        // Here the request opens before its packet is sent, further down after it. Both orders
        // within one frame must pair the two.
        request->Open(request == &reading ? Goes(owner) : nullptr);
        Send<EmailPacket>(EmailPacket::READ, 7);
        Frames();
    }
    opening.Open();
    Send<XinYunBoxPacket>();
    Frames();
    for (OpenRequest* request : {&claiming, &deleting}) {  // of one frame
        Send<EmailPacket>(EmailPacket::GetReward, 7);
        request->Open();
    }
    Frames();
    // A success of the same feature frees nobody, as it does not say which request it answers.
    Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, R"("a":1,"b":0,"c":"1|0|5","d":29)");
    EXPECT_TRUE(reading.IsOpen()) << "that was a reward";
    EXPECT_TRUE(owner);

    // With the first one closed, the oldest still waiting is "reading", then "claiming", then
    // "deleting".
    answered.Close();
    Refuse(Opcodes::REQUEST_EMAIL);
    EXPECT_FALSE(reading.IsOpen());
    EXPECT_FALSE(owner) << "it was called";
    EXPECT_TRUE(opening.IsOpen());
    EXPECT_TRUE(claiming.IsOpen());
    Refuse(Opcodes::REQUEST_EMAIL);
    EXPECT_FALSE(claiming.IsOpen());
    EXPECT_TRUE(deleting.IsOpen());
    // A refusal of another number must pass by the one that waits.
    Refuse(Opcodes::REQUEST_CHAT);
    EXPECT_TRUE(deleting.IsOpen());
    Refuse(Opcodes::REQUEST_EMAIL);
    EXPECT_FALSE(deleting.IsOpen());
    EXPECT_TRUE(opening.IsOpen());
}

TEST_F(OpenRequestTest, AnAnsweredRequestCallsNobody) {
    Ref<TipsPanel> owner = Owner();
    OpenRequest request;
    request.Open(Goes(owner));
    Seconds(2);
    request.Close();
    // 2 + 15 seconds exceed the limit counted from Open, so a callback that outlived Close would
    // show here.
    Seconds(15);
    EXPECT_TRUE(owner);
    request.Open(Goes(owner));
    Seconds(15.1f);
    EXPECT_FALSE(owner) << "its answer was lost";
}

TEST_F(OpenRequestTest, WhatWentDownWithTheLinkIsToldOnceTheNextLoginIs) {
    Ref<TipsPanel> lost = Owner(), answered = Owner(), unsent = Owner();
    OpenRequest losing, answering, sending;
    losing.Open(Goes(lost));
    answering.Open(Goes(answered));
    GameMain::instance->LinkAgain({});
    EXPECT_FALSE(losing.IsOpen()) << "nothing will answer it";
    answering.Close();
    // Longer than the patience of 15 seconds, so the timeout must not bring the callback forward
    // either.
    Seconds(16);
    EXPECT_TRUE(lost) << "the player's data is not there yet";
    LetSandboxAnswer();
    GameMain::instance->LinkAgain({});
    // Opened after the old link was given up and before the new one stands, so it shares the fate
    // of the lost one.
    sending.Open(Goes(unsent));
    game.Await("a new link", [] { return Data().loadfinished; });
    Frames(2);
    EXPECT_FALSE(lost);
    EXPECT_FALSE(unsent) << "there was no link yet";
    EXPECT_TRUE(answered);
}

TEST_F(OpenRequestTest, NewsAreNoRefusal) {
    // The kind alone does not decide: 26 with 3 is news and with 0 a refusal, 12 with 4 is news
    // and with 1 a refusal.
    const struct {
        int kind, param;
        bool refused;
    } results[] = {{1, 0, false}, {17, 1, true},  {26, 3, false}, {26, 0, true}, {12, 4, false},
                   {12, 1, true}, {18, 0, false}, {14, 1, false}, {27, 0, true}};
    for (const auto& [kind, param, refused] : results) {
        Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE, FillMarks(R"("a":^1,"b":^2,"c":"","d":290)", {kind, param}));
        EXPECT_EQ(WasRefused(290), refused) << kind << " " << param;
        EXPECT_FALSE(WasRefused(291));
    }
}
