/*
 * Compares the piece a hero wears with a candidate from the bag. Create fills the hero and both
 * pieces, and ShowView draws the two cards before ShowControls fits the layout around them. After
 * a server report UpdateEquip looks up all three again and redraws only if none is gone.
 */
#include "client/equip/popups/EquipInfoTwoPanel.h"

#include "client/equip/EquipInfoOneCell.h"
#include "client/equip/popups/EquipControls.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

void EquipInfoTwoPanel::Create(Ref<HeroVo> hero, Ref<EquipVo> worn, Ref<EquipVo> candidate) {
    nowHero = hero;
    wareEquip = worn;
    packageEquip = candidate;
    ShowView({});
}

void EquipInfoTwoPanel::ShowView(Value) {
    if (!nowHero) return;
    wareEquipVo = wareEquip->GetTemplate();
    packageEquipVo = packageEquip->GetTemplate();
    wareCell->Create(nowHero, wareEquip, false, false, -1);
    packageCell->Create(nowHero, packageEquip, false, false, -1);
    ShowControls();
}

void EquipInfoTwoPanel::UpdateEquip(Value) {
    nowHero = OwnHeroes::Current(nowHero);
    // The worn piece is looked up on the hero and the candidate in the bag.
    if (nowHero &&
        Renew(nowHero->GetEquipByIndex(wareEquip->index), Data().equipModel->GetEquipByIndex(packageEquip->index)))
        ShowView({});
}

void EquipInfoTwoPanel::ClickBtn(Ref<Node> clicked) {
    if (!nowHero) return;
    if (clicked == btnZb) return Wear(nowHero, packageEquip, "40_EquipmentReplacement");
    if (clicked == btnXieXia) return TakeOff(nowHero, wareEquip);
    // Both sets of controls get the click, and the one that does not own the button ignores it.
    // The candidate goes with hero index 0.
    controls1->Click(clicked, wareEquip, nowHero->index);
    controls2->Click(clicked, packageEquip, 0);
}
