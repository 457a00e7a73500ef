#pragma once

#include "client/core/constants/LanguageDefine.h"
#include "client/core/constants/PlatDefine.h"
#include "engine/prelude.h"

#include <map>
#include <set>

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
    /// The network goes away, and the game has noticed when this returns.
    void DropLink();
    /// Runs frames until that is reached; throws when it never is.
    void Await(const char* what, const std::function<bool()>& reached);

    /// Runs Lua in the sandbox and lets the game take what that sends. Gives the result as JSON text.
    std::string RunInSandbox(const std::string& lua);
    /// The requests since the last call, without heartbeats and envelopes.
    std::vector<Ref<Json>> TakeRequests();
    /// Adds a request without its envelope, unless it is a heartbeat.
    static void AddBare(std::vector<Ref<Json>>& requests, const Ref<Json>& request);
    /// The sandbox keeps all requests for tests; who counts objects has it drop them first.
    void ForgetRequests();
    /// The tips that came up since the last call.
    std::vector<std::string> TakeTips();
    /// The ids of all panels that have opened.
    const std::set<int>& OpenedPanels() const { return opened_; }
    /// The last message of each number that the game took.
    const std::map<int, std::string>& LatestMessages() const { return messages_; }

    const Ref<Sandbox> servers;

private:
    void LogIn(Greetings greetings);
    void Exchange();
    void NoteMessages();
    void NoteTips();
    void NotePanels();

    std::string account_;
    int accounts_ = 0;
    int exchanged_ = 0;  // the counter of the last request that is answered
    bool pushed_ = false;
    int requestsTaken_ = 0;
    std::vector<Ref<Node>> toasts_, panels_;  // already noted
    std::set<int> opened_;
    std::vector<std::string> tips_;
    std::map<int, std::string> messages_;
};
