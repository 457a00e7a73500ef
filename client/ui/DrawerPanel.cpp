/*
 * Announces through CloseMainBtns that a drawer panel has ended.
 */
#include "client/ui/DrawerPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"

void DrawerPanel::Remove() { Events().CallEvent(GameEventTypeDefine::CloseMainBtns, this); }
