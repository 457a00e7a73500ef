/*
 * Shows the picture, name and chance of one hero from the row that BoxShowBar hands over.
 */
#include "client/bag/recruit/BoxShowCell.h"

#include "client/config/StaticBoxShowPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"

void BoxShowCell::Create(Ref<StaticBoxShowVo> row) {
    staticBoxShowVo = row;
    Show();
}

void BoxShowCell::Show() {
    if (!staticBoxShowVo) return;
    // Set before the hero is looked up, so the chance shows even when the hero table lacks the
    // row.
    txtRate->SetText(staticBoxShowVo->rate);
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(staticBoxShowVo->id);
    if (!hero) return Log::Error("the hero table has no row " + std::to_string(staticBoxShowVo->id));
    HeroLook::ShowTemplate(heroIcon, staticBoxShowVo->id);
    heroIcon->HideInfo();
    imgName->SetText(hero->heroName);
    imgName->GradientTop(AITool::GetHeroNameColor(hero->color));
}
