/*
 * Shows the quiz ranking and the player's own place. ChangeRank sends the request and hides the
 * list, and ShowView reveals it once the ranks arrive. The hidden list therefore doubles as the
 * sign of an unanswered request, which OnRelink uses to ask again. Both the list's rows and the
 * player's own bar are drawn by DaTiRankingBar from a RankVo.
 */
#include "client/events/quiz/DaTiRankingPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/ranking/RankingPanel.h"
#include "client/ui/lists/EndlessScrollView.h"

void DaTiRankingBar::OnCreate() { std::tie(strDay, strHour, strMin, strSec) = EventTool::LongUnits(); }

void DaTiRankingBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    Create(data.As<RankVo>());
}

void DaTiRankingBar::Create(Ref<RankVo> entry) {
    rankVo = entry;
    // Without an entry the bar keeps whatever it showed before.
    if (!entry) return;
    // An entry whose hero is not in the table leaves the picture untouched, and the other fields
    // are still filled.
    if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(entry->templateId))
        iconHead->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
    txtName->SetText(Literal(entry->roleName));
    txtRank->SetText(Number::ToText(entry->rank));
    // Rank 0 stands for unranked: the number gives way to imgWeiShangBang.
    txtRank->GetNode()->Active(entry->rank != 0);
    imgWeiShangBang->Active(entry->rank == 0);
    txtJiFen->SetText(Number::ToText(entry->jifen));
    txtTime->SetText(EventTool::Duration(entry->totalTime, {strDay, strHour, strMin, strSec}));
}

void DaTiRankingPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &DaTiRankingPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &DaTiRankingPanel::OnRelink));
    ChangeRank(RankPacket::DATI);
}

void DaTiRankingPanel::ChangeRank(int type) {
    // The type is also stored in RankingPanel's static field, so changing it here affects whatever
    // reads that field.
    RankingPanel::nowRankType = nowType = type;
    Send<RankPacket>(nowType);
    scroller->GetNode()->Active(false);
}

void DaTiRankingPanel::OnRelink(Value) {
    // A visible list already has its answer and is not requested again.
    if (!scroller->GetNode()->Active()) ChangeRank(nowType);
}

void DaTiRankingPanel::ShowView(Value) {
    scroller->GetNode()->Active(true);
    for (const Ref<RankVo>& entry : *Data().rankModel->ranks) scroller->AddChild("UI/DaTiPanel/DaTiRankingBar", entry);
    scroller->Init();
    rankingMe->Create(Data().rankModel->meRank);
}
