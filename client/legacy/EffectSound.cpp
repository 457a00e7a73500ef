/*
 * Books a timer for each playing at the start, and takes the rest back when it is destroyed.
 */
#include "client/legacy/EffectSound.h"

#include "client/core/TimeLine.h"

void EffectSound::OnStart() {
    // The first playing is booked even if playTimes is 0. A playTimes of 2.5 gives three, at times
    // 0, 1 and 2.
    for (int time = 0; time == 0 || static_cast<float>(time) < playTimes; ++time)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &EffectSound::PlaySound),
                                              delayTime + static_cast<float>(time) * playDelayTime, {}, GetNode());
}

void EffectSound::PlaySound(Value) { Play(audioClip, 30, 250); }
void EffectSound::OnDestroy() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &EffectSound::PlaySound)); }
