/*
 * Searches the same rows by either of two columns, the level or the number of the purchase.
 */
#include "client/config/StaticTianFuDianPool.h"

Ref<StaticHeroTianFuDianVo> StaticTianFuDianPool::GetStaticDataVo(int level) {
    return First(&StaticHeroTianFuDianVo::level, level);
}

Ref<StaticHeroTianFuDianVo> StaticTianFuDianPool::getStaticDataPriceVo(int buyTimes) {
    return First(&StaticHeroTianFuDianVo::buyTimes, buyTimes);
}
