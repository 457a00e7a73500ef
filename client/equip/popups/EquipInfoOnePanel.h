#pragma once

#include "client/equip/popups/EquipSinglePopup.h"

class EquipInfoOneCell;
class EquipVo;
class HeroVo;
class StaticEquipVo;

/// One piece of equipment, and what can be done with it.
class PANEL(EquipInfoOnePanel, "UI/HeroPanel/Equip/EquipInfoOnePanel") EquipInfoOnePanel : public EquipSinglePopup {
public:
    CHILD Ref<EquipInfoOneCell> equipCell;

    bool itemShow = false;  // a piece that was appraised and is not claimed yet
    Ref<HeroVo> nowHero;
    Ref<StaticEquipVo> staticEquipVo;

    /// The hero may be none.
    void Create(Ref<HeroVo> hero, Ref<EquipVo> equip, bool itemShow);
    void ShowView(Value);
    void UpdateEquip(Value message) override;
    void ClickBtn(Ref<Node> clicked) override;
};
