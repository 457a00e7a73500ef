/*
 * Steps through one fight's battles, each on a new screen. `screen` doubles as the sign that a
 * series is running: `Begin` refuses while it is set, and `Continue` clears it when the series
 * stops.
 */
#include "client/arena/wars/FightSeries.h"

#include "client/battle/BattlePanel.h"
#include "client/battle/BattlePanel2.h"
#include "client/model/BattleModel.h"
#include "client/model/TeamBattles.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

bool FightSeries::Begin(Ref<TeamBattles> fight) {
    if (screen || !fight || Panels().GetPanelById(PANEL_ID::BattlePanel2)) return false;
    this->fight = fight;
    battlePlayIndex = 0;
    return PlayNext();
}

void FightSeries::Continue(Value closed) {
    if (!screen || closed.As<BattlePanel2>() != screen) return;
    // Going on takes a battle that has ended and is still the one this series handed to the
    // screen.
    BattlePanel& stage = *screen->battlePanel;
    // The screen also closes with its scene, and then there is no manager to open another.
    if (UIManager::instance && stage.HasEnded() && stage.battleModel == Battle()) PlayNext();
    else screen = nullptr;
}

/// The one that was begun last.
Ref<BattleModel> FightSeries::Battle() {
    Ref<BattleModel> battles[] = {fight->battle1, fight->battle2, fight->battle3};
    // The index counts from one; after the third battle it is 4, past the array, and null ends the
    // series.
    return battlePlayIndex <= std::ssize(battles) ? battles[battlePlayIndex - 1] : nullptr;
}

bool FightSeries::PlayNext() {
    ++battlePlayIndex;
    Ref<BattleModel> battle = Battle();
    screen = battle ? Panels().Open<BattlePanel2>() : nullptr;
    if (!screen) return false;
    screen->Create(battle);
    screen->ShowZhenYingZhanRound(battlePlayIndex);
    return true;
}
