#include "client/equip/HeroPanelEquipComponent.h"

#include "client/model/HeroVo.h"
#include "client/prelude.h"

void HeroPanelEquipComponent::Create(Ref<HeroVo> hero, int) {
    nowHero = hero;
    // TODO: the worn pieces, the bag and the buttons.
}

void HeroPanelEquipComponent::UpdateZhuangBeiPt(bool) {
    // TODO: mark that there is better equipment.
}
