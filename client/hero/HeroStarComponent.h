#pragma once

#include "engine/prelude.h"

/// How often a hero was reborn, as a badge.
class HeroStarComponent : public Component {
public:
    CHILD Ref<Label> txtStar;

    /// None for a count below 1.
    void Create(int count);
};
