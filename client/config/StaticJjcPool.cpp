/*
 * Maps arena points to a tier, and lists the tiers of a group.
 */
#include "client/config/StaticJjcPool.h"

Ref<StaticJjcVo> StaticJjcPool::GetStaticDataVo(int jifen) {
    for (const auto& tier : *datapool)
        if (tier->startJiFen <= jifen && jifen <= tier->endJiFen) return tier;
    // Points below the first tier land here too, not just those above the last; an empty table
    // gives null.
    return datapool->IsEmpty() ? nullptr : datapool->Last();
}

RefList<StaticJjcVo> StaticJjcPool::GetStaticDataVoByLevel(int level) {
    RefList<StaticJjcVo> tiers = All(&StaticJjcVo::duanweiLevel, level);
    // Highest first holds only while the table lists its tiers in rising order.
    tiers->Reverse();
    return tiers;
}
