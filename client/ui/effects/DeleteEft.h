#pragma once

#include "engine/prelude.h"

class ParticleEffect;

/// Removes its node after a time, which may follow from the way that the effect flies.
class DeleteEft : public Component {
public:
    float deleteTime = 0;
    RefList<ParticleEffect> particles = NewList();

    /// Counts the whole time again from now.
    void ResetDeleteTime();
    void ChangeDeleteTime(float seconds);
    /// The time of a flight between two nodes. What is counting goes on.
    void ChangeTime(Ref<Node> attacker, Ref<Node> target);
    /// Fits the particles' lives to the flight.
    void ChangeMoveTime();
    void ChangeWaitTime(float delay);
    void DestroyThis(Value);

    void OnStart() override;
    void OnDestroy() override;
};
