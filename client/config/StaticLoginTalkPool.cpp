/*
 * Picks a greeting hero by id or by position in the table.
 */
#include "client/config/StaticLoginTalkPool.h"

Ref<StaticLoginTalkVo> StaticLoginTalkPool::GetStaticDataVoById(int id) { return First(&StaticLoginTalkVo::id, id); }

Ref<StaticLoginTalkVo> StaticLoginTalkPool::GetStaticDataVoByIndex(int& index) {
    // With 5 rows, index 5 becomes 0 but 6 gives null; an empty table gives null for 0 too.
    if (index == datapool->Count()) index = 0;
    return index >= 0 && index < datapool->Count() ? datapool->At(index) : nullptr;
}
