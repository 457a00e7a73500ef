#pragma once

#include "tools/pack/Recipe.h"

/// Draws what art lists describe, in the game's one style.
class Artist {
public:
    /// Throws `std::invalid_argument` when there is no such kind of picture or a value makes no sense.
    static Art Draw(const Recipe& recipe);
};
