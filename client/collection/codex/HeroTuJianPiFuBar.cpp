#include "client/collection/codex/HeroTuJianPiFuBar.h"

#include "client/collection/codex/HeroTuJianPiFuCell.h"
#include "client/config/StaticHeroPool.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void HeroTuJianPiFuBar::Create(Value row) {
    int place = 0;
    for (const Ref<HeroTuJianPiFuCell>& cell : {cell0, cell1, cell2, cell3})
        cell->Create(GridRows::At(row, place++).As<StaticHeroVo>());
}
