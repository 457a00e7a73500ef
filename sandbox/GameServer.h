#pragma once

#include "engine/base/Json.h"
#include "sandbox/LocalServer.h"

#include <map>

/// Stands in for a game server. It checks the envelope of every request and answers from files: "29-1.json" holds the
/// messages for request 29 with "operate" 1, "29.json" those for any other. It computes no rules.
///
/// In a file, "$now" becomes the time in milliseconds, "$account" the login name, and "$id" the value of the request's
/// key "id". A message with the key "$rest" takes all keys that it lacks from the last one of its number. State that an
/// account was sent comes again, in order, at its next login, also after the server was started anew.
class GameServer : public Object {
public:
    GameServer(std::string folder, std::string stateFile, std::string keySalt);

    void Open(Ref<ServerSession> session);

    // Bad behaviour on demand, for tests.
    bool silent = false;
    bool full = false;  // refuses every login
    float delay = 0;    // seconds before every answer
    /// Ends all connections as if the network had gone.
    void Drop();
    /// To every player that is connected.
    void Send(const std::string& text);

    /// What arrived so far, for tests.
    Ref<List<Ref<Json>>> requests = New<List<Ref<Json>>>();
    int connections = 0;

private:
    struct Player {
        Ref<ServerSession> session;
        std::string account;
        int lastCounter = 0;
    };

    /// What an account was sent.
    struct State {
        std::vector<std::string> entry;  // at its first login since the start; the files may have changed before it
        std::vector<std::string> later;
    };

    void Take(Player& player, const std::string& text);
    /// Why the envelope is wrong; empty when it is right.
    std::string Fault(const Player& player, const Ref<Json>& request) const;
    std::string Fill(std::string text, const Player& player, const Ref<Json>& request) const;
    std::vector<std::string> Messages(const Player& player, const Ref<Json>& request, std::vector<std::string>& kept);
    void Answer(const Player& player, const Ref<Json>& request);
    void Save() const;

    std::string folder_, stateFile_, keySalt_;
    std::map<Object*, Player> players_;
    std::map<std::string, State> states_;  // by account
};
