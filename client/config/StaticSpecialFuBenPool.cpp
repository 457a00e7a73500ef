/*
 * Finds the dungeon row that matches both the type and the level.
 */
#include "client/config/StaticSpecialFuBenPool.h"

Ref<StaticSpecialFubenVo> StaticSpecialFuBenPool::GetStaticDataVo(int type, int level) {
    return First(&StaticSpecialFubenVo::fubenType, type, &StaticSpecialFubenVo::level, level);
}
