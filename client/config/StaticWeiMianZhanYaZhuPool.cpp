/*
 * Finds the stakes of a match by its number in the rank column.
 */
#include "client/config/StaticWeiMianZhanYaZhuPool.h"

Ref<StaticWeiMianZhanYaZhuVo> StaticWeiMianZhanYaZhuPool::GetStaticDataVo(int rank) {
    return First(&StaticWeiMianZhanYaZhuVo::rank, rank);
}
