/*
 * Looks the player's heroes up by index, asking heroModel first, so its record wins when
 * zhuzhanModel has one too.
 */
#include "client/hero/OwnHeroes.h"

#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"

Ref<HeroVo> OwnHeroes::Find(int index) {
    Ref<HeroVo> hero = Data().heroModel->GetHero(index);
    return hero ? hero : Data().zhuzhanModel->GetHeroVo(index);
}

// Falls back to the record passed in, so only a null argument gives null.
Ref<HeroVo> OwnHeroes::Current(Ref<HeroVo> hero) {
    Ref<HeroVo> present = hero ? Data().heroModel->GetHero(hero->index) : nullptr;
    return present ? present : hero;
}
