/*
 * Finds a gift pack's row by its day number.
 */
#include "client/config/StaticShouChongPool.h"

Ref<StaticShouChongVo> StaticShouChongPool::GetStaticDataVo(int day) { return First(&StaticShouChongVo::day, day); }
