/*
 * Keeps for whom a piece is shown and answers the base card's questions about the owner from that.
 */
#include "client/equip/EquipInfoOneCell.h"

#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

// Show reads these fields, partly through the overrides, so all must be set before it runs.
void EquipInfoOneCell::Create(Ref<HeroVo> hero, Ref<EquipVo> equip, bool chatShow, bool itemShow, int level) {
    nowHero = hero;
    equipVo = equip;
    this->chatShow = chatShow;
    this->itemShow = itemShow;
    // The player's level is taken once; after a level-up the card needs another Create.
    this->level = level == -1 ? Data().roleVo->level : level;
    Show();
}

bool EquipInfoOneCell::OwnerHolds(Ref<EquipVo> piece) { return nowHero && nowHero->ContainEquip(piece); }

bool EquipInfoOneCell::OwnerHoldsTemplate(int templateId) { return nowHero && nowHero->ContainEquipById(templateId); }

int EquipInfoOneCell::SealLevel() { return level; }
