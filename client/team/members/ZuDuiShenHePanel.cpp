/*
 * Starts with the team's present approval setting selected, and on saving sends the chosen index;
 * the tip shows at once, without waiting for a reply.
 */
#include "client/team/members/ZuDuiShenHePanel.h"

#include "client/model/ZuDuiInfoVo.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/team/TeamRules.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
constexpr int SetApproval = 17;
}

void ZuDuiShenHePanel::OnStart() {
    OnClick(Bind(this, &ZuDuiShenHePanel::BtnClick), btnSave);
    selectGroup->SetIndex(TeamRules::Team()->shenHeType);
}

void ZuDuiShenHePanel::BtnClick(Ref<Node>) {
    Tip(Tr("dishipi0407"));
    Send<ZuDuiPacket>(SetApproval, selectGroup->nowSelect);
}
