/*
 * Finds the experience row of a level, passed in as id.
 */
#include "client/config/StaticExpPool.h"

Ref<StaticExpVo> StaticExpPool::GetStaticDataVo(int id) { return First(&StaticExpVo::level, id); }
