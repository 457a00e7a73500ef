#pragma once

#include "engine/prelude.h"

/// The rules that the pages of the 15-day event share. It runs for 18 days; the first 15 bring tasks.
class FifteenDays {
public:
    static constexpr int64_t LengthMillis = 18LL * 24 * 3600 * 1000;

    static int64_t End();
    /// The date with its hour and minute.
    static std::string TimeText(int64_t time);
    static bool HasRebate();
    /// Packs that are left to buy get a dot until the task page was opened that day.
    static void ShowPackDots(Ref<Node> daily, Ref<Node> opening);
    static void MarkSeenToday();
};
