/*
 * Sets the piece that a loadout page holds beside a candidate from the bag, and lets the player
 * wear the one or take off the other. Create stores the page and both pieces, which the redraw,
 * the renewal and the clicks then share; both pieces must be present, as their indexes are read
 * directly.
 */
#include "client/equip/loadouts/EquipConfigInfoTwoPanel.h"

#include "client/equip/EquipRules.h"
#include "client/equip/loadouts/EquipConfigInfoOneCell.h"
#include "client/equip/loadouts/EquipConfigInfoPanel.h"
#include "client/equip/popups/EquipControls.h"
#include "client/model/DataPool.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

void EquipConfigInfoTwoPanel::SuperAwake() {
    EquipPairPopup::SuperAwake();
    listening.Add(Opcodes::RESPONSE_EQUIPSAVE, Bind(this, &EquipConfigInfoTwoPanel::UpdateEquip));
}

void EquipConfigInfoTwoPanel::Create(Ref<EquipSaveVo> page, Ref<EquipVo> held, Ref<EquipVo> candidate) {
    nowSave = page;
    wareEquip = held;
    packageEquip = candidate;
    ShowView({});
}

void EquipConfigInfoTwoPanel::ShowView(Value) {
    if (!nowSave) return;
    wareCell->Create(nowSave, wareEquip, false, false);
    packageCell->Create(nowSave, packageEquip, false, false);
    ShowControls();
}

/// The editor's bag also lists worn pieces, once the player has taken them out of the loadout.
void EquipConfigInfoTwoPanel::UpdateEquip(Value) {
    Ref<HeroVo> wearer = Data().heroModel->GetHero(packageEquip->GetWareHeroIndex());
    // The held piece is renewed from the page and the candidate from its wearer or the bag; the
    // cards are redrawn only if Renew returns true.
    if (nowSave && Renew(nowSave->GetEquipByIndex(wareEquip->index), EquipRules::Current(wearer, packageEquip->index)))
        ShowView({});
}

void EquipConfigInfoTwoPanel::ClickBtn(Ref<Node> clicked) {
    if (!nowSave) return;
    if (clicked == btnZb || clicked == btnXieXia) {
        EquipConfigInfoPanel::Hand(clicked == btnZb ? packageEquip : wareEquip, clicked == btnZb);
        return Close();
    }
    // Both sets of controls get the click, and each compares it with its own buttons.
    controls1->Click(clicked, wareEquip, wareEquip->GetWareHeroIndex());
    controls2->Click(clicked, packageEquip, packageEquip->GetWareHeroIndex());
}
