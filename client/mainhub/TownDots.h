#pragma once

#include "engine/prelude.h"

class MainDownPanel;
class MainPanel;

/// A building of the town that may have something for the player.
struct TownDot {
    void (MainPanel::*onBuilding)(Value);   // draws its dot
    void (MainDownPanel::*refresh)(Value);  // copies its flag for the dot of the town
    bool MainDownPanel::*copy;
    std::vector<int> messages;  // at which it may change

    static const std::vector<TownDot> all;
};
