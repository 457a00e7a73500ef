/*
 * Shows just the battle's outcome through the base panel; the round is not used.
 */
#include "client/planewar/WeiMianZhanProcessResultPanel.h"

#include "client/model/BattleModel.h"
#include "client/prelude.h"

void WeiMianZhanProcessResultPanel::ShowInfo(RefList<BattleHero>) {}

void WeiMianZhanProcessResultPanel::Create(Ref<BattleModel> battle, int) { ShowOutcome(battle); }
