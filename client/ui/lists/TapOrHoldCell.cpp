/*
 * Tells tap, hold and drag apart with a delayed call: a press notes the list's offset and starts
 * the timer, and `tell` then asks `Touched` what became of it.
 */
#include "client/ui/lists/TapOrHoldCell.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
/// A list that moved further was dragged.
constexpr int Tolerance = 5;
}

int TapOrHoldCell::ListOffset() { return scroller ? Number::ToInt(scroller->panel->ClipOffset().y) : 0; }

void TapOrHoldCell::Follow(bool down, Value thing, Callback<void(Value)> tell, float seconds) {
    pressing = down;
    // A release leaves the timer running, because a tap too is answered only when `tell` comes.
    if (!down) return;
    lastY = ListOffset();
    TimeLine::GetInstance()->RemoveTimeEvent(tell);
    TimeLine::GetInstance()->AddTimeEvent(tell, seconds, thing, GetNode());
}

TapOrHoldCell::Touch TapOrHoldCell::Touched() {
    if (std::abs(ListOffset() - lastY) > Tolerance) return Touch::Drag;
    return pressing ? Touch::Hold : Touch::Tap;
}
