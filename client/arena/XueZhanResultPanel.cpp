/*
 * Passes the battle to ShowOutcome and adds nothing of its own.
 */
#include "client/arena/XueZhanResultPanel.h"

#include "client/model/BattleModel.h"
#include "client/prelude.h"

void XueZhanResultPanel::Create(Ref<BattleModel> battle) { ShowOutcome(battle); }
