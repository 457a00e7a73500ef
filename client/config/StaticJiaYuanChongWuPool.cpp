/*
 * Finds pet levels by number, or by how many heroes may work.
 */
#include "client/config/StaticJiaYuanChongWuPool.h"

Ref<StaticJiaYuanChongWuVo> StaticJiaYuanChongWuPool::GetStaticDataVo(int level) {
    return First(&StaticJiaYuanChongWuVo::level, level);
}

// Matches the exact number and takes the first such row, so the table must list lower levels
// first.
int StaticJiaYuanChongWuPool::GetLevelByWorkNum(int workNum) {
    Ref<StaticJiaYuanChongWuVo> row = First(&StaticJiaYuanChongWuVo::heroNum, workNum);
    return row ? row->level : 50;
}
