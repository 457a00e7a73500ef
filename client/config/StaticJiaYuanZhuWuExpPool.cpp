/*
 * Finds home experience by level and rebirths, both of which must match one row.
 */
#include "client/config/StaticJiaYuanZhuWuExpPool.h"

Ref<StaticJiaYuanZhuWuExpVo> StaticJiaYuanZhuWuExpPool::GetStaticDataVo(int level, int zhuansheng) {
    return First(&StaticJiaYuanZhuWuExpVo::level, level, &StaticJiaYuanZhuWuExpVo::zhuansheng, zhuansheng);
}
