/*
 * Hands each cell the entry at its own index in the row's data.
 */
#include "client/bag/assists/ZhuZhanHeroBar.h"

#include "client/bag/assists/ZhuZhanHeroCell.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void ZhuZhanHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    for (int i = 0; i < cells->Count(); ++i) cells->At(i)->Create(GridRows::At(data, i));
}
