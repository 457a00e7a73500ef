/*
 * Brings the real client to its main screen against a sandbox in the same process, then empties
 * every record and silences the sandbox, so that a test starts from nothing sent and nothing
 * shown. At the end TearDown weighs the log against the pieces that the test expected.
 */
#include "tests/PlayerTest.h"

#include "client/model/DataPool.h"
#include "harness/StandIns.h"
#include "sandbox/Sandbox.h"
#include "tests/Thrown.h"

PlayerTest::PlayerTest(const std::string& situation, const HeadlessGame::Options& options) {
    game.Launch(situation, options);
    game.Enter(situation);
    Panels().ClearMainUpPanel(0);  // what greets a player
    Seconds(1);
    game.TakeRequests();
    game.TakeTips();
    NativeCalls();
    game.servers->game->silent = true;
}

void PlayerTest::TearDown() {
    // Only for a test that passed so far, as a failed one may have stopped on a half-built screen.
    if (!HasFailure()) screen_.Run();
    // Thrown checks after TearDown, so allowing the pieces here still comes in time.
    for (const std::string& piece : expected_) Thrown::Allow(piece);
    auto within = [](const std::string& piece, const std::string& line) { return line.find(piece) != line.npos; };
    for (const std::string& piece : expected_)
        if (std::ranges::none_of(problems, [&](const std::string& line) { return within(piece, line); }))
            ADD_FAILURE() << "not logged: " << piece;
    // Emptying the list also keeps the base class from printing these lines again when the test
    // has failed.
    for (const std::string& line : std::exchange(problems, {}))
        if (!StandIns::Excuses(line) &&
            std::ranges::none_of(expected_, [&](const std::string& piece) { return within(piece, line); }))
            ADD_FAILURE() << "logged: " << line;
}

void PlayerTest::Deliver(const std::vector<std::string>& messages) {
    for (const std::string& message : messages) Data().AddServerData(message);
    // Two frames let the queued messages be handled and the panels follow.
    Frames(2);
}

void PlayerTest::LetSandboxAnswer() { game.servers->game->silent = false; }

void PlayerTest::AnswerLate() {
    game.servers->game->AnswerLate();
    Server("");  // the game takes what was sent before this
    Frames();
}

void PlayerTest::Tap(const Target& target) {
    ScriptDriver::Tap(target);
    Frames(2);
}

std::string PlayerTest::Question() {
    Ref<Node> text = Find("ConfirmPanel/txtDesc");
    return text ? NodeSearch::TextOf(text) : "";
}
