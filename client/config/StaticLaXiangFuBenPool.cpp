/*
 * Finds one dungeon level by type and level, or lists all levels of a type in the order of the
 * table.
 */
#include "client/config/StaticLaXiangFuBenPool.h"

Ref<StaticLaXiangFubenVo> StaticLaXiangFuBenPool::GetStaticDataVo(int type, int level) {
    return First(&StaticLaXiangFubenVo::fubenType, type, &StaticLaXiangFubenVo::level, level);
}

RefList<StaticLaXiangFubenVo> StaticLaXiangFuBenPool::GetStaticDataArr(int type) {
    return All(&StaticLaXiangFubenVo::fubenType, type);
}
