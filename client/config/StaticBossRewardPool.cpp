/*
 * Finds a boss reward by boss id and place, both of which must match.
 */
#include "client/config/StaticBossRewardPool.h"

Ref<StaticBossRewardVo> StaticBossRewardPool::GetStaticDataVo(int id, int rank) {
    return First(&StaticBossRewardVo::id, id, &StaticBossRewardVo::rank, rank);
}
