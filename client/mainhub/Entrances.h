#pragma once

#include "engine/prelude.h"

enum class PANEL_ID : int;

/// The ways into features that the town and the daily hub have in common.
class Entrances : public Object {
public:
    static constexpr int CampWarStage = 599;

    /// The stage that must be passed before a building's panel opens; 0 for any other panel.
    static int Gate(PANEL_ID panel);
    static bool IsOpen(PANEL_ID panel);
    /// "Clear 3-12 to unlock".
    static std::string LockedText(int stage);

    /// The panel of the war's present phase: sign-up, group stage or finals.
    static void OpenCampWar();
    static void OpenCards();
};
