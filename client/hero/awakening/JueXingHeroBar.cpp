/*
 * Passes the row's data on to its five cells, once the base class has taken it.
 */
#include "client/hero/awakening/JueXingHeroBar.h"

#include "client/config/StaticJueXingPool.h"
#include "client/hero/awakening/JueXingHeroCell.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void JueXingHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    FillCells<StaticJueXingVo>(data, {cell0, cell1, cell2, cell3, cell4});
}
