#include "client/battle/BattlePanel2.h"

// TODO: replay the battle.
void BattlePanel2::Create(Ref<BattleModel>) {}
