#include "client/bag/recruit/BoxShowCell.h"

#include "client/config/StaticBoxShowPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/SimpleHeroVo.h"
#include "client/prelude.h"

void BoxShowCell::Create(Ref<StaticBoxShowVo> row) {
    staticBoxShowVo = row;
    Show();
}

void BoxShowCell::Show() {
    if (!staticBoxShowVo) return;
    txtRate->SetText(staticBoxShowVo->rate);
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(staticBoxShowVo->id);
    if (!hero) return Log::Error("the hero table has no row " + std::to_string(staticBoxShowVo->id));
    Ref<SimpleHeroVo> summary = New<SimpleHeroVo>();
    summary->templateId = staticBoxShowVo->id;
    heroIcon->CreateRankIcon(summary);
    imgName->SetText(hero->heroName);
    imgName->GradientTop(AITool::GetHeroNameColor(hero->color));
}
