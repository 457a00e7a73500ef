#pragma once

#include "engine/prelude.h"

enum class PANEL_ID : int;

/// The ways into features that the town and the daily hub have in common.
class Entrances : public Object {
public:
    static constexpr int CampWarStage = 599;

    /// Whether the player has come far enough for a panel, as the table `SystemOpen` tells.
    static bool IsOpen(PANEL_ID panel);

    /// The panel of the war's present phase: sign-up, group stage or finals.
    static void OpenCampWar();
    static void OpenCards();
};
