/*
 * Shows the node for a while by means of two timers, one that shows it and one that hides it. The
 * node is hidden from its start until the first of them fires.
 */
#include "client/legacy/LightBase.h"

#include "client/core/TimeLine.h"
#include "engine/figure/ParticleEffect.h"

void LightBase::OnStart() { GetNode()->Active(false); }

void LightBase::StartPlay() {
    // An earlier flash may still have timers, and its end would cut the new one short.
    Destroy();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LightBase::DelayPlay), delayTime, {}, GetNode());
    // With a delayTime of 0.5 and a lightTime of 2, the light is on for 1.5 seconds.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LightBase::EndPlay), lightTime, {}, GetNode());
}

void LightBase::StopPlay() {
    // The timers go first, since a pending DelayPlay would show the node again.
    Destroy();
    EndPlay({});
}

void LightBase::DelayPlay(Value) {
    GetNode()->Active(true);
    for (const Ref<ParticleEffect>& effect : *GetNode()->GetBelow<ParticleEffect>()) effect->Play(false);
}
void LightBase::EndPlay(Value) { GetNode()->Active(false); }

void LightBase::Destroy() {
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &LightBase::DelayPlay));
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &LightBase::EndPlay));
}
