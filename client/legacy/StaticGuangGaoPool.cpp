/*
 * Looks rows up by the value of a field: one row by its id, or all rows that share an
 * `activeType`.
 */
#include "client/legacy/StaticGuangGaoPool.h"

Ref<StaticGuangGaoVo> StaticGuangGaoPool::GetStaticDataVo(int id) { return First(&StaticGuangGaoVo::id, id); }

RefList<StaticGuangGaoVo> StaticGuangGaoPool::GetStaticDataArrayByType(int type) {
    return All(&StaticGuangGaoVo::activeType, type);
}
