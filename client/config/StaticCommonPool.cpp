/*
 * Finds the numbers of a rule by its id.
 */
#include "client/config/StaticCommonPool.h"

Ref<StaticCommonVo> StaticCommonPool::GetStaticDataVo(int id) { return First(&StaticCommonVo::id, id); }
