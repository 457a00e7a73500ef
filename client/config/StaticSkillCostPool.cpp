/*
 * Prices a skill level by cost id and level together, with the table's last row as fallback.
 */
#include "client/config/StaticSkillCostPool.h"

Ref<StaticSkillCostVo> StaticSkillCostPool::GetStaticDataVo(int id, int level) {
    Ref<StaticSkillCostVo> cost = First(&StaticSkillCostVo::id, id, &StaticSkillCostVo::level, level);
    // The fallback is the last row of the whole table, whatever its id; an empty table gives null
    // instead of a call to Last().
    return cost || datapool->IsEmpty() ? cost : datapool->Last();
}
