/*
 * Shifts a panel's clip offset by an equal amount in each fixed step until the duration has
 * passed.
 */
#include "client/ui/tweens/TweenOffset.h"

void TweenOffset::OnCreate() {
    if (!pn) pn = GetNode()->Get<ClipPanel>();
}

void TweenOffset::PlatForward() {
    pn->ClipOffset(from);
    float steps = duration / Clock::FixedDelta;
    // With fixed steps of 0.02, one second has 50, so a way of 100 moves by 2 each.
    delta = {(to.x - from.x) / steps, (to.y - from.y) / steps};
    startTime = Clock::Time();
    start = true;
}

void TweenOffset::OnFixedStep() {
    if (!start) return;
    if (Clock::Time() < startTime + duration) {
        pn->ClipOffset(pn->ClipOffset() + delta);
        return;
    }
    // Cleared before the callback, which may start the tween again.
    start = false;
    if (onFinished) onFinished();
}

void TweenOffset::ResetToBeginning() {
    start = false;
    pn->ClipOffset(from);
}
void TweenOffset::Stop() { start = false; }
void TweenOffset::SetOnFinished(CallFunction callback) { onFinished = callback; }
