#pragma once

#include "client/core/constants/LanguageDefine.h"
#include "client/core/constants/PlatDefine.h"
#include "engine/prelude.h"
#include "engine/script/NodeSearch.h"

class Sandbox;

/// The whole game beside its sandbox in one process, on one clock that only frames move: what tours, tests and
/// benchmarks play on. The engine runs before one is made, and there is one at a time.
///
/// A request is answered in the frame after it was sent, however busy the machine is.
class HeadlessGame {
public:
    struct Options {
        LanguageDefine language = LanguageDefine::English;
        PlatDefine platform = PlatDefine::Plat_OverSeaAndroid;  // where everything sells
    };
    /// What the main screen puts before a player who logs in: comic, story, naming, offline income, reminders and the
    /// tutorial.
    enum class Greetings { Skip, Keep };

    HeadlessGame();
    ~HeadlessGame();

    /// Starts the app: its splash comes next. New accounts start in that situation of the sandbox.
    void Launch(const std::string& situation, const Options& options);
    /// Logs in as a new account in that situation of the sandbox, and waits for the main scene. Whoever plays is logged
    /// out first. Throws when the game does not get there.
    void Enter(const std::string& situation, Greetings greetings = Greetings::Skip);
    /// Logs out and in again with the same account.
    void Reenter(Greetings greetings = Greetings::Skip);

    /// Runs Lua in the sandbox and lets the game take what that sends. Gives the result as JSON text.
    std::string RunInSandbox(const std::string& lua);
    /// The requests since the last call, without heartbeats and envelopes.
    std::vector<Ref<Json>> TakeRequests();
    /// The tips that came up since the last call.
    std::vector<std::string> TakeTips();

    static NodeSearch::Conventions Conventions();

    const Ref<Sandbox> servers;

private:
    void LogIn(Greetings greetings);
    void Await(const char* what, const std::function<bool()>& reached);
    void Exchange();
    void NoteTips();
    void NoteStandIns();

    std::string account_;
    int accounts_ = 0;
    int exchanged_ = 0;  // the counter of the last request that is answered
    bool pushed_ = false;
    int requestsTaken_ = 0;
    std::vector<Ref<Node>> toasts_, panels_;  // already noted
    std::vector<std::string> tips_;
};
