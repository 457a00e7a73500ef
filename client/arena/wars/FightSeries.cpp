#include "client/arena/wars/FightSeries.h"

#include "client/battle/BattlePanel2.h"
#include "client/model/BattleModel.h"
#include "client/model/TeamBattles.h"
#include "client/prelude.h"

bool FightSeries::Begin(Ref<TeamBattles> fight, int& battlePlayIndex) {
    if (Panels().GetPanelById(PANEL_ID::BattlePanel2) || !fight || !Play(fight->battle1, 1)) return false;
    battlePlayIndex = 0;
    return true;
}

void FightSeries::Continue(Ref<TeamBattles> fight, int& battlePlayIndex, Value closed) {
    if (!closed.Is<BattlePanel2>() || battlePlayIndex >= Over) return;
    int round = ++battlePlayIndex + 1;
    // The screen also closes with its scene, and then there is no manager to open another.
    bool plays = fight && UIManager::instance && Play(round == 2 ? fight->battle2 : fight->battle3, round);
    if (!plays) battlePlayIndex = Over;
}

bool FightSeries::Play(Ref<BattleModel> battle, int round) {
    Ref<BattlePanel2> screen = battle ? Panels().Open<BattlePanel2>(PANEL_ID::BattlePanel2) : nullptr;
    if (!screen) return false;
    screen->Create(battle);
    screen->ShowZhenYingZhanRound(round);
    return true;
}
