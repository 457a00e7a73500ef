#pragma once

#include "engine/prelude.h"

/// The rules that the pages of the 15-day event share.
class FifteenDays {
public:
    /// The word for `IsSeenToday`.
    static inline const std::string TasksSeen = "Active15FirstLogin";

    /// The date with its hour and minute.
    static std::string TimeText(int64_t time);
    static bool HasRebate();
    /// Packs that are left to buy get a dot until the task page was opened that day.
    static void ShowPackDots(Ref<Node> daily, Ref<Node> opening);
};
