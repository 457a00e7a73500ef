/*
 * Finds an expedition effect's row by its id.
 */
#include "client/config/StaticYuanZhengBuffPool.h"

Ref<StaticYuanZhengBuffVo> StaticYuanZhengBuffPool::GetStaticDataVo(int id) {
    return First(&StaticYuanZhengBuffVo::id, id);
}
