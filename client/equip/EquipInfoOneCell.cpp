#include "client/equip/EquipInfoOneCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/EquipVo.h"

void EquipInfoOneCell::Create(Ref<HeroVo>, Ref<EquipVo> equip, bool, bool itemShow, int) {
    txtZhanLi->GetNode()->Active(!itemShow);  // an item of the table has no power yet
    txtZhanLi->SetText(std::to_string(equip->zhanli));
    txtAttributes->SetText(AITool::GetEquipAttribute(equip));
    Ref<StaticEquipVo> row = equip->GetTemplate();
    if (!row) return;
    txtName->SetText(row->name);
    txtName->TextColor(AITool::GetRareColor(row->color));
    icon->SetPicture(ResourceManager::instance->GetEquipIcon(row->icon));
    if (equipBg) equipBg->SpriteName(AITool::GetEquipColorBg(row));
}
