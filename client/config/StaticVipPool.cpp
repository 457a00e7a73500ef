/*
 * Finds a VIP row by its level, or by the recharge total that reaches it.
 */
#include "client/config/StaticVipPool.h"

Ref<StaticVipVo> StaticVipPool::GetStaticDataVo(int level) { return First(&StaticVipVo::level, level); }

// Searching from the end relies on rows sorted by rising `rmb`: with 0, 10 and 50, a total of 30
// gives the row of 10. Null if no row is low enough.
Ref<StaticVipVo> StaticVipPool::GetVipLevel(int rmb) {
    for (int i = datapool->Count() - 1; i >= 0; --i)
        if (datapool->At(i)->rmb <= rmb) return datapool->At(i);
    return nullptr;
}
