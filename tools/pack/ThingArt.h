#pragma once

#include "tools/pack/Recipe.h"

/// Draws who and what the game is about: people, gear, items, places.
class ThingArt {
public:
    /// Head and shoulders of `who` before the colour of the clothes.
    static Art Portrait(const Recipe& recipe);
    /// The same from head to foot, with nothing behind.
    static Art Figure(const Recipe& recipe);
    /// A `symbol`, or by `name` one of several in `among`, in a `color`, for icons that lie on a cell. `grade` adds
    /// ornaments from 4 on; `text` a word on it.
    static Art Item(const Recipe& recipe);
    /// A skill's round sign: `symbol`, `color`.
    static Art Skill(const Recipe& recipe);
    /// A landscape: `name` decides its hills and sky, `color` the time of day.
    static Art Scene(const Recipe& recipe);
    /// A tile of a landscape that passes by without an end: `part=far`, `ground` or `near`.
    static Art Strip(const Recipe& recipe);
};
