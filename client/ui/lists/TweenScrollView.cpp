/*
 * Glides a panel's content by moving its node one way and its clip offset the other by the same
 * amount, which keeps the window in place. `PlatForward` sets the step, and `OnFixedStep` repeats
 * it until the time is over.
 */
#include "client/ui/lists/TweenScrollView.h"

void TweenScrollView::PlatForward() {
    startPosition = GetNode()->Position();
    pn->ClipOffset(from);
    // A way of 100 in 0.5 seconds, with steps of 0.02, makes 25 steps of 4.
    float steps = duration / Clock::FixedDelta;
    delta = steps > 0 ? Vector2{(to.x - from.x) / steps, (to.y - from.y) / steps} : Vector2();
    deltaPos = Vector3(-delta.x, -delta.y);
    startTime = Clock::Time();
    start = true;
}

Vector2 TweenScrollView::Stop() {
    start = false;
    return to - pn->ClipOffset();
}

void TweenScrollView::ResetToBeginning() {
    start = false;
    pn->ClipOffset(from);
}

void TweenScrollView::SetOnFinished(Callback<void()> callback) { onFinished = callback; }

void TweenScrollView::OnFixedStep() {
    if (!start) return;
    if (Clock::Time() < startTime + duration) {
        pn->GetNode()->Position(pn->GetNode()->Position() + deltaPos);
        pn->ClipOffset(pn->ClipOffset() + delta);
        return;
    }
    // Set from the start and the whole way, since the added steps need not meet the end exactly.
    pn->GetNode()->Position(startPosition - Vector3(to.x - from.x, to.y - from.y));
    pn->ClipOffset(to);
    // Before the callback, which may begin the next glide.
    start = false;
    onFinished();
}
