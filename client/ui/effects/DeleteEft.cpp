/*
 * Sets a timed event at the start that destroys the node, and fits the particles to the same
 * `deleteTime`. A new `deleteTime` alone does not move an event that is already counting;
 * `ResetDeleteTime` removes it and sets it again.
 */
#include "client/ui/effects/DeleteEft.h"

#include "client/core/TimeLine.h"
#include "engine/figure/ParticleEffect.h"

namespace {
constexpr float FlightSpeed = 100;  // units a second
}

void DeleteEft::OnStart() {
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &DeleteEft::DestroyThis), deleteTime, {}, GetNode());
}
void DeleteEft::OnDestroy() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &DeleteEft::DestroyThis)); }
void DeleteEft::DestroyThis(Value) { GetNode()->Destroy(); }

void DeleteEft::ResetDeleteTime() {
    OnDestroy();
    OnStart();
}

void DeleteEft::ChangeDeleteTime(float seconds) {
    deleteTime = seconds;
    ResetDeleteTime();
}

void DeleteEft::ChangeTime(Ref<Node> attacker, Ref<Node> target) {
    deleteTime = (target->Position() - attacker->Position()).Length() / FlightSpeed;
}

void DeleteEft::ChangeMoveTime() {
    if (deleteTime <= 0) return;
    // Each call divides what the last one left: with a `deleteTime` of 2, a lifetime of 4 becomes
    // 2, then 1.
    for (const Ref<ParticleEffect>& effect : *particles) effect->startLifetime /= deleteTime;
}

void DeleteEft::ChangeWaitTime(float delay) {
    for (const Ref<ParticleEffect>& effect : *particles) effect->startDelay = delay;
}
