/*
 * Finds an expedition event's row by its id.
 */
#include "client/config/StaticYuanZhengEventPool.h"

Ref<StaticYuanZhengEventVo> StaticYuanZhengEventPool::GetStaticDataVo(int id) {
    return First(&StaticYuanZhengEventVo::id, id);
}
