/*
 * Fills the standing and the line-ups from separate messages, told apart by opcode. Rounds are
 * merged into those held, which are cleared first when all are sent.
 */
#include "client/model/XueZhanModel.h"

#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

void XueZhanModel::Update(Ref<Json> message) { ReadKeys(this, message, Opcodes::RESPONSE_XUEZHAN); }

void XueZhanModel::UpdateBuZhen(Ref<Json> message) { ReadKeys(this, message, Opcodes::RESPONSE_XUEZHAN_BUZHEN); }

void XueZhanModel::UpdateBiWu(Ref<Json> message) {
    if (message->Int("operate") == BIWU_ALL) ClearBiWu();
    MergeBiWu(message);
}
