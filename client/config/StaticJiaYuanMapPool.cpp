/*
 * Collects the cells of one layer of the home's map.
 */
#include "client/config/StaticJiaYuanMapPool.h"

RefList<StaticJiaYuanMapVo> StaticJiaYuanMapPool::GetStaticDataVosByType(int type) {
    return All(&StaticJiaYuanMapVo::type, type);
}
