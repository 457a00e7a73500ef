/*
 * Asks for the ranking of the player's own server, shows it and opens the reward for his own rank.
 * `Ask` sends the request, `ShowView` puts the answer into the shared model and `ShowRank` draws
 * from there. `ShowOwnReward` reads the same model, so it goes by the ranking that was received
 * last.
 */
#include "client/planewar/ranking/WeiMianZhanBenFuRankPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticWeiMianZhanRankRewardPool.h"
#include "client/model/RankModel.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/ranking/WeiMianZhanRankingBar.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/popups/BoxInfoPanel.h"

namespace {
constexpr int OwnServerRanking = 13;
constexpr int LastRewardedRank = 1001;  // stands for all that follow

Ref<RankModel> Ranking() { return PlaneWar::Model()->weiMianBenFuRankModel; }
}

void WeiMianZhanBenFuRankPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &WeiMianZhanBenFuRankPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &WeiMianZhanBenFuRankPanel::Ask));
    Ask({});
    OnClick(Bind(this, &WeiMianZhanBenFuRankPanel::BtnClick), btnJiangLi, btnJiangLiSelf);
    // Draws the ranking already in the model, without waiting for the answer to the request above.
    ShowRank();
}

void WeiMianZhanBenFuRankPanel::Ask(Value) { Send<RankPacket>(OwnServerRanking, PlaneWar::OwnServerId()); }

void WeiMianZhanBenFuRankPanel::ShowView(Value message) {
    // A message that carries no ranking leaves the model as it is; the rows are just drawn again.
    if (Ref<Json> ranking = message.As<Json>()) Ranking()->Update(ranking);
    ShowRank();
}

void WeiMianZhanBenFuRankPanel::ShowRank() {
    ListTool::Fill(barScroller, "UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanBenFuRankBar",
                   Ranking()->ranks);
    rankingMe->Create(Ranking()->meRank);
}

void WeiMianZhanBenFuRankPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnJiangLi) Panels().Create(PANEL_ID::WeiMianZhanRankRewardPanel);
    else if (clicked == btnJiangLiSelf) ShowOwnReward();
}

void WeiMianZhanBenFuRankPanel::ShowOwnReward() {
    Ref<RankVo> own = Ranking()->meRank;
    // Without a record of his own, the tap does nothing.
    if (!own) return;
    // Rank 250 is looked up as it is, while rank 4000 is looked up as 1001.
    auto row = Tables().staticWeiMianZhanRankRewardPool->GetStaticDataVo(std::min(own->rank, LastRewardedRank));
    if (!row) return Tip(Tr("paihang0011"));
    if (auto box = Panels().Open<BoxInfoPanel>(PANEL_ID::WeiMianZhanBenFuBoxInfoPanel)) box->Create(row->reward);
}
