/*
 * Finds the price of an appraisal; the id passed in is a level.
 */
#include "client/config/StaticEquipJianDingPool.h"

Ref<StaticEquipJianDingVo> StaticEquipJianDingPool::GetStaticDataVo(int id) {
    return First(&StaticEquipJianDingVo::level, id);
}
