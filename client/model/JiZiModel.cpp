/*
 * Keeps the state of the word event: its day, tasks, exchanges and the hint that the exchange was
 * not opened today. Update takes in a message and renews the hint when the day changes, while
 * NoteResult stores a payment until it can be shown.
 */
#include "client/model/JiZiModel.h"

#include "client/config/StaticDataPool.h"
#include "client/core/PlayerKey.h"
#include "client/core/localStorage.h"
#include "client/model/Active7Vo.h"
#include "client/model/ResponseSuccessData.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

namespace {
constexpr int Days = 7;
}

void JiZiModel::Update(Ref<Json> message) {
    // Taken before ReadKeys replaces nowDay. Both sides of the later comparison are capped, so
    // going from day 7 to 8 is no change.
    const int before = OverDay();
    ReadKeys(this, message);
    // Needs the nowDay that ReadKeys has just set.
    RefList<Active15Vo> sent = Active15Vo::ReadAll(message, nowDay, Tables().staticJiZiTaskPool);
    // The old list is emptied after the swap, so whoever still holds it finds no tasks there.
    std::exchange(cells, sent)->Clear();
    JsonReader in(message);
    in.Refill("a", jiziIds);
    in.Refill("b", jiziTimes);
    // The model outlasts a login, and the game may run for days.
    if (std::exchange(firstInit, false) || std::min(nowDay, Days) != before) GetDuiHuanTip();
}

void JiZiModel::NoteResult(Ref<ResponseSuccessData> result) {
    if (result->successType == 1 && result->requestId == Opcodes::REQUEST_JIZI && result->param1 == JiZiPacket::HUISHOU)
        untoldPayment = result->param2;
}

/// The panel notes the day on which the exchange was opened last.
void JiZiModel::GetDuiHuanTip() {
    // With "3" stored the hint is off on day 3 and on again on day 4.
    duihuanTip = localStorage::getItem(PlayerKey("jiziduihuanTip")) != Number::ToText(nowDay);
}

Ref<Active15Vo> JiZiModel::GetActive(int id) {
    return cells->Find([&](const Ref<Active15Vo>& task) { return task->id == id; });
}

int JiZiModel::OverDay() { return nowDay = std::min(nowDay, Days); }
