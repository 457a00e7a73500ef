/*
 * Keeps the hero it is handed in `nowHero`.
 */
#include "client/hero/HeroDanYaoPanel.h"

#include "client/model/HeroVo.h"

void HeroDanYaoPanel::Create(Ref<HeroVo> hero) { nowHero = hero; }
