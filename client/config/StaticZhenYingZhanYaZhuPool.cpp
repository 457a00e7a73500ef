/*
 * Finds the row whose rank column equals the given rank.
 */
#include "client/config/StaticZhenYingZhanYaZhuPool.h"

Ref<StaticZhenYingZhanYaZhuVo> StaticZhenYingZhanYaZhuPool::GetStaticDataVo(int rank) {
    return First(&StaticZhenYingZhanYaZhuVo::rank, rank);
}
