#pragma once

#include "client/core/EventCenter.h"

/// The events that one object listens to, until it calls `RemoveAll`; a `ListeningComponent` does so when it is
/// destroyed. A copy listens to nothing.
class Listening {
public:
    Listening() = default;
    Listening(const Listening&) {}
    Listening& operator=(const Listening&) = delete;

    /// Adding the same handler to the same event again changes nothing.
    void Add(int id, const CallBackFunctionWithObject& handler);
    void Add(std::initializer_list<int> ids, const CallBackFunctionWithObject& handler);
    void Remove(int id, const CallBackFunctionWithObject& handler);
    void RemoveAll();

private:
    std::vector<std::pair<int, CallBackFunctionWithObject>> entries;
};
