#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The rules of the blood war's week, up to its knockout.
class BloodWar {
public:
    static constexpr int Protected = 0;  // the states of a player
    static constexpr int AtWar = 1;
    static constexpr int ScoreForWar = 800;
    static constexpr int DailyFights = 10;
    static constexpr int FightsForChest = 5;

    /// Why no fight can begin now, as a text key; empty when one can.
    static std::string FightRefusal();
    static bool MayChangeFormation();
    /// From Friday 15:00 to the week's end.
    static bool FightsAreOver();
    /// True once a week for each word: the device keeps when it last was. `zone` is in hours.
    static bool FirstThisWeek(std::string word, int zone);
};
