/*
 * Fills five cells from a bag row and opens the card of the clicked one. The tab is held weakly
 * and asked for its hero at the click, so a change of hero needs no new row; a tab that is gone
 * gives none.
 */
#include "client/equip/cells/HeroEquipBar.h"

#include "client/equip/cells/EquipCell.h"
#include "client/equip/wearing/HeroPanelEquipComponent.h"
#include "client/model/EquipVo.h"
#include "client/ui/lists/GridRows.h"

void HeroEquipBar::OnStart() {
    for (const auto& cell : {equip1, equip2, equip3, equip4, equip5})
        OnClick(Bind(this, &HeroEquipBar::BtnClick), cell->GetNode());
}

void HeroEquipBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    objList = row;
    nowHeroPanel = GridRows::At(row, Columns).As<HeroPanelEquipComponent>();
    FillCells<EquipVo>(row, {equip1, equip2, equip3, equip4, equip5});
}

void HeroEquipBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    Ref<HeroPanelEquipComponent> tab = nowHeroPanel.Lock();
    if (Ref<EquipCell> cell = clicked->Get<EquipCell>()) cell->OpenCard(tab ? tab->nowHero : nullptr);
}
