/*
 * Holds the request and listing steps that the damage rankings share. Ask sends the request and
 * hides the list, and a subclass calls ListRanks once the answer is in the model.
 */
#include "client/pve/boss/DamageRankingPanel.h"

#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/ranking/RankingBossBar.h"
#include "client/ui/lists/EndlessScrollView.h"

void DamageRankingPanel::OnStart() {
    AddRoleResPanel(1);
    rankingMe->GetNode()->Active(false);
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &DamageRankingPanel::OnRelink));
}

void DamageRankingPanel::Ask(int scope) {
    Send<RankPacket>(nowType, asked = scope);
    barScroller->GetNode()->Active(false);
}

void DamageRankingPanel::OnRelink(Value) {
    // A hidden or empty list means that no rows have arrived, so the last scope is asked for
    // again. A filled list is left alone.
    if (!barScroller->GetNode()->Active() || barScroller->datas->IsEmpty()) Ask(asked);
}

void DamageRankingPanel::ListRanks() {
    barScroller->GetNode()->Active(true);
    // The old rows go first, or each answer would add its rows below the previous ones.
    barScroller->Remove();
    for (const Ref<RankVo>& entry : *Data().rankModel->ranks)
        barScroller->AddChild("UI/RankingPanel/RankingBossBar", entry);
    barScroller->Init();
    rankingMe->GetNode()->Active(true);
    rankingMe->Create(Data().rankModel->meRank);
}
