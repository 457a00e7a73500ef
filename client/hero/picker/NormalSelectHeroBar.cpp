/*
 * Passes a list row to the base class and deals its heroes out to five places.
 */
#include "client/hero/picker/NormalSelectHeroBar.h"

#include "client/hero/picker/NormalSelectHero.h"
#include "client/model/HeroVo.h"
#include "client/ui/lists/GridRows.h"

void NormalSelectHeroBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    FillCells<HeroVo>(row, {cell1, cell2, cell3, cell4, cell5});
}
