/*
 * Finds the first awakening row for a hero or a skill; null without a match.
 */
#include "client/config/StaticJueXingPool.h"

Ref<StaticJueXingVo> StaticJueXingPool::GetStaticDataVo(int templateId) {
    return First(&StaticJueXingVo::heroId, templateId);
}

Ref<StaticJueXingVo> StaticJueXingPool::ifJuXingSkill(int skillId) { return First(&StaticJueXingVo::skillId, skillId); }
