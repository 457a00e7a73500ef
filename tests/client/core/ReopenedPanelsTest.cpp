/*
 * Runs the same two stories for two panels that sell ten draws at once: a draw is sent, the panel
 * is closed and reopened, and the button must send nothing until that draw has ended. An end is an
 * answer, a refusal, the timeout or a lost link. The fixture reads panel, button and packet number
 * from the Draw parameter, and delayStart shows whether the reveal of heroes is still held back.
 */
#include "client/core/OpenRequest.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
struct Draw {
    const char* name;
    PANEL_ID panel;
    const char* button;
    int request;
};
// GoogleTest finds this by the type of its argument, so it has to stay in the namespace of Draw.
void PrintTo(const Draw& draw, std::ostream* out) { *out << draw.name; }

/// Who closes a panel while the answer is late, and opens it again, must not pay for a second draw.
class ReopenedPanelsTest : public PlayerTest, public testing::WithParamInterface<Draw> {
public:
    ReopenedPanelsTest() { GiveVouchers(); }

    void GiveVouchers() { Server("give('5|4300033|40') state(RESPONSE_XINYUAN).c = row('XinYuanHero', 1)[1]"); }
    void OpenPanel() { Open<BasePanel>(GetParam().panel); }
    void ClosePanel() {
        Panels().Destroy(GetParam().panel);
        Seconds(1);
    }
    /// As a finger taps, whether the button takes it or not.
    bool Draws() {
        Sent();
        if (Ref<Node> button = Find(GetParam().button)) Click(button);
        Frames(2);
        return std::ranges::any_of(SentRequests(),
                                   [](const auto& sent) { return sent->Int("pktId") == GetParam().request; });
    }
    // Leaves one draw pending and the panel open. A failed ASSERT ends just this function, not the
    // test that called it.
    void DrawAndReopen() {
        OpenPanel();
        ASSERT_TRUE(Draws());
        ClosePanel();
        OpenPanel();
        EXPECT_FALSE(Draws()) << "twice";
        EXPECT_TRUE(HeroFirstGetManager::Instance()->delayStart) << "the result reveals its heroes";
    }
    void Answer() {
        Receive(Opcodes::RESPONSE_SUCCESS_PACKAGE,
                FillMarks(R"("a":1,"b":1,"c":"1|0|5","d":^1)", {GetParam().request}));
        CloseOthers();
    }
    void CloseOthers() {
        Seconds(1);
        Panels().ClearMainUpPanel(static_cast<int>(GetParam().panel));
        Seconds(1);
    }
};
}

TEST_P(ReopenedPanelsTest, TenAreNotPaidTwiceWhileTheAnswerIsLate) {
    // ClosePanel has let a second pass since the draw, so waiting for Patience again goes past the
    // limit.
    const std::pair<const char*, std::function<void()>> ends[] = {
        {"answered", [&] { Answer(); }},
        {"refused", [&] { Refuse(GetParam().request); }},
        {"never answered", [&] { Seconds(OpenRequest::Patience); }},
    };
    for (const auto& [name, end] : ends) {
        // Each round ends with an answered draw and a closed panel, so the next one starts with
        // nothing pending.
        for (bool open : {true, false}) {
            SCOPED_TRACE(std::string(name) + (open ? " to the open panel" : " to nobody"));
            DrawAndReopen();
            if (!open) ClosePanel();
            end();
            EXPECT_FALSE(HeroFirstGetManager::Instance()->delayStart);
            OpenPanel();
            EXPECT_TRUE(Draws());
            Answer();
            ClosePanel();
        }
    }
}

TEST_P(ReopenedPanelsTest, ADrawThatWentDownWithTheLinkBlocksNobody) {
    DrawAndReopen();
    LetSandboxAnswer();
    GameMain::instance->LinkAgain({});
    game.Await("a new link", [] { return Data().loadfinished; });
    AnswerLate();  // and is silent again
    // Several panels may come up one after another following a login, so they are cleared in three
    // rounds before the button is tapped.
    for (int greeting = 0; greeting < 3; ++greeting) CloseOthers();
    EXPECT_TRUE(Draws()) << "the panel stayed open";
    ClosePanel();

    LetSandboxAnswer();
    game.Enter("veteran");
    // The vouchers from the constructor went to the first player.
    GiveVouchers();
    OpenPanel();
    EXPECT_TRUE(Draws()) << "another player";
}

// The prefix is left empty on purpose, and the names from the lambda may hold just letters, digits
// and underscores.
INSTANTIATE_TEST_SUITE_P(
    , ReopenedPanelsTest,
    testing::Values(Draw{"TenCalls", PANEL_ID::ZhaoMuPanel, "btnTenRmb", Opcodes::REQUEST_CHOUJIANG},
                    Draw{"TenWishes", PANEL_ID::XinYuanPanel, "btnZhaoMuTen", Opcodes::REQUEST_XINYUAN}),
    [](const testing::TestParamInfo<Draw>& draw) { return std::string(draw.param.name); });
