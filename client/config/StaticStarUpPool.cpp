/*
 * Finds the price row whose star column equals the given number.
 */
#include "client/config/StaticStarUpPool.h"

Ref<StaticStarUpVo> StaticStarUpPool::GetStaticDataVo(int id) { return First(&StaticStarUpVo::star, id); }
