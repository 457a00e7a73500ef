/*
 * Finds the ranking bonus of one place by its rank.
 */
#include "client/config/StaticBossBattleRewardPool.h"

Ref<StaticBossBattleRewardVo> StaticBossBattleRewardPool::GetStaticDataVo(int rank) {
    return First(&StaticBossBattleRewardVo::rank, rank);
}
