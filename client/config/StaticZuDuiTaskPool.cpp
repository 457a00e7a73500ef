/*
 * Finds a team task by the id in its first column.
 */
#include "client/config/StaticZuDuiTaskPool.h"

Ref<StaticZuDuiTaskVo> StaticZuDuiTaskPool::GetStaticDataVo(int id) { return First(&StaticZuDuiTaskVo::id, id); }
