#include "client/login/CreateRolePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticRandomNamePool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/GameMain.h"
#include "client/core/forms/Tr.h"
#include "client/login/NameRules.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/LoginPackets.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/ui/UIManager.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int MainHero = 80000001, NamedStep = 4;
}

void CreateRolePanel::SuperAwake() {
    BasePanel::SuperAwake();
    EventCenter::instance->AddListener(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &CreateRolePanel::CreateRole));
    for (const Ref<Node>& button : {btnCreate, btnRandom})
        Listener::Of(button)->onClick = Bind(this, &CreateRolePanel::BtnClick);
    txtWarn->Active(false);
}

void CreateRolePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRandom) return txtUserName->SetValue(StaticDataPool::instance->staticRandomNamePool->GetName());
    std::string name = txtUserName->GetValue();
    if (!NameRules::Accept(name)) return;
    if (!NameRules::HasOnlyAllowed(name)) return UIManager::instance->CreateTipsPanel(Tr("diqipi0078"), 0);
    Ref<CreateRolePacket> pkt = New<CreateRolePacket>();
    pkt->userName = name;
    pkt->templateId = MainHero;
    GameMain::Send(pkt);
}

void CreateRolePanel::CreateRole(Value message) {
    if (!message.Get<Ref<Json>>()->Bool("ok")) return txtWarn->Active(true);
    UIManager::instance->CreateTipsPanel(Tr("diqipi0079"), 0);
    UIManager::instance->Destroy(intPanelId);
}

void CreateRolePanel::Remove() {
    EventCenter::instance->RemoveListener(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &CreateRolePanel::CreateRole));
    DataPool::instance->roleVo->guideId = NamedStep;
    Ref<GuidePacket> pkt = New<GuidePacket>();
    pkt->guideId = NamedStep;
    GameMain::Send(pkt);
    EventCenter::instance->CallEvent(GameEventTypeDefine::GuideEvent, {});
}

void CreateRolePanel::PlayAnim() {
    for (const Ref<Tween>& tween : *tw) tween->PlayForward();
}
void CreateRolePanel::ResetAnim() {
    for (const Ref<Tween>& tween : *tw) tween->ResetToBeginning();
}
