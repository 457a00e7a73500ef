#pragma once

#include "client/equip/popups/EquipPairPopup.h"

class EquipInfoOneCell;
class EquipVo;
class HeroVo;
class StaticEquipVo;

/// A piece of the bag beside the one that a hero wears in its place.
class PANEL(EquipInfoTwoPanel, "UI/HeroPanel/Equip/EquipInfoTwoPanel") EquipInfoTwoPanel : public EquipPairPopup {
public:
    CHILD Ref<EquipInfoOneCell> wareCell;
    CHILD Ref<EquipInfoOneCell> packageCell;
    CHILD Ref<Node> groupSale2;

    Ref<HeroVo> nowHero;
    Ref<StaticEquipVo> wareEquipVo;
    Ref<StaticEquipVo> packageEquipVo;

    void Create(Ref<HeroVo> hero, Ref<EquipVo> worn, Ref<EquipVo> candidate);
    void ShowView(Value);
    void UpdateEquip(Value message) override;
    void ClickBtn(Ref<Node> clicked) override;
};
