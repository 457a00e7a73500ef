/*
 * Hands the heroes of one row to its four cells in order, cell0 first.
 */
#include "client/collection/codex/HeroTuJianPiFuBar.h"

#include "client/collection/codex/HeroTuJianPiFuCell.h"
#include "client/config/StaticHeroPool.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void HeroTuJianPiFuBar::Create(Value row) { FillCells<StaticHeroVo>(row, {cell0, cell1, cell2, cell3}); }
