#pragma once

#include "client/ui/BasePanel.h"

class HeroVo;

/// What a hero's equipment adds up to.
class TEMPLATE("UI/HeroPanel/New/Equip/HeroEquipInfoPanel") HeroEquipInfoPanel : public BasePanel {
public:
    void Create(Ref<HeroVo> hero);
};
