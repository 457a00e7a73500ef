/*
 * Posts `PnClose`, with the panel itself, when it is removed.
 */
#include "client/arena/bloodwar/XueZhanRulePanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

void XueZhanRulePanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }
