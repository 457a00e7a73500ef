#include "client/campwar/ZhenYingZhanResultPanel.h"

#include "client/model/BattleModel.h"
#include "client/prelude.h"

void ZhenYingZhanResultPanel::ShowInfo(RefList<BattleHero>) {}

void ZhenYingZhanResultPanel::Create(Ref<BattleModel> battle, int) { ShowOutcome(battle); }
