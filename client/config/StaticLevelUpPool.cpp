/*
 * Gives the experience a hero needs at a level, the largest int where no row exists.
 */
#include "client/config/StaticLevelUpPool.h"

int StaticLevelUpPool::GetStaticDataVo(int level) {
    Ref<StaticLevelUpExpVo> row = First(&StaticLevelUpExpVo::level, level);
    return row ? row->heroUpNeedExp : std::numeric_limits<int>::max();
}
