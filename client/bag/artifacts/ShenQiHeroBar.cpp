#include "client/bag/artifacts/ShenQiHeroBar.h"

#include "client/bag/artifacts/ShenQiHeroCell.h"
#include "client/config/StaticShenQiPool.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void ShenQiHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    auto cells = {cell0, cell1, cell2, cell3, cell4};
    auto moveStrip = GridRows::At(data, static_cast<int>(cells.size())).Convert<Callback<void(Value)>>();
    int place = 0;
    for (const Ref<ShenQiHeroCell>& cell : cells)
        cell->Create(GridRows::At(data, place++).As<StaticShenQiVo>(), moveStrip);
}
