#pragma once

#include <exception>
#include <string>

/// Logs what failed and why. To be called inside a catch block.
void LogFailure(const std::string& what);

/// Runs an entry from the engine into the client. An error ends that entry and is logged; the program
/// goes on. `describe` tells what ran and is only asked after a failure. True when all went well.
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
