/*
 * Finds a camp by comparing the id column of the rows.
 */
#include "client/config/StaticZhenYingListPool.h"

Ref<StaticZhenYingListVo> StaticZhenYingListPool::GetStaticDataVo(int id) {
    return First(&StaticZhenYingListVo::id, id);
}
