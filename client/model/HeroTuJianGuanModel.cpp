/*
 * Keeps the collection halls and tells whether a hero sits in one. HeroModel relies on that answer
 * for its cached lists, so each update marks them as stale.
 */
#include "client/model/HeroTuJianGuanModel.h"

#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

bool HeroTuJianVo::HadHero(int heroIndex) {
    // Asked for 0, this finds an empty seat, so pass a real hero index.
    for (int seat : {heroIndex1, heroIndex2, heroIndex3, heroIndex4, heroIndex5, heroIndex6})
        if (seat == heroIndex) return true;
    return false;
}

void HeroTuJianGuanModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    Data().heroModel->updateNoShangZhen = true;
}

Ref<HeroTuJianVo> HeroTuJianGuanModel::GetHeroTuJianVo(int id) {
    return cells->Find([&](auto& hall) { return hall->id == id; });
}

Ref<HeroTuJianVo> HeroTuJianGuanModel::GetHeroTuJian(int id) {
    Ref<HeroTuJianVo> hall = GetHeroTuJianVo(id);
    if (hall) return hall;
    hall = New<HeroTuJianVo>();
    hall->id = id;
    hall->caoNum = 6;
    return hall;
}

bool HeroTuJianGuanModel::HadHero(int heroIndex) {
    return bool(cells->Find([&](auto& hall) { return hall->HadHero(heroIndex); }));
}
