#pragma once

#include "engine/prelude.h"

class HeroVo;

/// The equipment tab of the hero panel.
class HeroPanelEquipComponent : public Component {
public:
    Ref<HeroVo> nowHero;
    // TODO: the worn pieces, the bag and the buttons.
};
