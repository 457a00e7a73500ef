/*
 * Collects talks for an ordered pair; swapping the heroes asks for other rows.
 */
#include "client/config/StaticJiaYuanTalkPool.h"

RefList<StaticJiaYuanTalkVo> StaticJiaYuanTalkPool::GetStaticDataVo(int heroid1, int heroid2) {
    return All(&StaticJiaYuanTalkVo::heroid1, heroid1, &StaticJiaYuanTalkVo::heroid2, heroid2);
}
