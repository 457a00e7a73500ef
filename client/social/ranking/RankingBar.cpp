/*
 * Draws a row of the rankings that share the plain design, and opens its bubble of heroes or
 * skills. Create stores the entry, closes the bubble and calls Show, which reads the type from
 * RankingPanel::nowRankType to choose the visible groups and then fills the labels of all of them.
 * The heroes wait until a touch opens the bubble, while the skills are filled with the row.
 */
#include "client/social/ranking/RankingBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/RankModel.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/social/ranking/RankingPanel.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int ActiveSlots = 3;
/// By the talent's page and the skill's trigger, both from 1.
constexpr const char* SkillMarks[3][2] = {
    {"jineng (1)", "jineng (22)"}, {"jineng (24)", "jineng (23)"}, {"jineng (20)", "jineng (21)"}};
}

void RankingBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &RankingBar::BtnClick), btnInfo);
    for (const Ref<HeroIcon>& icon : *heroIcons) OnClick(Bind(this, &RankingBar::BtnClick), icon->GetNode());
    btnInfo->Active(false);
}

void RankingBar::Create(Value entry) {
    rankVo = entry.As<RankVo>();
    // A row that is used again must not come back with the bubble that was open for another
    // player.
    btnInfo->Active(false);
    Show();
}

void RankingBar::Show() {
    int type = RankingPanel::nowRankType;
    if (!rankVo || type == RankPacket::BOSS) return;
    // For a type outside this range the groups stay as they were, but the labels are still filled.
    if (type >= RankPacket::GameLevel && type <= RankPacket::JJCJIFEN) {
        skillGroup->Active(type == RankPacket::MainRoleZhanLi);
        heroGroup->Active(type != RankPacket::MainRoleZhanLi);
        txtWuJinLevel->GetNode()->Active(type == RankPacket::WuJing);
        mapGroup->Active(type == RankPacket::GameLevel);
        txtZhanLi->GetNode()->Active(type == RankPacket::MainRoleZhanLi);
        groupPVP->Active(type == RankPacket::JJCJIFEN);
    }
    ShowArenaTier(rankVo->jjJifen, txtPVPJiFen, imgRank, imgRankName);
    txtWuJinLevel->SetText(Tr("paihang0008", rankVo->wujingLevel));
    txtZhanLi->SetText(Number::ToText(rankVo->mainRoleZhanli));
    for (int slot = 0; slot < skillIcons->Count(); ++slot) {
        // The first three slots take the list zhuDongSkills, the rest beiDongSkills counted from 0
        // again: slot 4 shows its entry 1.
        if (slot < ActiveSlots) ShowSkill(slot, rankVo->zhuDongSkills, slot);
        else ShowSkill(slot, rankVo->beiDongSkills, slot - ActiveSlots);
    }
    ShowStage(rankVo->openLevel, txtMap, txtMapLevel);
    ShowPlayer();
}

/// Rows are used again, so a slot without a skill must not keep that of another player.
void RankingBar::ShowSkill(int slot, Ref<List<int>> skills, int position) {
    // A list that is too short and an id of 0 both mean an empty slot, which gets the blank
    // picture and no mark.
    int id = position < skills->Count() ? skills->At(position) : 0;
    Ref<StaticSkillVo> skill = id != 0 ? Tables().staticSkillPool->GetStaticDataVo(id) : nullptr;
    Ref<ResourceManager> pictures = ResourceManager::instance;
    skillIcons->At(slot)->SetPicture(skill ? pictures->GetSkillIcon(skill->icon) : WidgetTool::Blank());
    Ref<StaticHeroTianFuVo> talent =
        skill ? Tables().staticTianFuPool->GetStaticDataVoBySkillId(skill->templateId) : nullptr;
    bool marked = talent && (skill->chufaType == 1 || skill->chufaType == 2);
    skillTypes->At(slot)->GetNode()->Active(marked);
    // Both numbers start at 1 and the table at 0: talent type 2 with trigger 1 reads
    // SkillMarks[1][0], "jineng (24)". The trigger was checked with marked, the type is checked
    // here to stay within the table.
    if (marked && talent->type >= 1 && talent->type <= std::ssize(SkillMarks))
        skillTypes->At(slot)->SpriteName(SkillMarks[talent->type - 1][skill->chufaType - 1]);
}

void RankingBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (OpenHero(clicked) || !rankVo) return;
    // Touching the row opens the bubble or closes it again; touching the bubble itself closes it.
    // A touch on a hero icon has already returned above and leaves it as it is.
    btnInfo->Active(clicked == GetNode() && !btnInfo->Active());
    if (btnInfo->Active()) PlayerLook::ShowHeroes(heroIcons, rankVo->heros);
}
