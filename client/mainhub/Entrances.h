#pragma once

#include "engine/prelude.h"

/// The ways into features that the town and the daily hub have in common.
class Entrances : public Object {
public:
    /// The panel of the war's present phase: sign-up, group stage or finals.
    static void OpenCampWar();
    static void OpenCards();
};
