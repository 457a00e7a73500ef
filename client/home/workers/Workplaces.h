#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The places for heroes in the four buildings of the player's own home. Each building has its own table and level,
/// but the house opens the places on the farm.
class Workplaces {
public:
    /// The level of the building that opens them.
    static int Level(int building);
    /// The level that opens a place.
    static int OpeningLevel(int building, int place);
    /// Whether a place that is open now has nobody.
    static bool HasFree(int building);
    /// What a hero adds to the yield of a building: 0.25 for a quarter.
    static float Bonus(int building, Ref<HeroVo> hero);
};
