/*
 * Adds the big art to the common reveal. Only ShowView differs from HeroFirstGetPanel, and it runs
 * from the base Create, which has stored the hero by then.
 */
#include "client/hero/reveal/HeroFirstGetLiHuiPanel.h"

#include "client/config/StaticHeroPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"

void HeroFirstGetLiHuiPanel::OnStart() { HeroFirstGetPanel::OnStart(); }
void HeroFirstGetLiHuiPanel::Remove() { HeroFirstGetPanel::Remove(); }
void HeroFirstGetLiHuiPanel::BtnClick(Ref<Node> clicked) { HeroFirstGetPanel::BtnClick(clicked); }

void HeroFirstGetLiHuiPanel::Create(Ref<StaticHeroVo> hero, CallBackFunctionWithObject callback) {
    HeroFirstGetPanel::Create(hero, callback);
}

void HeroFirstGetLiHuiPanel::ShowView() {
    HeroFirstGetPanel::ShowView();
    // Cleared even for a hero without such art, so nothing remains from an earlier drawing.
    Tools::ClearTransFormChild(tsHeroLiHui);
    if (staticHeroVo->blLiHui) HeroLook::MakeBigArt(tsHeroLiHui, staticHeroVo);
}
