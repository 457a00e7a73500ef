/*
 * Shows a single ranking entry in the row design of the current ranking. Create stores the entry
 * before it calls Show, which picks one of three rows by RankingPanel::nowRankType, hides the
 * other two and fills the chosen one.
 */
#include "client/social/ranking/RankTopInfoPanel.h"

#include "client/model/RankModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/ranking/RankingBar.h"
#include "client/social/ranking/RankingBossBar.h"
#include "client/social/ranking/RankingPanel.h"
#include "client/social/ranking/RankingXueZhanBar.h"

void RankTopInfoPanel::Create(Ref<RankVo> entry) {
    rankVo = entry;
    Show();
}

void RankTopInfoPanel::Show() {
    BasePanel::Show();
    // The plain row serves every ranking except the two tested below.
    Ref<RankRow> shown = rankingMe;
    if (RankingPanel::nowRankType == RankPacket::BOSS) shown = rankingBossMe;
    else if (RankingPanel::nowRankType == RankPacket::XUEZHAN) shown = rankingXueZhanMe;
    for (const Ref<RankRow>& row : std::initializer_list<Ref<RankRow>>{rankingMe, rankingBossMe, rankingXueZhanMe})
        row->GetNode()->Active(row == shown);
    shown->Create(rankVo);
}
