/*
 * Finds a duel reward row by its key column, which holds a rank or a number of wins.
 */
#include "client/config/StaticBiWuPool.h"

Ref<StaticBiWuVo> StaticBiWuPool::GetStaticDataVo(int id) { return First(&StaticBiWuVo::rankOrWinTime, id); }
