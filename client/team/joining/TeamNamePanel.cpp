/*
 * Checks a typed team name and sends it, either to found a team or to rename one. The base popup
 * owns the input, the width warning and Submit; each subclass supplies the operation through its
 * BtnClick. Submit closes the popup as soon as the request is sent, without waiting for an answer.
 */
#include "client/team/joining/TeamNamePanel.h"

#include "client/core/forms/Chinese.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/team/TeamRules.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int Price = 100;
constexpr int WidestName = 8;

// Measures display width, not bytes: a width of 8 passes, 9 is too wide.
bool IsTooWide(const std::string& name) { return Chinese::Width(name) > WidestName; }

bool Accept(const std::string& name) {
    auto refuse = [](const char* key) {
        Tip(Tr(key));
        return false;
    };
    if (name.empty()) return refuse("dishipi0351");
    if (IsTooWide(name)) return refuse("dishipi0349");
    if (!TeamRules::AcceptWords(name)) return false;
    // The price is only compared here, not deducted. refuse returns false, so a player with 99
    // gets the tip and the whole expression is false.
    return Data().roleVo->xuejing >= Price || refuse("diwupi0125");
}
}

void TeamNamePanel::OnStart() {
    OnClick(Bind(this, &TeamNamePanel::BtnClick), btnOK);
    inputTeamName->onChange = Bind(this, &TeamNamePanel::OnInputChange);
    txtWarn->Active(false);
}

void TeamNamePanel::OnInputChange() { txtWarn->Active(IsTooWide(inputTeamName->GetValue())); }

// Empty on purpose of the base: OnStart binds the virtual method, so a click lands in the
// subclass's override.
void TeamNamePanel::BtnClick(Ref<Node>) {}

bool TeamNamePanel::Submit(int operate) {
    std::string name = inputTeamName->GetValue();
    if (!Accept(name)) return false;
    Send<ZuDuiPacket>(operate, 0, name);
    Panels().Destroy(intPanelId);
    return true;
}

void ZuDuiCreateTeamPanel::BtnClick(Ref<Node>) { Submit(ZuDuiPacket::CREATE_GROUP); }

void ZuDuiRenamePanel::BtnClick(Ref<Node>) {
    // Shown once the request is out, not when the server has accepted the name.
    if (Submit(ZuDuiPacket::CHANGE_GROUP_NAME)) Tip(Tr("diqipi0083"));
}
