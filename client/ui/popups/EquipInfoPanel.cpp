/*
 * Shows one piece of equipment in a cell and fits the container to it.
 */
#include "client/ui/popups/EquipInfoPanel.h"

#include "client/equip/EquipInfoOneCell.h"
#include "client/model/EquipVo.h"

void EquipInfoPanel::Create(Ref<EquipVo> equip, bool itemShow) {
    equipVo = equip;
    this->itemShow = itemShow;
    if (!equip) return;
    equipCell->Create(nullptr, equip, true, itemShow, -1);
    // The cell has its height only after its Create. A height of 600 puts it at y 300.
    container->Height(equipCell->container->Height());
    equipCell->GetNode()->Position({equipCell->GetNode()->Position().x, container->Height() / 2.0f, 0});
}
