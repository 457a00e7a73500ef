/*
 * Finds the price of a kind of pull by its id.
 */
#include "client/config/StaticChouJiangPool.h"

Ref<StaticChouJiangVo> StaticChouJiangPool::GetStaticDataVo(int id) { return First(&StaticChouJiangVo::id, id); }
