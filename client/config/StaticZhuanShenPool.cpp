/*
 * Turns # in descriptions into line breaks and finds a rebirth by its id.
 */
#include "client/config/StaticZhuanShenPool.h"

void StaticZhuanShenVo::AfterRead() { desc = Text::Replace(desc, "#", "\r\n"); }

Ref<StaticZhuanShenVo> StaticZhuanShenPool::GetStaticDataVo(int id) { return First(&StaticZhuanShenVo::id, id); }
