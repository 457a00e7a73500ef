#pragma once

#include "engine/base/Json.h"
#include "sandbox/LocalServer.h"
#include "sandbox/Rules.h"

#include <map>

/// Stands in for a game server. It holds the connections and the clock and checks the envelope of every request; the
/// answers are those of the rules in sandbox/game (docs/sandbox.md).
class GameServer : public Object, private Rules::Host {
public:
    GameServer(const std::string& content, const std::string& storage, std::string keySalt, std::string situation);

    void Open(Ref<ServerSession> session);

    /// Runs Lua for the account that logged in last, sends what that changed, and gives its first result as JSON.
    /// Throws its error.
    std::string Run(const std::string& lua);
    /// An account goes on under another name, also while somebody plays it.
    void Rename(const std::string& account, const std::string& name);
    /// Credits a paid order. Gives "credit", "fail" or "silent".
    std::string Pay(const std::string& order);
    /// What the situation puts in the place of a file of the update server. Throws when there is no such situation.
    std::optional<std::string> WebText(const std::string& file);
    /// The sandbox's clock, in UTC milliseconds.
    int64_t Now() const override;

    /// What an account starts as that has not played yet: "new", "veteran", "veteran+review".
    std::string situation;

    // Bad behaviour on demand, for tests.
    bool silent = false;
    /// Answers what came while it is silent, which it stays.
    void AnswerLate();
    bool full = false;  // refuses every login
    float delay = 0;    // seconds before every answer
    /// Ends all connections as if the network had gone.
    void Drop();
    /// To every player that is connected.
    void Send(const std::string& text);

    /// What arrived so far, for tests.
    Ref<List<Ref<Json>>> requests = New<List<Ref<Json>>>();
    /// Requests that nothing answers, errors of the rules, damaged accounts. Each is logged too.
    std::vector<std::string> problems;
    int connections = 0;

private:
    struct Player {
        Ref<ServerSession> session;
        int lastCounter = 0;
        bool knowsClock = false;  // a request has shown that he heard of the clock's last move
    };

    void SendTo(int session, std::string text) override;
    void Report(const std::string& problem) override;
    void SetClock(int64_t utcMillis) override;

    void Take(int id, const std::string& text);
    /// Why the envelope is wrong; empty when it is right.
    std::string Fault(Player& player, const Ref<Json>& request) const;
    bool IsNow(Player& player, int keyTime) const;
    void Forget(int id);
    void TickWhileConnected();

    std::vector<std::pair<int, std::string>> unanswered_;  // sessions and their requests
    std::string keySalt_, clockFile_;
    std::vector<int64_t> clockOffsets_{0};  // from the machine's clock; the last one holds
    std::map<int, Player> players_;
    bool ticking_ = false;
    Rules rules_;
};
