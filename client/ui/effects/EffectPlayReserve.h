#pragma once

#include "engine/prelude.h"
#include "engine/figure/ParticleEffect.h"

/// Plays the effects of its node backwards, from a moment to their start.
class EffectPlayReserve : public Component {
public:
    Ref<List<Ref<ParticleEffect>>> particleSystems = New<List<Ref<ParticleEffect>>>();
    Ref<List<float>> simulationTimes = New<List<float>>();  // how far each went back, below 0
    float startTime = 2;
    float simulationSpeedScale = 1;
    bool loop = true;

    void Initialize();

    void OnEnable() override;
    void OnFrame() override;
};
