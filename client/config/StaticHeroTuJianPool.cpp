/*
 * Finds a group of the collection hall by its id.
 */
#include "client/config/StaticHeroTuJianPool.h"

Ref<StaticHeroTuJianVo> StaticHeroTuJianPool::GetStaticDataVo(int id) { return First(&StaticHeroTuJianVo::id, id); }
