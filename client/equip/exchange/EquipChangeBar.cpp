/*
 * Deals the five entries of a row out to its cells. Within an entry the order is piece, callback,
 * list, the same order in which NormalEquipSelectPanel packs them, so both must change together.
 */
#include "client/equip/exchange/EquipChangeBar.h"

#include "client/equip/exchange/EquipChangeCell.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

void EquipChangeBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    int place = 0;
    for (const auto& cell : {equip1, equip2, equip3, equip4, equip5}) {
        Value entry = GridRows::At(row, place++);
        cell->Create(GridRows::At(entry, 0).As<EquipVo>(), GridRows::At(entry, 1).Convert<Callback<void(Value)>>(),
                     GridRows::At(entry, 2).As<EndlessScrollView>());
    }
}
