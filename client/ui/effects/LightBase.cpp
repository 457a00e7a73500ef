/*
 * Shows its node for a while through two timed events. Both count from `StartPlay`, so a
 * `delayTime` of 0.5 and a `lightTime` of 2 show it for 1.5.
 */
#include "client/ui/effects/LightBase.h"

#include "client/core/TimeLine.h"

void LightBase::OnStart() { GetNode()->Active(false); }

void LightBase::StartPlay() {
    // Drops what an earlier call left waiting, or its end would cut the new run short.
    Destroy();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LightBase::DelayPlay), delayTime, {}, GetNode());
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LightBase::EndPlay), lightTime, {}, GetNode());
}

void LightBase::StopPlay() {
    Destroy();
    EndPlay({});
}

/// What hangs below plays as soon as it is shown.
void LightBase::DelayPlay(Value) { GetNode()->Active(true); }
void LightBase::EndPlay(Value) { GetNode()->Active(false); }

void LightBase::Destroy() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &LightBase::DelayPlay));
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &LightBase::EndPlay));
}
