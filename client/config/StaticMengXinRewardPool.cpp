/*
 * Looks up a reward by its id; null if no row has it.
 */
#include "client/config/StaticMengXinRewardPool.h"

Ref<StaticMengXinRewardVo> StaticMengXinRewardPool::GetStaticDataVo(int id) {
    return First(&StaticMengXinRewardVo::id, id);
}
