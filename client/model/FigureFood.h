#pragma once

#include "engine/prelude.h"

/// What a figure item gives the player's own figure, and the bond points that feeding it costs.
struct FigureFood {
    int exp = 0;
    int jiban = 0;

    NOT_FOR_SCRIPTS static FigureFood Of(int itemColor);
};
