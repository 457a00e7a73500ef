/*
 * Finds the reward row whose level equals the given stage exactly.
 */
#include "client/config/StaticTargetRewardPool.h"

Ref<StaticTargetRewardVo> StaticTargetRewardPool::GetStaticDataVo(int level) {
    return First(&StaticTargetRewardVo::level, level);
}
