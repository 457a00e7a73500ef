/*
 * Gives the data to the base class first, then fills the five cells from the same list.
 */
#include "client/legacy/LianZhiItemBar.h"

#include "client/bag/refining/PackageItem.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void LianZhiItemBar::Create(Value data) {
    SelfScrollBar::Create(data);
    FillCells<PackageVo>(data, {cell1, cell2, cell3, cell4, cell5});
}
