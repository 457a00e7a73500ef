#pragma once

#include "engine/base/Json.h"

#include <string>
#include <vector>

/// The test in the server's place. Every fixture that has a client has these words; they differ only in how far a
/// message and a request travel.
class ServerSide {
public:
    virtual ~ServerSide() = default;

    /// A message goes through the game's queue; what it changes is to be seen afterwards.
    void Receive(const std::string& message) { Deliver({message}); }
    void Receive(const Ref<Json>& message) { Deliver({message->ToText()}); }
    /// Several that arrive in the same frame.
    void Receive(std::initializer_list<std::string> messages) { Deliver(messages); }
    /// `{"pd":id, keys}`, with the keys written without their braces.
    void Receive(int id, const std::string& keys = "");
    /// A request with this number is refused, with a text for the player.
    void Refuse(int request, const std::string& text = "No.");

    /// Takes the requests since the last call: "REQUEST_EMAIL operate=1 id=7; REQUEST_RANK rankId=3". Empty texts are
    /// left out.
    std::string Sent();
    /// The same with the values of some keys alone: `Sent({"operate", "id"})` is "1 7; 2 7".
    std::string Sent(std::initializer_list<const char*> keys);
    /// The same as they are, without heartbeats and envelopes.
    virtual std::vector<Ref<Json>> SentRequests() = 0;

protected:
    virtual void Deliver(const std::vector<std::string>& messages) = 0;
};
