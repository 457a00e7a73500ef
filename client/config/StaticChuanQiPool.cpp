/*
 * Finds a level of the legends by its id.
 */
#include "client/config/StaticChuanQiPool.h"

Ref<StaticChuanQiVo> StaticChuanQiPool::GetStaticDataVo(int id) { return First(&StaticChuanQiVo::id, id); }
