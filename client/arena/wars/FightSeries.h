#pragma once

#include "engine/prelude.h"

class BattleModel;
class BattlePanel2;
class TeamBattles;

/// Plays the up to three battles of a fight between teams, one battle screen after the other. It keeps its fight: the
/// model holds only the latest that arrived, and none after a new link.
class FightSeries {
public:
    int battlePlayIndex = 0;  // the battles begun

    /// Starts the first battle. False while a battle is on the screen, or without one.
    bool Begin(Ref<TeamBattles> fight);
    /// For `PnClose`: when the series' own screen closes after its battle, the next one follows. Nothing follows a
    /// battle that is missing, or a screen that had to make room for something else.
    void Continue(Value closed);

private:
    Ref<BattleModel> Battle();
    bool PlayNext();

    Ref<TeamBattles> fight;
    Ref<BattlePanel2> screen;  // none once the series is over
};
