/*
 * Fills an equipment card for a loadout and answers whether a piece or template is held by asking
 * the page instead of a hero, so without a page both answers are false.
 */
#include "client/equip/loadouts/EquipConfigInfoOneCell.h"

#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

void EquipConfigInfoOneCell::Create(Ref<EquipSaveVo> page, Ref<EquipVo> equip, bool chatShow, bool itemShow) {
    nowHero = page;
    equipVo = equip;
    this->chatShow = chatShow;
    this->itemShow = itemShow;
    plain = true;
    imgTaoZuang->GetNode()->Active(false);
    Show();
}

bool EquipConfigInfoOneCell::OwnerHolds(Ref<EquipVo> piece) { return nowHero && nowHero->ContainEquip(piece); }

bool EquipConfigInfoOneCell::OwnerHoldsTemplate(int templateId) {
    return nowHero && nowHero->ContainEquipById(templateId);
}
