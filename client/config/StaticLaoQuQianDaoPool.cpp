/*
 * Looks up the reward of one sign-in day; null for a day without a row.
 */
#include "client/config/StaticLaoQuQianDaoPool.h"

Ref<StaticLaoQuQianDaoVo> StaticLaoQuQianDaoPool::GetStaticDataVo(int day) {
    return First(&StaticLaoQuQianDaoVo::day, day);
}
