/*
 * Looks up a person by `templeteId`; null if no row has it.
 */
#include "client/config/StaticNpcPool.h"

Ref<StaticNpcVo> StaticNpcPool::GetStaticDataVo(int id) { return First(&StaticNpcVo::templeteId, id); }
