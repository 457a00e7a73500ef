/*
 * Finds a rebate by its exact `cost`; an amount between two rows gives null.
 */
#include "client/config/StaticMengXinRewardFanLiPool.h"

Ref<StaticMengXinRewardFanLiVo> StaticMengXinRewardFanLiPool::GetStaticDataVo(int cost) {
    return First(&StaticMengXinRewardFanLiVo::cost, cost);
}
