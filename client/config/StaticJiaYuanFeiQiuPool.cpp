/*
 * Finds monument levels by number, or by how many heroes may work.
 */
#include "client/config/StaticJiaYuanFeiQiuPool.h"

Ref<StaticJiaYuanFeiQiuVo> StaticJiaYuanFeiQiuPool::GetStaticDataVo(int level) {
    return First(&StaticJiaYuanFeiQiuVo::level, level);
}

// If levels 1 to 3 allow 1, 1 and 2 heroes, asking for 1 gives level 1.
int StaticJiaYuanFeiQiuPool::GetLevelByWorkNum(int workNum) {
    Ref<StaticJiaYuanFeiQiuVo> row = First(&StaticJiaYuanFeiQiuVo::heroNum, workNum);
    return row ? row->level : 50;
}
