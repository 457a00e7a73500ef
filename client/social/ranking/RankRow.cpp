/*
 * Holds what the ranking rows share: drawing the player's part and filling stage and arena labels
 * from the static tables. ShowPlayer works on the row's own rankVo, which the derived rows check
 * for null before they call it. The other helpers are static and take their labels as arguments,
 * so that views which are not rows can use them too.
 */
#include "client/social/ranking/RankRow.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJjcPool.h"
#include "client/core/forms/LanguageTool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/RoleVo.h"
#include "client/model/SimpleHeroVo.h"
#include "client/prelude.h"
#include "client/social/PlayerLook.h"
#include "client/stage/StageRules.h"
#include "client/ui/Shortcuts.h"

void RankRow::ShowPlayer() {
    // Place 0 means that the player is not ranked, and the other text takes the number's place.
    txtRank->GetNode()->Active(rankVo->rank != 0);
    txtRank->SetText(Number::ToText(rankVo->rank));
    txtWeiShangBang->Active(rankVo->rank == 0);
    PlayerLook::ShowHead(iconHead, rankVo->templateId);
    txtName->SetText(Literal(rankVo->roleName));
    txtLv->SetText(HeroLook::LevelText(rankVo->level));
    heroStar->Create(rankVo->zhuanshen);
    if (!objTeamMember) return;
    // The player's own row gets no team mark, even when the team lookup would find the name.
    objTeamMember->Active(rankVo->roleName != Data().roleVo->roleName && PlayerLook::IsTeamMate(rankVo->roleName));
    // The mark stands 13 units after the printed name, so the name has to be set before its width
    // is measured.
    objTeamMember->Position(
        {txtName->GetNode()->Position().x + txtName->PrintedSize().x + 13, objTeamMember->Position().y});
}

bool RankRow::OpenHero(Ref<Node> clicked) {
    Ref<HeroIcon> icon = clicked->Get<HeroIcon>();
    if (!icon) return false;
    Ref<StaticHeroVo> hero =
        icon->simpleVo ? Tables().staticHeroPool->GetStaticDataVo(icon->simpleVo->templateId) : nullptr;
    if (hero) Shortcuts::OpenHero(hero);
    // An icon without a hero also gives true: the touch was meant for an icon, and the caller
    // should not treat it as a touch on the row.
    return true;
}

void RankRow::ShowStage(int stage, Ref<Label> chapter, Ref<Label> number) {
    Ref<StaticGameLevelVo> row = Tables().staticGameLevelPool->GetStaticDataVo(stage);
    if (!row) return;
    chapter->SetText(LanguageTool::GetMapName(row->chapterId));
    number->SetText(StageRules::StageLabel(stage));
}

void RankRow::ShowArenaTier(int score, Ref<Label> points, Ref<Image> badge, Ref<Label> name) {
    // The points are written before the tier is looked up, so they show even when no tier fits;
    // badge and name then stay as they were.
    points->SetText(Number::ToText(score));
    Ref<StaticJjcVo> tier = Tables().staticJjcPool->GetStaticDataVo(score);
    if (!tier) return;
    badge->SetPicture(ResourceManager::instance->GetRank(tier->icon));
    badge->MakePixelPerfect();
    name->SetText(tier->duanwei);
}
