/*
 * Finds a sign-in row by the number of its day.
 */
#include "client/config/StaticZhouQianDaoPool.h"

Ref<StaticZhouQianDaoVo> StaticZhouQianDaoPool::GetStaticDataVo(int day) {
    return First(&StaticZhouQianDaoVo::day, day);
}
