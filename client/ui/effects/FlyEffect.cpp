/*
 * `Create` sets the path and starts the flight, and each fixed step adds the same `delta` until
 * `duration` is over. After `waitTime` more, the callback runs and the node is destroyed.
 */
#include "client/ui/effects/FlyEffect.h"

void FlyEffect::Create(Ref<Picture> texture, float duration, Vector3 from, Vector3 to,
                       CallBackFunctionWithObject callback, Value param) {
    GetNode()->WorldPosition(from);
    tex->SetPicture(texture);
    this->from = from;
    this->duration = duration;
    // With a fixed step of 0.02 and a duration of 1, each step covers a fiftieth of the way.
    delta = (to - from) * (Clock::FixedDelta / duration);
    cb = callback;
    this->param = param;
    startTime = Clock::Time();
    start = true;
}

void FlyEffect::OnFixedStep() {
    if (!start) return;
    if (Clock::Time() < startTime + duration) GetNode()->WorldPosition(GetNode()->WorldPosition() + delta);
    if (Clock::Time() <= startTime + duration + waitTime) return;
    start = false;
    if (cb) cb(param);
    GetNode()->Destroy();
}
