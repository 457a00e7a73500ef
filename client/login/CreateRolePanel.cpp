/*
 * Sends the typed or randomly drawn name to the server once it passes the name rules, and closes
 * itself when the answer is ok. A refusal shows txtWarn and leaves the panel open for another try.
 * The tutorial moves on from Remove, and only if RemovePanel has set closed before it.
 */
#include "client/login/CreateRolePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticRandomNamePool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/login/NameRules.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/LoginPackets.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int NamedStep = 4;
}

void CreateRolePanel::SuperAwake() {
    BasePanel::SuperAwake();
    listening.Add(Opcodes::RESPONSE_CREATE_ROLE, Bind(this, &CreateRolePanel::CreateRole));
    OnClick(Bind(this, &CreateRolePanel::BtnClick), btnCreate, btnRandom);
    txtWarn->Active(false);
}

void CreateRolePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRandom) return txtUserName->SetValue(Tables().staticRandomNamePool->GetName());
    std::string name = txtUserName->GetValue();
    // A name that fails here ends the click without a tip from this method; the next check brings
    // its own.
    if (!NameRules::Accept(name)) return;
    if (!NameRules::HasOnlyAllowed(name)) return Tip(Tr("diqipi0078"));
    Send<CreateRolePacket>(name, HeroDefine::MainRole);
}

void CreateRolePanel::CreateRole(Value message) {
    if (!message.Get<Ref<Json>>()->Bool("ok")) return txtWarn->Active(true);
    Tip(Tr("diqipi0079"));
    Panels().Destroy(intPanelId);
}

void CreateRolePanel::RemovePanel() { closed = true; }

void CreateRolePanel::Remove() {
    listening.RemoveAll();
    if (!closed) return;
    // Set before the event is raised, so that its listeners already find step 4.
    Data().roleVo->guideId = NamedStep;
    Send<GuidePacket>(NamedStep);
    Events().CallEvent(GameEventTypeDefine::GuideEvent, {});
}

void CreateRolePanel::PlayAnim() {
    for (const Ref<Tween>& tween : *tw) tween->PlayForward();
}
void CreateRolePanel::ResetAnim() {
    for (const Ref<Tween>& tween : *tw) tween->ResetToBeginning();
}
