/*
 * Shows a leading player with a figure and the one value that the current ranking is about. Create
 * reads the type from RankingPanel::nowRankType, so that has to be set before the cell is filled.
 * It fills the labels of all rankings and lets the type decide which are visible. A touch opens a
 * popup with the same entry.
 */
#include "client/social/ranking/RankTopCell.h"

#include "client/battle/SpineHeroView.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/RankModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/ranking/RankTopInfoPanel.h"
#include "client/social/ranking/RankingBossBar.h"
#include "client/social/ranking/RankingPanel.h"

namespace {
constexpr int FigureDepth = 2;
}

void RankTopCell::OnStart() { OnClick(Bind(this, &RankTopCell::BtnClick), GetNode()); }

void RankTopCell::BtnClick(Ref<Node>) {
    if (Ref<RankTopInfoPanel> popup = Panels().Open<RankTopInfoPanel>()) popup->Create(rankVo);
}

void RankTopCell::Create(Ref<RankVo> entry) {
    rankVo = entry;
    int type = RankingPanel::nowRankType;
    // Each group is switched on or off on every call, so a cell that is filled again keeps nothing
    // visible from the ranking before.
    mapGroup->Active(type == RankPacket::GameLevel);
    txtWuJinLevel->GetNode()->Active(type == RankPacket::WuJing);
    txtZhanLi->GetNode()->Active(type == RankPacket::MainRoleZhanLi || type == RankPacket::XUEZHAN);
    groupPVP->Active(type == RankPacket::JJCJIFEN);
    groupBoss->Active(type == RankPacket::BOSS);

    txtName->SetText(Literal(entry->roleName));
    txtLv->SetText(HeroLook::LevelText(entry->level));
    RankRow::ShowStage(entry->openLevel, txtMap, txtMapLevel);
    txtZhanLi->SetText(Number::ToText(entry->mainRoleZhanli));
    txtWuJinLevel->SetText(Tr("paihang0008", entry->wujingLevel));
    nowDamage->SetText(RankingBossBar::ZipNum(entry->bossNowDamage));
    allDamage->SetText(RankingBossBar::ZipNum(entry->bossTotalDamage));
    HeroLook::ShowStars(xxs, entry->zhuanshen);
    // The former figure is removed first; otherwise a second Create would leave two figures in the
    // group.
    if (heroView) heroView->Destroy();
    heroView = HeroLook::MakeFigure(heroGroup, entry->templateId, 0, FigureDepth);
    RankRow::ShowArenaTier(entry->jjJifen, txtPVPJiFen, imgRank, imgRankName);
}
