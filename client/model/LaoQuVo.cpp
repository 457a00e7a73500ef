/*
 * Derives the bonus from the flag just read, so a message that switches the flag off also takes
 * the bonus back to 0.
 */
#include "client/model/LaoQuVo.h"

#include "engine/reflect/Records.h"

void LaoQuVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    addExp = openLaoQuExp ? 10 : 0;
}
