/*
 * Looks up the experience for an artifact's level; null without a row.
 */
#include "client/config/StaticShenQiCostExpPool.h"

Ref<StaticShenQiCostExpVo> StaticShenQiCostExpPool::GetStaticDataVo(int level) {
    return First(&StaticShenQiCostExpVo::level, level);
}
