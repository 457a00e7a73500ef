/*
 * Draws a piece with its name, level and marks, or clears the cell when there is none.
 */
#include "client/equip/loadouts/EquipConfigEquipCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/equip/EquipLook.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

void EquipConfigEquipCell::Create(Ref<EquipVo> piece) {
    equipVo = piece;
    Show();
}

void EquipConfigEquipCell::Show() {
    if (!bl) return;
    groupNew->Active(equipVo && equipVo->newEquip);
    imgSuo->Active(equipVo && equipVo->suo);
    Ref<StaticEquipVo> row = equipVo ? equipVo->GetTemplate() : nullptr;
    // Both an empty cell and an unknown template give no row. Only the second is an error; the
    // empty cell goes on, so that its texts are cleared.
    if (equipVo && !row) return Log::Error("equip " + Number::ToText(equipVo->equipTemlateId) + " 不存在");
    EquipLook::ShowIcon(skillIcon, row);
    txtName->SetText(row ? row->name + EquipLook::StrengthText(equipVo) : "");
    txtLevel->GetNode()->Active(static_cast<bool>(row));
    if (row) txtLevel->SetText("lv." + Number::ToText(row->zhuangdeng));
}
