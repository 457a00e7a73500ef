/*
 * Finds the strengthening price whose level matches exactly.
 */
#include "client/config/StaticEquipStrengPool.h"

Ref<StaticStrengPriceVo> StaticEquipStrengPool::GetStaticDataVo(int level) {
    return First(&StaticStrengPriceVo::level, level);
}
