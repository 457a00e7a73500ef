/*
 * Shows the event boss ranking in one of two scopes and remembers the choice in local storage.
 * Both opening the panel and pressing the switch go through ChangeRank, which reads the stored
 * choice, sets the buttons and asks the server; the answer comes back to ShowView.
 */
#include "client/pve/boss/BossRankingPanel.h"

#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/ranking/RankingBossBar.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
constexpr const char* ScopeKey = "worldRank7";
constexpr int BandWidth = 10;
}

int BossRankingPanel::nowRankType = 0;

void BossRankingPanel::OnStart() {
    DamageRankingPanel::OnStart();
    OnClick(Bind(this, &BossRankingPanel::BtnClick), btnWorldOn, btnWorldOff);
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &BossRankingPanel::ShowView));
    // Integer division drops the last digit, so level 37 gives 30-39. Below level 10 it gives 0,
    // which is raised to 1.
    int low = std::max(Data().roleVo->level / BandWidth * BandWidth, 1);
    for (const Ref<Label>& band : {txtLevel0, txtLevel1}) band->SetText(FillMarks("^1-^2", {low, low + BandWidth - 1}));
    ChangeRank(RankPacket::BOSS_HUODONG);
}

void BossRankingPanel::ChangeRank(int type) {
    bool all = !localStorage::getItem(ScopeKey).empty();
    worldRank = all ? RankPacket::RANKTYPE_ALL : RankPacket::RANKTYPE_NOW_LEVEL;
    btnWorldOn->Active(!all);
    btnWorldOff->Active(all);
    nowRankType = nowType = type;
    Ask(worldRank);
}

void BossRankingPanel::BtnClick(Ref<Node> clicked) {
    // Must be stored before ChangeRank, which reads the scope from there and not from the click.
    // An empty text means the own level band.
    localStorage::setItem(ScopeKey, clicked == btnWorldOn ? "1" : "");
    ChangeRank(nowType);
}

void BossRankingPanel::ShowView(Value) {
    rankingMe->GetNode()->Active(false);
    barScroller->GetNode()->Active(true);
    if (nowType == RankPacket::BOSS_HUODONG) ListRanks();
}
