/*
 * Finds a talent's price row by its price id and current level together.
 */
#include "client/config/StaticTianFuLevelUpPool.h"

Ref<StaticHeroTianFuLevelUpVo> StaticTianFuLevelUpPool::GetStaticDataVo(int id, int level) {
    return First(&StaticHeroTianFuLevelUpVo::id, id, &StaticHeroTianFuLevelUpVo::level, level);
}
