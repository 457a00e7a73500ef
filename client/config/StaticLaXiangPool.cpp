/*
 * Finds a figure by its hero's template or by its item, the first match or null.
 */
#include "client/config/StaticLaXiangPool.h"

Ref<StaticLaXiangVo> StaticLaXiangPool::GetStaticDataVo(int id) { return First(&StaticLaXiangVo::templateId, id); }

Ref<StaticLaXiangVo> StaticLaXiangPool::GetStaticDataVoByItemId(int itemId) {
    return First(&StaticLaXiangVo::itemId, itemId);
}
