#include "client/equip/HeroEquipInfoPanel.h"

void HeroEquipInfoPanel::Create(Ref<HeroVo>) {
    // TODO: show the overview.
}
