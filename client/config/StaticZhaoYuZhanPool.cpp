/*
 * Finds a row by its level, although the parameter is called id.
 */
#include "client/config/StaticZhaoYuZhanPool.h"

Ref<StaticZhaoYuZhanVo> StaticZhaoYuZhanPool::GetStaticDataVo(int id) { return First(&StaticZhaoYuZhanVo::level, id); }
