/*
 * Finds a tactic by id and level together, and completes its name once the row is read.
 */
#include "client/config/StaticBingFaPool.h"

// The level is appended in place, so a second call on the same row would add it again.
void StaticBingFaVo::AfterRead() { name += "Lv." + Number::ToText(level); }

Ref<StaticBingFaVo> StaticBingFaPool::GetStaticDataVo(int id, int level) {
    return First(&StaticBingFaVo::id, id, &StaticBingFaVo::level, level);
}
