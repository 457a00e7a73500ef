#pragma once

#include "engine/prelude.h"

class BattleModel;
class TeamBattles;

/// Plays the up to three battles of a fight between teams, one battle screen after the other. The panel that listens
/// keeps the count, which begins as `Over`.
class FightSeries {
public:
    static constexpr int Over = 2;

    /// Starts the first battle. False when a battle screen is open already, or there is no battle.
    static bool Begin(Ref<TeamBattles> fight, int& battlePlayIndex);
    /// For `PnClose`: starts the next battle when `closed` is the battle screen. Nothing follows one that is missing.
    static void Continue(Ref<TeamBattles> fight, int& battlePlayIndex, Value closed);

private:
    static bool Play(Ref<BattleModel> battle, int round);
};
