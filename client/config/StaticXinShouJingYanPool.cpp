/*
 * Finds a reward row by its id, not by the level it rewards.
 */
#include "client/config/StaticXinShouJingYanPool.h"

Ref<StaticXinShouJingYanVo> StaticXinShouJingYanPool::GetStaticDataVo(int id) {
    return First(&StaticXinShouJingYanVo::id, id);
}
