/*
 * Takes a new name for a loadout while its opener drives the steps. The button runs the opener's
 * callback, which calls ConfirmName for the checks, and the accepted answer leads to Rename, which
 * sends the name.
 */
#include "client/equip/loadouts/EquipNameEditPanel.h"

#include "client/model/EquipSaveModel.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"
#include "engine/ui/InputField.h"

Ref<EquipNameEditPanel> EquipNameEditPanel::OpenToRename(Vector3 place, Callback<void(Value)> call) {
    Ref<EquipNameEditPanel> panel = Panels().Open<EquipNameEditPanel>();
    // Open may give no panel, and the caller then gets the null back.
    if (panel) panel->CreateEdit(place, call, {}, "");
    return panel;
}

void EquipNameEditPanel::OnStart() {
    OnClick(Bind(this, &EquipNameEditPanel::ClickBtn), btnOk);
    inputName->SetValue(Tr("yigui0006"));
}

void EquipNameEditPanel::CreateEdit(Vector3 place, Callback<void(Value)> call, Value param, std::string hint) {
    inputName->SetValue(hint);
    groupRename->WorldPosition(place);
    this->call = call;
    this->param = param;
}

// Nothing is checked here, and the panel stays open for the opener's next step.
void EquipNameEditPanel::ClickBtn(Ref<Node>) { call(param); }

void EquipNameEditPanel::ConfirmName(Callback<void(Value)> ok) {
    if (inputName->GetValue().empty()) Tip(Tr("diqipi0118"));
    else Confirm(Tr("diqipi0117"), ok);
}

void EquipNameEditPanel::Rename(Ref<EquipSaveVo> page) {
    if (inputName->GetValue() != page->pageName)
        Send<EquipSavePacket>(EquipSavePacket::ChangeName, page->index, inputName->GetValue());
    Panels().DestroyInt(intPanelId);
}
