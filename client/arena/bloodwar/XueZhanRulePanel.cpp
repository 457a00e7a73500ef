#include "client/arena/bloodwar/XueZhanRulePanel.h"

#include "client/prelude.h"

void XueZhanRulePanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }
