/*
 * Shows one hero's large art, clearing the holder first so that figures don't pile up.
 */
#include "client/hero/info/HeroLiHuiPanel.h"

#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"

void HeroLiHuiPanel::Create(Ref<StaticHeroVo> hero) {
    staticHero = hero;
    Tools::ClearTransFormChild(tsLiHui);
    anim = HeroLook::MakeBigArt(tsLiHui, hero);
}
