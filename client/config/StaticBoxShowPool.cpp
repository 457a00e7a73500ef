/*
 * Lists the recruiting chances of all heroes of one quality.
 */
#include "client/config/StaticBoxShowPool.h"

RefList<StaticBoxShowVo> StaticBoxShowPool::GetStaticDataVo(int color) { return All(&StaticBoxShowVo::color, color); }
