/*
 * Finds a word exchange by its id, null when there is none.
 */
#include "client/config/StaticJiZiDuiHuanPool.h"

Ref<StaticJiZiDuiHuanVo> StaticJiZiDuiHuanPool::GetStaticDataVo(int id) { return First(&StaticJiZiDuiHuanVo::id, id); }
