/*
 * Fills three labels from a hero's row, which must not be null.
 */
#include "client/hero/info/HeroTypeInfoPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/constants/ZhenYingDefine.h"
#include "client/hero/widgets/HeroLook.h"

void HeroTypeInfoPanel::Create(Ref<StaticHeroVo> hero) {
    staticHeroVo = hero;
    txtZhongZu->SetText(ZhenYingDefine::GetZhongZuName(hero->zhongzu));
    txtDingWei->SetText(HeroLook::ClassLine(hero));
    // Looks for a backslash followed by an n, not for a real line break.
    txtZhiZe->SetText(Text::Replace(hero->battleDuty, "\\n", "，"));
}
