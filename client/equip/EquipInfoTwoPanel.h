#pragma once

#include "client/ui/BasePanel.h"

class EquipVo;
class HeroVo;

/// A piece of the bag beside the one that a hero wears in its place.
class TEMPLATE("UI/HeroPanel/Equip/EquipInfoTwoPanel") EquipInfoTwoPanel : public BasePanel {
public:
    void Create(Ref<HeroVo> hero, Ref<EquipVo> worn, Ref<EquipVo> candidate);
};
