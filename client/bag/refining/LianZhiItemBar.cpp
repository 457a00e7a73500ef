/*
 * Spreads one row of list data over five material cells, asking GridRows for places 0 to 4 in the
 * order of the cells.
 */
#include "client/bag/refining/LianZhiItemBar.h"

#include "client/bag/refining/PackageItem.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void LianZhiItemBar::Create(Value data) {
    SelfScrollBar::Create(data);
    int place = 0;
    for (const Ref<PackageItem>& cell : {cell1, cell2, cell3, cell4, cell5})
        cell->Create(GridRows::At(data, place++).As<PackageVo>());
}
