/*
 * Finds the price of a gold purchase by its number within the day.
 */
#include "client/config/StaticBuyGoldPool.h"

Ref<StaticBuyGoldVo> StaticBuyGoldPool::GetStaticDataVo(int time) { return First(&StaticBuyGoldVo::time, time); }
