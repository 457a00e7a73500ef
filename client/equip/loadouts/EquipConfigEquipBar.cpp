/*
 * Fills a row of the editor's bag and opens a popup for the clicked piece. Which popup depends on
 * the page from the row's data: a taken slot brings the comparison of both pieces, a free one the
 * single view.
 */
#include "client/equip/loadouts/EquipConfigEquipBar.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/equip/cells/EquipCell.h"
#include "client/equip/loadouts/EquipConfigInfoOnePanel.h"
#include "client/equip/loadouts/EquipConfigInfoTwoPanel.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void EquipConfigEquipBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &EquipConfigEquipBar::ClickBtn), equip1, equip2, equip3, equip4, equip5);
    listening.Add(GameEventTypeDefine::ShowConfigFlyEft, Bind(this, &EquipConfigEquipBar::ShowEft));
}

void EquipConfigEquipBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    // The page stands at index 5, behind the pieces at 0 to 4.
    nowSave = GridRows::At(row, Columns).As<EquipSaveVo>();
    FillCells<EquipVo>(row, {equip1, equip2, equip3, equip4, equip5});
}

void EquipConfigEquipBar::ClickBtn(Ref<Node> clicked) {
    Ref<EquipCell> cell = clicked->Get<EquipCell>();
    // Cells without a piece do not react.
    if (!cell || !cell->staticEquipVo) return;
    cell->MarkSeen();
    // `wareType` names the slot to look in. Without a page nothing is held, and the single view
    // opens.
    if (Ref<EquipVo> held = nowSave ? nowSave->GetEquip(cell->staticEquipVo->wareType) : nullptr) {
        if (auto both = Panels().Open<EquipConfigInfoTwoPanel>()) both->Create(nowSave, held, cell->equipVo);
    } else if (auto one = Panels().Open<EquipConfigInfoOnePanel>()) {
        one->Create(nowSave, cell->equipVo);
    }
}

void EquipConfigEquipBar::ShowEft(Value) {
    // Rows that are switched off stay out of the effect.
    if (!GetNode()->Active()) return;
    for (const auto& cell : {equip1, equip2, equip3, equip4, equip5}) cell->ShowFly();
}
