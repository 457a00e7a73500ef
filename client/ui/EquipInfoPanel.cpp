/*
 * Keeps the equip and the itemShow flag given to Create.
 */
#include "client/ui/EquipInfoPanel.h"

#include "client/model/EquipVo.h"

void EquipInfoPanel::Create(Ref<EquipVo> equip, bool itemShow) {
    equipVo = equip;
    this->itemShow = itemShow;
}
