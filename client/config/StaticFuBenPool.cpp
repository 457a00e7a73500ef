/*
 * Finds the dungeon row that matches both type and level.
 */
#include "client/config/StaticFuBenPool.h"

Ref<StaticFuBenVo> StaticFuBenPool::GetStaticDataVo(int type, int level) {
    return First(&StaticFuBenVo::fubenType, type, &StaticFuBenVo::level, level);
}
