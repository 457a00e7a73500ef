#pragma once

#include "client/ui/BasePanel.h"

class EquipSaveVo;
class InputField;

/// Asks for the name of a loadout. Whoever opened it closes it, once he accepts the name.
class PANEL(EquipNameEditPanel, "UI/HeroPanel/EquipConfig/EquipNameEditPanel")
    PANEL(EquipNameEditPanel1, "UI/HeroPanel/EquipConfig/EquipNameEditPanel1") EquipNameEditPanel : public BasePanel {
public:
    CHILD Ref<Node> groupRename;
    CHILD Ref<Node> btnOk;
    CHILD Ref<InputField> inputName;
    Callback<void(Value)> call;
    Value param;

    /// Opens it to rename a page, at a place in the world.
    static Ref<EquipNameEditPanel> OpenToRename(Vector3 place, Callback<void(Value)> call);

    void CreateEdit(Vector3 place, Callback<void(Value)> call, Value param, std::string hint);
    void ClickBtn(Ref<Node> clicked);
    /// Refuses an empty name, and asks the player whether he means any other.
    void ConfirmName(Callback<void(Value)> ok);
    /// Sends the name unless the page has it already, and closes.
    void Rename(Ref<EquipSaveVo> page);

    void OnStart() override;
};
