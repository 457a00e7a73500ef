#include "client/login/settings/RenamePanel.h"

#include "client/core/EventCenter.h"
#include "client/core/GameMain.h"
#include "client/core/forms/Tr.h"
#include "client/login/NameRules.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/ui/UIManager.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int Price = 100;
void Tip(const std::string& text) { UIManager::instance->CreateTipsPanel(text, 0); }
}

void RenamePanel::OnStart() {
    Listener::Of(btnOK)->onClick = Bind(this, &RenamePanel::BtnClick);
    EventCenter::instance->AddListener(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &RenamePanel::CreateRole));
}

void RenamePanel::Remove() {
    EventCenter::instance->RemoveListener(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &RenamePanel::CreateRole));
}

void RenamePanel::BtnClick(Ref<Node>) {
    std::string name = inputName->GetValue(), word = NameRules::BlockedWord(name, false);
    if (name.empty()) Tip(Tr("diqipi0076"));
    else if (!word.empty()) Tip(Tr("diqipi0080") + word);
    else if (!NameRules::HasOnlyAllowed(name)) Tip(Tr("diqipi0078"));
    else
        UIManager::instance->CreateConfirmPanel(Tr("diqipi0081"), Bind(this, &RenamePanel::ChangeName), {}, nullptr,
                                                {});
}

void RenamePanel::ChangeName(Value) {
    if (DataPool::instance->roleVo->rmb < Price) return Tip(Tr("diwupi0107"));
    if (!NameRules::Accept(inputName->GetValue())) return;
    Ref<ChangeRoleNamePacket> pkt = New<ChangeRoleNamePacket>();
    pkt->roleName = inputName->GetValue();
    GameMain::Send(pkt);
}

void RenamePanel::CreateRole(Value message) {
    if (!message.Get<Ref<Json>>()->Bool("ok")) return Tip(Tr("diqipi0084"));
    GameMain::instance->analyticsManager->OnPurchase(Tr("dishiwupi0209"), 1, Price);
    Tip(Tr("diqipi0083"));
    UIManager::instance->Destroy(intPanelId);
}
