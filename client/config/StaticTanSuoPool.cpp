/*
 * Hands out the table's first row, so the lookup needs no key.
 */
#include "client/config/StaticTanSuoPool.h"

Ref<StaticTanSuoVo> StaticTanSuoPool::GetStaticDataVo() { return First(); }
