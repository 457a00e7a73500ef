/*
 * Looks up an artifact by its hero's template; null if there is none.
 */
#include "client/config/StaticShenQiPool.h"

Ref<StaticShenQiVo> StaticShenQiPool::GetStaticDataVo(int templateId) {
    return First(&StaticShenQiVo::templateId, templateId);
}
