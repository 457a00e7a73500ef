/*
 * Searches the achievements by one column at a time: the id and title searches give a single row,
 * the type and group searches give a list of the matching rows.
 */
#include "client/config/StaticAchievementPool.h"

Ref<StaticAchievementVo> StaticAchievementPool::GetStaticDataVo(int id) { return First(&StaticAchievementVo::id, id); }

Ref<StaticAchievementVo> StaticAchievementPool::GetStaticDataVoByTitle(int id) {
    return First(&StaticAchievementVo::titleId, id);
}

RefList<StaticAchievementVo> StaticAchievementPool::GetStaticDataVoByType(int type) {
    return All(&StaticAchievementVo::type, type);
}

RefList<StaticAchievementVo> StaticAchievementPool::GetStaticDataVoByGroup(int group) {
    return All(&StaticAchievementVo::groupId, group);
}
