#pragma once

#include "tools/pack/Recipe.h"

#include <string>

/// Draws what art lists describe, in the game's one style.
class Artist {
public:
    /// Throws `std::invalid_argument` when there is no such kind of picture or a value makes no sense.
    static Art Draw(const Recipe& recipe);

    /// A sensible look for a picture that no list describes, from its name alone.
    static Recipe Guess(const std::string& path);
};
