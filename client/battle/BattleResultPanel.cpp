#include "client/battle/BattleResultPanel.h"

#include "client/prelude.h"

void BattleResultPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }
