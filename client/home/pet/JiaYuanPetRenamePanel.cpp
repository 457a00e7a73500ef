/*
 * Asks for the pet's name, checks it here, has the player confirm and sends it to the server; type
 * decides the wording, the price check and what closing does. Create must set type before Show,
 * which picks the texts by it.
 */
#include "client/home/pet/JiaYuanPetRenamePanel.h"

#include "client/core/forms/Chinese.h"
#include "client/home/HomeRequest.h"
#include "client/home/pet/JiaYuanPetPanel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int renamePrice = 10;
constexpr int widestName = 16;
}

void JiaYuanPetRenamePanel::SuperAwake() { OnClick(Bind(this, &JiaYuanPetRenamePanel::BtnClick), btnOK, btnCancel); }

void JiaYuanPetRenamePanel::ClosePanel() {
    if (type == FIRST_NAME) Panels().Destroy(PANEL_ID::JiaYuanPetPanel);
}

void JiaYuanPetRenamePanel::Create(int type) {
    this->type = type;
    Show();
}

void JiaYuanPetRenamePanel::Show() {
    BasePanel::Show();
    txtTitle->SetText(Tr(type == NEW_NAME ? "dishipi0097" : "dishipi0096"));
    txtDesc->SetText(Tr(type == NEW_NAME ? "dishipi0099" : "dishipi0098"));
}

void JiaYuanPetRenamePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnOK) AskName(inputName->GetValue());
    else ClickCloseBg(clicked);
}

void JiaYuanPetRenamePanel::AskName(std::string name) {
    if (name.empty()) return Tip(Tr("dishipi0095"));
    if (Chinese::Width(name) > widestName) return Tip(Tr("dishipi0091"));
    // Checked here but not deducted: a first name skips it, and a new one needs at least 10.
    if (type == NEW_NAME && Data().roleVo->xuejing < renamePrice) return Tip(Tr("dishipi0093"));
    // The name travels with the question, so what is sent is what was checked, whatever the input
    // holds by then.
    Confirm(type == NEW_NAME ? Tr("dishipi0092") : Tr("dishipi0094", Literal(name)),
            Bind(this, &JiaYuanPetRenamePanel::SendName), name);
}

void JiaYuanPetRenamePanel::SendName(Value name) {
    HomeRequest::SendName(HomeRequest::NAME_PET, name.Get<std::string>());
    // Destroy instead of ClosePanel, which for a first name would take the pet's panel away.
    Panels().Destroy(panelId);
}
