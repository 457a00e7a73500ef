/*
 * Spreads one row of bag data over its six cells, in the order of the data.
 */
#include "client/bag/package/PackageBar.h"

#include "client/bag/package/PackageCell.h"
#include "client/model/EquipVo.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void PackageBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    int place = 0;
    for (const Ref<PackageCell>& cell : {cell1, cell2, cell3, cell4, cell5, cell6}) {
        // The thing is tried as both types, and the one that does not fit reaches the cell as
        // null.
        Value thing = GridRows::At(data, place++);
        cell->Create(thing.As<EquipVo>(), thing.As<PackageVo>());
    }
}
