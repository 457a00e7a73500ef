#pragma once

#include "engine/base/Callback.h"

#include <string>
#include <vector>

/// The phone's native side: accounts, payments, the store, sharing, ads. Other machines simulate it: the host
/// records every request, does what it can, and gives the answer of a phone on which all goes well. Tests and
/// scripted runs say otherwise.
class NativeHost {
public:
    struct Request {
        std::string type;
        std::string message;
    };

    /// The phone's one entry. The answer never comes inside the call, but in a later frame.
    static void setExternalInterfaces(const std::string& type, const std::string& message);
    /// Everybody who listens hears every answer: its code, "%%" and a parameter. Listening twice counts once.
    static void Listen(const Callback<void(std::string)>& listener);

    static constexpr int KeptRequests = 200;
    /// The latest requests, oldest first; at most `KeptRequests`.
    static const std::vector<Request>& Requests();
    /// From now on this request is answered so, in this order; an empty list answers nothing.
    static void Answer(const std::string& type, std::vector<std::string> answers);
    /// The phone tells something that nobody asked for: the player logged out, an advertisement has ended.
    static void Say(const std::string& text);

    /// Forgets everything. The engine calls it at its start.
    static void Start();
    /// Once a frame.
    static void Deliver();
};
