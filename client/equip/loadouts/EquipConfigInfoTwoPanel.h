#pragma once

#include "client/equip/popups/EquipPairPopup.h"

class EquipConfigInfoOneCell;
class EquipSaveVo;
class EquipVo;

/// A piece of the bag beside the one that a loadout holds in its place. Wearing and taking off change only the editor's
/// working copy.
class PANEL(EquipConfigInfoTwoPanel, "UI/HeroPanel/EquipConfig/EquipConfigInfoTwoPanel") EquipConfigInfoTwoPanel
    : public EquipPairPopup {
public:
    CHILD Ref<EquipConfigInfoOneCell> wareCell;
    CHILD Ref<EquipConfigInfoOneCell> packageCell;
    CHILD Ref<Node> groupSale1;
    Ref<EquipSaveVo> nowSave;

    void Create(Ref<EquipSaveVo> page, Ref<EquipVo> held, Ref<EquipVo> candidate);
    void ShowView(Value);
    void UpdateEquip(Value message) override;
    void ClickBtn(Ref<Node> clicked) override;

    void SuperAwake() override;
};
