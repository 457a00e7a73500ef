#include "client/hero/OwnHeroes.h"

#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"

Ref<HeroVo> OwnHeroes::Find(int index) {
    Ref<HeroVo> hero = Data().heroModel->GetHero(index);
    return hero ? hero : Data().zhuzhanModel->GetHeroVo(index);
}
