/*
 * Finds the reward row of a chapter by its id.
 */
#include "client/config/StaticChapterRewardPool.h"

Ref<StaticChaperRewardVo> StaticChapterRewardPool::GetStaticDataVo(int id) {
    return First(&StaticChaperRewardVo::id, id);
}
