#include "client/hero/picker/NormalSelectHeroBar.h"

#include "client/hero/picker/NormalSelectHero.h"
#include "client/model/HeroVo.h"
#include "client/ui/lists/GridRows.h"

void NormalSelectHeroBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    int place = 0;
    for (const auto& cell : {cell1, cell2, cell3, cell4, cell5}) cell->Create(GridRows::At(row, place++).As<HeroVo>());
}
