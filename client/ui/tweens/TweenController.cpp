/*
 * Passes each command on to all its tweens in list order, and knows how long they take together.
 */
#include "client/ui/tweens/TweenController.h"

#include <algorithm>

void TweenController::OnCreate() {
    // Delays count: 0.2 + 0.5 outlasts 0 + 0.6, so the whole takes 0.7. Tweens changed later are
    // not measured again.
    for (const Ref<Tween>& tween : *tws) duration = std::max(duration, tween->delay + tween->duration);
}

void TweenController::PlayForward() {
    for (const Ref<Tween>& tween : *tws) tween->PlayForward();
}
void TweenController::PlayReverse() {
    for (const Ref<Tween>& tween : *tws) tween->PlayReverse();
}
void TweenController::ResetToBeginning() {
    for (const Ref<Tween>& tween : *tws) tween->ResetToBeginning();
}
void TweenController::Finish() {
    for (const Ref<Tween>& tween : *tws) tween->FinishNow();
}
float TweenController::GetDuration() { return duration; }
