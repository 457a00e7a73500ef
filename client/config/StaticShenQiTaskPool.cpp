/*
 * Finds the task row whose id column equals the given id.
 */
#include "client/config/StaticShenQiTaskPool.h"

Ref<StaticShenQiTaskVo> StaticShenQiTaskPool::GetStaticDataVo(int id) { return First(&StaticShenQiTaskVo::id, id); }
