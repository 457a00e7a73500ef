/*
 * Spreads one grid row of artifacts over five hero cells and hands each the callback stored behind
 * them at index 5, after the rows at 0 to 4.
 */
#include "client/bag/artifacts/ShenQiHeroBar.h"

#include "client/bag/artifacts/ShenQiHeroCell.h"
#include "client/config/StaticShenQiPool.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void ShenQiHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    auto moveStrip = GridRows::At(data, 5).Convert<Callback<void(Value)>>();
    FillCells<StaticShenQiVo>(data, {cell0, cell1, cell2, cell3, cell4}, moveStrip);
}
