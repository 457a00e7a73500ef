/*
 * Finds a level of the realm by type and level together, or null.
 */
#include "client/config/StaticMiJingPool.h"

Ref<StaticMiJingVo> StaticMiJingPool::GetStaticDataVo(int mijingType, int level) {
    return First(&StaticMiJingVo::mijingType, mijingType, &StaticMiJingVo::level, level);
}
