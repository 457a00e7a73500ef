/*
 * Looks up a level of the player's own figure; null where no row has it.
 */
#include "client/config/StaticLaXiangExpUpPool.h"

Ref<StaticLaXiangExpUpVo> StaticLaXiangExpUpPool::GetStaticDataVo(int level) {
    return First(&StaticLaXiangExpUpVo::nowLevel, level);
}
