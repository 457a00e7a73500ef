/*
 * Defines ShowInfo with an empty body, so the call changes nothing.
 */
#include "client/arena/PVPResultPanel.h"

#include "client/model/BattleModel.h"
#include "client/prelude.h"

void PVPResultPanel::ShowInfo(RefList<BattleHero>) {}
