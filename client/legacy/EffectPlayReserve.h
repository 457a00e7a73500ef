#pragma once

#include "engine/figure/ParticleEffect.h"
#include "engine/prelude.h"

/// Plays the effects of its node backwards, from a moment to their start.
class EffectPlayReserve : public Component {
public:
    RefList<ParticleEffect> particleSystems = NewList();
    Ref<List<float>> simulationTimes = NewList();  // how far each went back, below 0
    float startTime = 2;
    float simulationSpeedScale = 1;
    bool loop = true;

    void Initialize();

    void OnEnable() override;
    void OnFrame() override;
};
