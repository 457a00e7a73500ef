/*
 * Finds a team battle setting by its id, null when no row has it.
 */
#include "client/config/StaticGroupBattleConfigPool.h"

Ref<StaticGroupBattleConfigVo> StaticGroupBattleConfigPool::GetStaticDataVo(int id) {
    return First(&StaticGroupBattleConfigVo::id, id);
}
