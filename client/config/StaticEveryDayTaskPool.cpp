/*
 * Finds a daily task by its templeteId, the first column.
 */
#include "client/config/StaticEveryDayTaskPool.h"

Ref<StaticEveryDayTaskVo> StaticEveryDayTaskPool::GetStaticDataVo(int id) {
    return First(&StaticEveryDayTaskVo::templeteId, id);
}
