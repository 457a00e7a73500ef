/*
 * Shows the damage rankings of both faces, one at a time. The event's day picks the first tab, a
 * click picks the other, and either way `nowType` is set before ChangeRank sends the request. The
 * answer is listed by ShowView.
 */
#include "client/pve/boss/ShuangMianBossRankingPanel.h"

#include "client/model/DataPool.h"
#include "client/model/ShuangMianBossHuoDongModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/pve/boss/ShuangMianBossPanel.h"

void ShuangMianBossRankingPanel::OnStart() {
    DamageRankingPanel::OnStart();
    OnClick(Bind(this, &ShuangMianBossRankingPanel::BtnClick), btnWuLi, btnFaShu);
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &ShuangMianBossRankingPanel::ShowView));
    // Day 2 opens SHUANGMIANBOSS_FASHU and day 5 SHUANGMIANBOSS_WULI, the reverse of what
    // ShuangMianBossPanel asks for on those days.
    bool secondFace = Data().shuangMianBossHuoDongModel->day > ShuangMianBossPanel::DaysPerFace;
    nowType = secondFace ? RankPacket::SHUANGMIANBOSS_WULI : RankPacket::SHUANGMIANBOSS_FASHU;
    ChangeRank(nowType);
}

void ShuangMianBossRankingPanel::ChangeRank(int) {
    btnWuLi->Active(nowType != RankPacket::SHUANGMIANBOSS_WULI);
    btnFaShu->Active(nowType == RankPacket::SHUANGMIANBOSS_WULI);
    Ask(RankPacket::RANKTYPE_ALL);
}

void ShuangMianBossRankingPanel::BtnClick(Ref<Node> clicked) {
    nowType = clicked == btnWuLi ? RankPacket::SHUANGMIANBOSS_WULI : RankPacket::SHUANGMIANBOSS_FASHU;
    ChangeRank(nowType);
}

void ShuangMianBossRankingPanel::ShowView(Value) { ListRanks(); }
