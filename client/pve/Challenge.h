#pragma once

#include "engine/prelude.h"

/// What the challenges beside the stage map have in common.
class Challenge {
public:
    static constexpr int DailyAttempts = 3;

    /// The systems of `ActiveXueJingModel::DoubleSystem`.
    static constexpr int DailyDungeons = 0;
    static constexpr int SpecialDungeons = 1;
    static constexpr int Exploration = 7;
    static constexpr int Bosses = 8;

    static bool IsDoubled(int system);
    /// "2/3".
    static std::string AttemptsText(int attempts);
    /// A count with a bonus, rounded down in single precision.
    static int64_t Raised(int64_t count, int percent);

    /// Sounds the attack and reports it under the name that the replay reports its outcome with.
    static void Begin(std::string questName);
    /// If it is open.
    static void CloseBattleScreen();
};
