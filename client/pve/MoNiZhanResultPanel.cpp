/*
 * Accepts the battle handed to it and leaves the panel unchanged.
 */
#include "client/pve/MoNiZhanResultPanel.h"

#include "client/model/BattleModel.h"
#include "client/prelude.h"

void MoNiZhanResultPanel::Create(Ref<BattleModel>) {}
