/*
 * Finds skins by hero, by number or by item, and picks the icon name that a hero shows.
 */
#include "client/config/StaticPiFuPool.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/prelude.h"

Ref<StaticPiFuVo> StaticPiFuPool::GetStaticDataVo(int id, int heroId) {
    // `pifuId` repeats from hero to hero, so both fields must match. Note the order of the
    // arguments: skin first, then hero.
    return First(&StaticPiFuVo::heroId, heroId, &StaticPiFuVo::pifuId, id);
}

Ref<StaticPiFuVo> StaticPiFuPool::GetStaticDataVoByTemplateId(int id) { return First(&StaticPiFuVo::templateId, id); }

RefList<StaticPiFuVo> StaticPiFuPool::GetStaticDataVoArr(int heroId) { return All(&StaticPiFuVo::heroId, heroId); }

std::string StaticPiFuPool::IconOf(int heroId, int pifuId) {
    // A number of 0 or less skips the lookup and falls through to the hero's own icon.
    if (Ref<StaticPiFuVo> skin = pifuId > 0 ? GetStaticDataVo(pifuId, heroId) : nullptr) return skin->icon;
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(heroId);
    // An unknown hero gives an empty name.
    return hero ? hero->icon : "";
}
