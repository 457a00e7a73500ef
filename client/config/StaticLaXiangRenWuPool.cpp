/*
 * Looks up a task of the dungeons by its id; null if there is none.
 */
#include "client/config/StaticLaXiangRenWuPool.h"

Ref<StaticLaXiangRenWuVo> StaticLaXiangRenWuPool::GetStaticDataVo(int id) {
    return First(&StaticLaXiangRenWuVo::id, id);
}
