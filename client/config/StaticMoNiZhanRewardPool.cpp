/*
 * Hands out the first row, which holds all the rewards; null while the table is empty.
 */
#include "client/config/StaticMoNiZhanRewardPool.h"

Ref<StaticMoNiZhanRewardVo> StaticMoNiZhanRewardPool::GetStaticDataVo() { return First(); }
