/*
 * Shows one piece against a loadout page and offers either to wear it or to take it off. Create
 * stores the page and the piece before it draws; a loadout reply looks the piece up again by its
 * index and redraws. Those two buttons go to the loadout editor, other clicks to the shared
 * controls.
 */
#include "client/equip/loadouts/EquipConfigInfoOnePanel.h"

#include "client/equip/EquipRules.h"
#include "client/equip/loadouts/EquipConfigInfoOneCell.h"
#include "client/equip/loadouts/EquipConfigInfoPanel.h"
#include "client/equip/popups/EquipControls.h"
#include "client/model/DataPool.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void EquipConfigInfoOnePanel::SuperAwake() {
    EquipSinglePopup::SuperAwake();
    listening.Add(Opcodes::RESPONSE_EQUIPSAVE, Bind(this, &EquipConfigInfoOnePanel::UpdateEquip));
}

void EquipConfigInfoOnePanel::Create(Ref<EquipSaveVo> page, Ref<EquipVo> equip) {
    nowSaveVo = page;
    equipVo = equip;
    ShowView({});
    bool held = page && page->ContainEquip(equip);
    btnXieXia->Active(held);
    // Without a page held is false as well, so both buttons stay hidden.
    btnZb->Active(page && !held);
}

void EquipConfigInfoOnePanel::ShowView(Value) {
    if (!equipVo) return;
    equipCell->Create(nowSaveVo, equipVo, false, false);
    ShowControls();
}

/// The editor's working copy keeps the records that it was made from, so the wearer's or the bag's own comes first.
void EquipConfigInfoOnePanel::UpdateEquip(Value) {
    if (!equipVo) return;
    int index = equipVo->index;
    equipVo = EquipRules::Current(Data().heroModel->GetHero(equipVo->GetWareHeroIndex()), index);
    // If the page has no record either, ShowView leaves the old card standing and the next click
    // closes the popup.
    if (!equipVo && nowSaveVo) equipVo = nowSaveVo->GetEquipByIndex(index);
    ShowView({});
}

void EquipConfigInfoOnePanel::ClickBtn(Ref<Node> clicked) {
    if (!equipVo) return Close();
    if (clicked != btnZb && clicked != btnXieXia) return controls->Click(clicked, equipVo, equipVo->GetWareHeroIndex());
    EquipConfigInfoPanel::Hand(equipVo, clicked == btnZb);
    Close();
}
