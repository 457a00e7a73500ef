#pragma once

#include "client/prelude.h"
#include "harness/HeadlessGame.h"
#include "harness/ScreenCheck.h"
#include "harness/ScriptDriver.h"
#include "tests/GameTest.h"
#include "tests/ServerSide.h"

/// The fixture for features: the real game with the templates, tables and texts that ship, logged in and on its main
/// screen with no panel open. The test plays the server, which is silent, and the player.
///
///     Receive(Opcodes::RESPONSE_EMAIL, R"("operate":1,"emails":[...])");
///     Open<EmailPanel>();
///     Tap("EmailCell[1]");
///     EXPECT_EQ(Sent(), "REQUEST_EMAIL operate=1 id=7");
///
/// The test fails for any warning or error in the log that it does not expect, and for what `ScreenCheck` finds.
/// Paths and wanted texts are those of `NodeSearch`. What takes from a record gives its entries joined by "; ".
class PlayerTest : public GameTest, public ServerSide {
public:
    using Target = ScriptDriver::Target;

    explicit PlayerTest(const std::string& situation = "veteran", const HeadlessGame::Options& options = {});

    // ---- the server; `Receive` and `Sent` are in ServerSide.h

    std::vector<Ref<Json>> SentRequests() override { return game.TakeRequests(); }
    /// From now on the sandbox answers, one frame after each request.
    void LetSandboxAnswer();
    /// The sandbox answers what it was asked since it fell silent, and is silent again.
    void AnswerLate();
    /// Runs Lua in the sandbox, `give("1|0|500")`, and gives its result as JSON text.
    std::string Server(const std::string& lua) { return game.RunInSandbox(lua); }

    // ---- the player

    /// With an id only for a class that has several.
    template <class P, class... Id>
    Ref<P> Open(Id... id) {
        Ref<P> panel = Panels().Open<P>(id...);
        Frames(2);
        return panel;
    }
    static bool IsOpen(PANEL_ID id) { return Panels().HadOpenPanel(static_cast<int>(id)); }
    /// Waits for the node, scrolls it into view and touches it. Throws when something else takes the touch.
    void Tap(const Target& target);
    static void Hold(const Target& target, float seconds) { ScriptDriver::Hold(target, seconds); }
    static void Write(const Target& field, const std::string& text) { ScriptDriver::Write(field, text); }
    static void Back() { ScriptDriver::Back(); }

    /// A visible node, or none.
    static Ref<Node> Find(const std::string& path) { return NodeSearch::First(path); }
    static int Count(const std::string& path) { return static_cast<int>(NodeSearch::All(path).size()); }
    /// What the labels on and below a node show, without colour marks and joined by line breaks.
    static std::string Shown(const Target& target) { return NodeSearch::TextOf(ScriptDriver::Reveal(target)); }
    /// Takes the tips since the last call.
    std::string Tips() { return Text::Join(game.TakeTips(), "; "); }
    /// The text of the open question; empty when there is none.
    static std::string Question();
    void Agree() { Tap("ConfirmPanel/btnOK"); }
    void Decline() { Tap("ConfirmPanel/btnCancel"); }

    /// A warning or an error with this piece has to be logged before the test ends, and does not fail it.
    void ExpectProblem(const std::string& piece) { expected_.push_back(piece); }

    HeadlessGame game;

protected:
    void TearDown() override;
    void Deliver(const std::vector<std::string>& messages) override;

private:
    ScreenCheck screen_;
    std::vector<std::string> expected_;
};
