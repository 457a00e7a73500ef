/*
 * Finds a tower floor's row by its level.
 */
#include "client/config/StaticWuJinPool.h"

Ref<StaticWuJinVo> StaticWuJinPool::GetStaticDataVo(int level) { return First(&StaticWuJinVo::level, level); }
