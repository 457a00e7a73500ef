#pragma once

#include "client/equip/popups/EquipSinglePopup.h"

class EquipConfigInfoOneCell;
class EquipSaveVo;
class EquipVo;

/// One piece, seen from a loadout. Wearing it and taking it off change only the editor's working copy.
class PANEL(EquipConfigInfoOnePanel, "UI/HeroPanel/EquipConfig/EquipConfigInfoOnePanel") EquipConfigInfoOnePanel
    : public EquipSinglePopup {
public:
    CHILD Ref<EquipConfigInfoOneCell> equipCell;
    Ref<EquipSaveVo> nowSaveVo;

    /// The page may be none.
    void Create(Ref<EquipSaveVo> page, Ref<EquipVo> equip);
    void ShowView(Value);
    void UpdateEquip(Value message) override;
    void ClickBtn(Ref<Node> clicked) override;

    void SuperAwake() override;
};
