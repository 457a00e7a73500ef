/*
 * Checks the arena: how rewards are summed, when its list is asked for again, and how a challenge
 * locks the rows. The sandbox is silent unless a test lets it answer, so each answer or refusal
 * comes exactly where the test puts it.
 */
#include "client/arena/ladder/ArenaLook.h"
#include "client/arena/ladder/PVPPanel.h"
#include "client/arena/ladder/PVPResultPanel.h"
#include "client/model/DataPool.h"
#include "client/model/JjcModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "tests/PlayerTest.h"

namespace {
class ArenaTest : public PlayerTest {
protected:
    // Opens the panel, forgets its first requests and then gives the sandbox a list of two
    // opponents. The list does not reach the client before a test sends it.
    void OpenArena() {
        Open<PVPPanel>();
        Sent();
        Server(
            "set(state(RESPONSE_JJC_DATA), {lastFlashTime = now(), roleList = map({'a', 'b'}, function(id) return "
            "zeros('level jjJifen zhanli', {roleId = id, roleName = id, templateId = 80000001, heroIds = {}}) end)})");
    }
};
}

TEST_F(ArenaTest, RewardsMergeByTypeAndIdIn64Bits) {
    // 100 and 50 of type 1 become 150 with the id -1, although their ids differ, while type 5
    // keeps its id 7. Twice 3000000000 no longer fits into 32 bits. Pieces with missing parts add
    // nothing.
    const std::pair<const char*, const char*> cases[] = {{"1|0|100#1|7|50#14|0|9", "1|-1|150"},
                                                         {"5|7|1#6|7|2#5|7|3", "5|7|4#6|7|2"},
                                                         {"4|0|3000000000#4|0|3000000000", "4|-4|6000000000"},
                                                         {"#3|5##", ""}};
    for (auto [given, totals] : cases) EXPECT_EQ(Reward::Join(ArenaLook::Totals(given)), totals) << given;
}

TEST_F(ArenaTest, AFightThatEndsWhileThePlayerLinksAgainIsStillWon) {
    ASSERT_GT(Data().roleVo->jjJifen, 1);
    // One point less than now, so the fight counts as won.
    Data().lastPVPJifen = Data().roleVo->jjJifen - 1;
    LetSandboxAnswer();
    GameMain::instance->LinkAgain({});
    Open<PVPResultPanel>();
    game.Await("a new link", [] { return Data().loadfinished; });
    Frames(2);
    EXPECT_TRUE(Find("PVPResultPanel/groupWin"));
    EXPECT_FALSE(Find("PVPResultPanel/groupFail"));
}

TEST_F(ArenaTest, ADueRefreshIsAskedForOnce) {
    OpenArena();
    Server("clock.advance(299)");
    Frames(10);
    EXPECT_EQ(Sent(), "");
    // Four more seconds carry the clock past the due time. With no answer coming, many frames see
    // the refresh due, and still one request goes out.
    Frames(240);
    EXPECT_EQ(Sent(), "REQUEST_JJCDATA operate=4");
    EXPECT_EQ(Shown("PVPPanel/txtFleshTime"), "00：00");
}

TEST_F(ArenaTest, AChallengeLocksAllRowsUntilTheServerAnswers) {
    OpenArena();
    Tap("PVPChallengeBar[1]/btnChallenge");
    // A plain click, as Tap would wait for the node and throw when something else takes the touch.
    ScriptDriver::Click(Find("PVPChallengeBar[2]/btnChallenge"));
    EXPECT_EQ(Sent({"operate"}), "2");
    Server("send(RESPONSE_JJC_DATA)");  // the list that the panel asked for when it opened
    ScriptDriver::Click(Find("PVPChallengeBar[2]/btnChallenge"));
    EXPECT_EQ(Sent(), "");
    // The list above did not free the rows; the refusal of the challenge does.
    Refuse(Opcodes::REQUEST_JJCDATA);
    Tap("PVPChallengeBar[2]/btnChallenge");
    EXPECT_EQ(Sent({"operate"}), "2");
}
