/*
 * Hands the five pieces of a row to its cells, together with the list they stand in.
 */
#include "client/equip/forge/RongLianEquipSelectBar.h"

#include "client/equip/forge/RongLianEquipSelectCell.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

void RongLianEquipSelectBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    // Index 5, right behind the pieces at 0 to 4.
    Ref<EndlessScrollView> list = GridRows::At(row, Columns).As<EndlessScrollView>();
    FillCells<EquipVo>(row, {equip1, equip2, equip3, equip4, equip5}, list);
}
