#include "client/equip/EquipInfoOnePanel.h"

void EquipInfoOnePanel::Create(Ref<HeroVo>, Ref<EquipVo>, bool) {
    // TODO: show the piece's card and its buttons.
}
