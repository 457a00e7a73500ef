/*
 * Finds a team boss by its own id, not by its hero's templateId.
 */
#include "client/config/StaticZuDuiBossPool.h"

Ref<StaticZuDuiBossVo> StaticZuDuiBossPool::GetStaticDataVo(int id) { return First(&StaticZuDuiBossVo::id, id); }
