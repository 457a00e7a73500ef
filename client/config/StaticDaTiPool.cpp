/*
 * Hands out the quiz rules without a key, as the table's first row.
 */
#include "client/config/StaticDaTiPool.h"

Ref<StaticDaTiVo> StaticDaTiPool::GetStaticDataVo() { return First(); }
