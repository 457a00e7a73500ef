/*
 * Serves shop rows by record id, or by shop for the player's current rebirth count.
 */
#include "client/config/StaticShopPool.h"

#include "client/model/DataPool.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"

Ref<StaticShopVo> StaticShopPool::GetStaticDataVo(int id) { return First(&StaticShopVo::recordId, id); }

// The rebirth count is read at each call and must match exactly, so a list fetched before a
// rebirth still holds the old count's goods.
RefList<StaticShopVo> StaticShopPool::GetStaticDataVoByType(int type) {
    int zhuanshen = Data().zhuanShenModel->zhuanshen;
    return All(&StaticShopVo::shopId, type, &StaticShopVo::zhuanshen, zhuanshen);
}
