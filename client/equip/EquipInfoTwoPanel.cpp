#include "client/equip/EquipInfoTwoPanel.h"

void EquipInfoTwoPanel::Create(Ref<HeroVo>, Ref<EquipVo>, Ref<EquipVo>) {
    // TODO: show both cards and their buttons.
}
