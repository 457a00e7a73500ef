/*
 * Finds a city's row by its id.
 */
#include "client/config/StaticTianXiaPool.h"

Ref<StaticTianXiaVo> StaticTianXiaPool::GetStaticDataVo(int id) { return First(&StaticTianXiaVo::id, id); }
