#pragma once

#include "engine/prelude.h"

/// How pictures and texts show the classes that heroes fight in.
struct ClassArt {
    int type;
    const char* stem;   // in the names of its sprites
    Color duty;         // of what a new hero is good for
    Color top, bottom;  // of the class on a hero's page

    /// None for the main role and for the versatile.
    NOT_FOR_SCRIPTS static const ClassArt* Of(int type);
};
