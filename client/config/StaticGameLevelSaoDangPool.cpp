/*
 * Looks up a day's quick battle by its ordinal, with null beyond the last row.
 */
#include "client/config/StaticGameLevelSaoDangPool.h"

Ref<StaticGameLevelSaoDangVo> StaticGameLevelSaoDangPool::GetStaticDataVo(int id) {
    return First(&StaticGameLevelSaoDangVo::time, id);
}
