/*
 * Finds farm plot levels by number, or by how many heroes may work.
 */
#include "client/config/StaticJiaYuanNongTianPool.h"

Ref<StaticJiaYuanNongTianVo> StaticJiaYuanNongTianPool::GetStaticDataVo(int level) {
    return First(&StaticJiaYuanNongTianVo::level, level);
}

// Only an equal `heroNum` counts: a number skipped between two levels gives 50, not the next
// higher level.
int StaticJiaYuanNongTianPool::GetLevelByWorkNum(int workNum) {
    Ref<StaticJiaYuanNongTianVo> row = First(&StaticJiaYuanNongTianVo::heroNum, workNum);
    return row ? row->level : 50;
}
