/*
 * Fills the model from two messages, each read under its own opcode, and finds lines, events and
 * effects by number with a search from the front of the list.
 */
#include "client/model/YuanZhengModel.h"

#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

// Searches the events of this line only, so the line has to be fetched with GetLine first.
Ref<YuanZhengEventVo> YuanZhengLineVo::GetEvent(int pos) {
    return evtList->Find([&](const Ref<YuanZhengEventVo>& event) { return event->pos == pos; });
}

void YuanZhengModel::UpdateYuanZheng(Ref<Json> message) { ReadKeys(this, message, Opcodes::RESPONSE_YUANZHENG); }

void YuanZhengModel::UpdateBuZhen(Ref<Json> message) { ReadKeys(this, message, Opcodes::RESPONSE_YUANZHENG_BUZHEN); }

Ref<YuanZhengLineVo> YuanZhengModel::GetLine(int line) {
    return evtList->Find([&](const Ref<YuanZhengLineVo>& held) { return held->line == line; });
}

Ref<YuanZhengEftVo> YuanZhengModel::GetEft(int eftId) {
    return eftList->Find([&](const Ref<YuanZhengEftVo>& effect) { return effect->eftId == eftId; });
}
