/*
 * Finds the tasks of the camp war, one by its id or all that share an opening day.
 */
#include "client/config/StaticZhenYingZhanTaskPool.h"

Ref<StaticZhenYingZhanTaskVo> StaticZhenYingZhanTaskPool::GetStaticDataVo(int id) {
    return First(&StaticZhenYingZhanTaskVo::id, id);
}

RefList<StaticZhenYingZhanTaskVo> StaticZhenYingZhanTaskPool::GetStaticDataArrayByDay(int day) {
    return All(&StaticZhenYingZhanTaskVo::openDay, day);
}
