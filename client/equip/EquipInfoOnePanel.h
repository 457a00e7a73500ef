#pragma once

#include "client/ui/BasePanel.h"

class EquipVo;
class HeroVo;

/// One piece of equipment, and what can be done with it.
class TEMPLATE("UI/HeroPanel/Equip/EquipInfoOnePanel") EquipInfoOnePanel : public BasePanel {
public:
    /// The hero may be none.
    void Create(Ref<HeroVo> hero, Ref<EquipVo> equip, bool itemShow);
};
