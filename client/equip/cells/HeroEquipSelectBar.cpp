/*
 * Fills four cells from a picker row and opens the clicked one's card. The hero is read from the
 * entry after the pieces when the row is created, so another hero needs the rows to be built
 * again.
 */
#include "client/equip/cells/HeroEquipSelectBar.h"

#include "client/equip/cells/EquipCell.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/ui/lists/GridRows.h"

void HeroEquipSelectBar::OnStart() {
    EndlessScrollerBar::OnStart();
    for (const auto& cell : {equip1, equip2, equip3, equip4})
        OnClick(Bind(this, &HeroEquipSelectBar::BtnClick), cell->GetNode());
}

void HeroEquipSelectBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    objList = row;
    nowHero = GridRows::At(row, Columns).As<HeroVo>();
    FillCells<EquipVo>(row, {equip1, equip2, equip3, equip4});
}

void HeroEquipSelectBar::BtnClick(Ref<Node> clicked) {
    if (Ref<EquipCell> cell = clicked->Get<EquipCell>()) cell->OpenCard(nowHero);
}
