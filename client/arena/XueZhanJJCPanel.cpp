/*
 * Holds the one NowBattleType that all code shares, 0 at first.
 */
#include "client/arena/XueZhanJJCPanel.h"

#include "client/prelude.h"

int XueZhanJJCPanel::NowBattleType = 0;
