/*
 * Finds a floor of the castle war by its number.
 */
#include "client/config/StaticChengChiPool.h"

Ref<StaticChengChiVo> StaticChengChiPool::GetStaticDataVo(int floor) { return First(&StaticChengChiVo::floor, floor); }
