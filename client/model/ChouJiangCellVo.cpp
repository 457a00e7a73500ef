/*
 * Settles `tip` as the message is read; time passing later leaves it.
 */
#include "client/model/ChouJiangCellVo.h"

#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

void ChouJiangCellVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    tip = oneRmbTime < Data().GetServerTime();
}
