/*
 * Finds a star's row by its star id.
 */
#include "client/config/StaticStarPool.h"

Ref<StaticStarVo> StaticStarPool::GetStaticDataVo(int starId) { return First(&StaticStarVo::starId, starId); }
