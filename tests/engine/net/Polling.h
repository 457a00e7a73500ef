#pragma once

#include "engine/base/Object.h"
#include "engine/net/Network.h"

#include <chrono>
#include <filesystem>
#include <thread>

/// Runs frames until the condition holds; false when it does not in time. What an earlier test dropped is
/// freed first: its callbacks must not run any more.
template <class F>
bool PollUntil(F condition, double seconds = 30) {
    auto end = std::chrono::steady_clock::now() + std::chrono::duration<double>(seconds);
    while (!condition()) {
        if (std::chrono::steady_clock::now() > end) return false;
        Object::FreeUnused();
        Network::Poll();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return true;
}

inline void PollFor(double seconds) {
    PollUntil([] { return false; }, seconds);
}

/// Files and sockets that this process holds open.
inline int OpenDescriptors() {
    auto all = std::filesystem::directory_iterator("/proc/self/fd");
    return static_cast<int>(std::distance(begin(all), end(all)));
}
