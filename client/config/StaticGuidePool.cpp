/*
 * Finds tutorial steps by tutorial and place, or the opening step that suits a level.
 */
#include "client/config/StaticGuidePool.h"

Ref<StaticGuideVo> StaticGuidePool::GetStaticDataVo(int id, int index) {
    return First(&StaticGuideVo::id, id, &StaticGuideVo::goIndex, index);
}

Ref<StaticGuideVo> StaticGuidePool::GetStaticDataVoByLevel(int level) {
    for (int i = 0, last = datapool->Count() - 1; i <= last; ++i) {
        Ref<StaticGuideVo> step = datapool->At(i);
        if (step->goIndex != 0) continue;
        // Testing `i == last` first keeps `At(i + 1)` inside the table. With a first step at level
        // 5 and the next row at 9, level 7 matches.
        if (i == last || (step->level <= level && datapool->At(i + 1)->level >= level)) return step;
    }
    return nullptr;
}
