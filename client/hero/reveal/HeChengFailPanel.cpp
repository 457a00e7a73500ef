/*
 * Hands each step of the reveal on to HeroFirstGetPanel unchanged, so timing, callback and drawing
 * are the ones described there.
 */
#include "client/hero/reveal/HeChengFailPanel.h"

void HeChengFailPanel::OnStart() { HeroFirstGetPanel::OnStart(); }
void HeChengFailPanel::Remove() { HeroFirstGetPanel::Remove(); }
void HeChengFailPanel::BtnClick(Ref<Node> clicked) { HeroFirstGetPanel::BtnClick(clicked); }
void HeChengFailPanel::ShowView() { HeroFirstGetPanel::ShowView(); }

void HeChengFailPanel::Create(Ref<StaticHeroVo> hero, CallBackFunctionWithObject callback) {
    HeroFirstGetPanel::Create(hero, callback);
}
