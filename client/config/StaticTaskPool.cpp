/*
 * Finds a task's row by its template id column.
 */
#include "client/config/StaticTaskPool.h"

Ref<StaticTaskVo> StaticTaskPool::GetStaticDataVo(int id) { return First(&StaticTaskVo::templeteId, id); }
