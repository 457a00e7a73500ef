#pragma once

#include "engine/prelude.h"

/// The server counts in milliseconds: lengths of time, and windows on its clock.
class ServerTime {
public:
    static constexpr int64_t Second = 1000;
    static constexpr int64_t Minute = 60 * Second;
    static constexpr int64_t Hour = 60 * Minute;
    static constexpr int64_t Day = 24 * Hour;

    /// It is now between both, neither included.
    static bool IsBetween(int64_t start, int64_t end);
};
