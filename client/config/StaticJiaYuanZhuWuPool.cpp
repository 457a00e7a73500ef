/*
 * Finds main house levels by number, or by the places for workers that they allow.
 */
#include "client/config/StaticJiaYuanZhuWuPool.h"

Ref<StaticJiaYuanZhuWuVo> StaticJiaYuanZhuWuPool::GetStaticDataVo(int level) {
    return First(&StaticJiaYuanZhuWuVo::level, level);
}

// A result of 50 can also stand for "no such number", so it does not prove that a row exists.
int StaticJiaYuanZhuWuPool::GetLevelByWorkNum(int workNum) {
    Ref<StaticJiaYuanZhuWuVo> row = First(&StaticJiaYuanZhuWuVo::heroNum, workNum);
    return row ? row->level : 50;
}

// Searches `nongtianNum` instead of `heroNum`, with the same fallback.
int StaticJiaYuanZhuWuPool::GetLevelByNongTianNum(int workNum) {
    Ref<StaticJiaYuanZhuWuVo> row = First(&StaticJiaYuanZhuWuVo::nongtianNum, workNum);
    return row ? row->level : 50;
}
