/*
 * Finds one decoration by id, or the decorations of a shop tab by theme.
 */
#include "client/config/StaticJiaYuanZhuangBanPool.h"

Ref<StaticJiaYuanZhuangBanVo> StaticJiaYuanZhuangBanPool::GetStaticDataVo(int id) {
    return First(&StaticJiaYuanZhuangBanVo::id, id);
}

// The rows keep their table order.
RefList<StaticJiaYuanZhuangBanVo> StaticJiaYuanZhuangBanPool::GetStaticDataVoByTheme(int theme) {
    return All(&StaticJiaYuanZhuangBanVo::theme, theme);
}
