#include "client/model/ChouJiangCellVo.h"

#include "client/model/DataPool.h"
#include "engine/reflect/Records.h"

void ChouJiangCellVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    tip = oneRmbTime < DataPool::instance->GetServerTime();
}
