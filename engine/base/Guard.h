#pragma once

#include <exception>
#include <string>

/// Logs what failed and why. To be called inside a catch block.
void LogFailure(const std::string& what);

/// Runs a callback from the engine into the client. An exception ends that callback and is logged; the program
/// goes on. `describe` names what ran and is only called after a failure. True when nothing was thrown.
template <class F, class D>
bool Guarded(F&& run, D&& describe) {
    try {
        run();
        return true;
    } catch (...) {
        LogFailure(describe());
        return false;
    }
}
