/*
 * Finds the tip of a newly opened button by its id.
 */
#include "client/config/StaticGuideTipPool.h"

Ref<StaticGuideTipVo> StaticGuideTipPool::GetStaticDataVo(int id) { return First(&StaticGuideTipVo::id, id); }
