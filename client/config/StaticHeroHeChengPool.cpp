/*
 * Finds a row of hero synthesis costs and chances by id.
 */
#include "client/config/StaticHeroHeChengPool.h"

Ref<StaticHeroHeChengVo> StaticHeroHeChengPool::GetStaticDataVo(int id) { return First(&StaticHeroHeChengVo::id, id); }
