/*
 * Finds what the battle view shows of a buff by the buff's id.
 */
#include "client/config/StaticBuffPool.h"

Ref<StaticBuffVo> StaticBuffPool::GetStaticDataVo(int id) { return First(&StaticBuffVo::id, id); }
