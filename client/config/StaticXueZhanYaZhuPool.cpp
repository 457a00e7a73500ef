/*
 * Finds the stakes of a match; the id given is compared with the rank column.
 */
#include "client/config/StaticXueZhanYaZhuPool.h"

Ref<StaticXueZhanYaZhuVo> StaticXueZhanYaZhuPool::GetStaticDataVo(int id) {
    return First(&StaticXueZhanYaZhuVo::rank, id);
}
