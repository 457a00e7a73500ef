#include "client/config/StaticShopPool.h"

#include "client/model/DataPool.h"
#include "client/model/ZhuanShenModel.h"

Ref<StaticShopVo> StaticShopPool::GetStaticDataVo(int id) { return First(&StaticShopVo::recordId, id); }

Ref<List<Ref<StaticShopVo>>> StaticShopPool::GetStaticDataVoByType(int type) {
    int zhuanshen = DataPool::instance->zhuanShenModel->zhuanshen;
    return All(&StaticShopVo::shopId, type, &StaticShopVo::zhuanshen, zhuanshen);
}
