/*
 * Asks for the ranking of type `nowType` and shows it with the player's own row. The message only
 * tells that an answer came: the rows are read from the shared `rankModel`.
 */
#include "client/planewar/ranking/WeiMianZhanRankingPanel.h"

#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/ranking/WeiMianZhanRankingBar.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

void WeiMianZhanRankingPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &WeiMianZhanRankingPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &WeiMianZhanRankingPanel::Ask));
    // The player's row has no record yet, so it stays hidden until the first answer.
    rankingMe->GetNode()->Active(false);
    ChangeRank();
}

void WeiMianZhanRankingPanel::Ask(Value) { Send<RankPacket>(nowType, RankPacket::RANKTYPE_ALL); }

void WeiMianZhanRankingPanel::ChangeRank() {
    Ask({});
    // Hides the old rows until `ShowView` runs. `Ask` alone, as after a new link, leaves them in
    // sight.
    barScroller->GetNode()->Active(false);
}

void WeiMianZhanRankingPanel::ShowView(Value) {
    barScroller->GetNode()->Active(true);
    ListTool::Fill(barScroller, "UI/WeiMianZhanPanel/WeiMianZhanRankingPanel/WeiMianZhanRankingBar",
                   Data().rankModel->ranks);
    rankingMe->GetNode()->Active(true);
    // `Create` writes the score from the record, so the player's current score has to be set after
    // it.
    rankingMe->Create(Data().rankModel->meRank);
    // The ranking may lag behind the player's last challenge.
    rankingMe->txtJiFen->SetText(std::to_string(PlaneWar::Score()));
}
