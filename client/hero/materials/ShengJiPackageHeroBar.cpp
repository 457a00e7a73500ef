/*
 * Deals the heroes of a list row out to its five cells through `FillCells`.
 */
#include "client/hero/materials/ShengJiPackageHeroBar.h"

#include "client/hero/materials/ShengJiPackageHero.h"
#include "client/model/HeroVo.h"
#include "client/ui/lists/GridRows.h"

void ShengJiPackageHeroBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    FillCells<HeroVo>(row, {cell1, cell2, cell3, cell4, cell5});
}
