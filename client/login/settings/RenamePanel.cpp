/*
 * Renames the role in three steps: the button checks the name and asks, ChangeName pays heed to
 * the price and sends, and CreateRole handles the reply. The OpenRequest lets only one rename be
 * under way at a time.
 */
#include "client/login/settings/RenamePanel.h"

#include "client/login/NameRules.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int Price = 100;
}

void RenamePanel::OnStart() {
    OnClick(Bind(this, &RenamePanel::BtnClick), btnOK);
    listening.Add(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &RenamePanel::CreateRole));
}

void RenamePanel::BtnClick(Ref<Node>) {
    // The word is looked up first because its text is added to the message.
    std::string name = inputName->GetValue(), word = NameRules::BlockedWord(name, false);
    if (name.empty()) Tip(Tr("diqipi0076"));
    else if (!word.empty()) Tip(Tr("diqipi0080") + word);
    else if (!NameRules::HasOnlyAllowed(name)) Tip(Tr("diqipi0078"));
    else Confirm(Tr("diqipi0081"), Bind(this, &RenamePanel::ChangeName));
}

void RenamePanel::ChangeName(Value) {
    // Exactly 100 is enough. Nothing is subtracted here.
    if (Data().roleVo->rmb < Price) return Tip(Tr("diwupi0107"));
    // The field is read again after the question, so the name is checked again as well.
    if (!NameRules::Accept(inputName->GetValue())) return;
    if (renaming.TryOpen()) Send<ChangeRoleNamePacket>(inputName->GetValue());
}

void RenamePanel::CreateRole(Value message) {
    // Closed before the result is looked at, so that the player can try again after a refusal.
    renaming.Close();
    if (!message.Get<Ref<Json>>()->Bool("ok")) return Tip(Tr("diqipi0084"));
    GameMain::instance->analyticsManager->OnPurchase(Tr("dishiwupi0209"), 1, Price);
    Tip(Tr("diqipi0083"));
    Panels().Destroy(intPanelId);
}
