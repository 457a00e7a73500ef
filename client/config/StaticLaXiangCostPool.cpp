/*
 * Finds a price by `levelUpId` and level together; null if no row has both.
 */
#include "client/config/StaticLaXiangCostPool.h"

Ref<StaticLaXiangCostVo> StaticLaXiangCostPool::GetStaticDataVo(int id, int level) {
    return First(&StaticLaXiangCostVo::id, id, &StaticLaXiangCostVo::level, level);
}
