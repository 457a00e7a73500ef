/*
 * Plays particle effects backwards by simulating each one, frame by frame, to an ever earlier
 * moment. The two lists run side by side by index.
 */
#include "client/ui/EffectPlayReserve.h"

void EffectPlayReserve::Initialize() {
    particleSystems = GetNode()->GetBelow<ParticleEffect>(Node::Include::Active);
    simulationTimes = New<List<float>>();
    for (int i = 0; i < particleSystems->Count(); ++i) {
        simulationTimes->Add(0);
        particleSystems->At(i)->randomSeed = false; // every frame draws the same sparks, only earlier
    }
}

void EffectPlayReserve::OnEnable() {
    if (particleSystems->IsEmpty()) Initialize();
    for (int i = 0; i < simulationTimes->Count(); ++i) simulationTimes->At(i) = 0;
}

void EffectPlayReserve::OnFrame() {
    for (int i = particleSystems->Count() - 1; i >= 0; --i) {
        Ref<ParticleEffect> effect = particleSystems->At(i);
        float& back = simulationTimes->At(i);
        back += Clock::Delta() * effect->simulationSpeed * simulationSpeedScale;
        if (back <= startTime) {
            // With startTime 2 and 0.5 gone by, the effect is drawn as it was at 1.5.
            effect->Simulate(startTime - back, false);
        } else {
            effect->Stop(false);
            effect->Clear(false);
            // Without loop the time stays past startTime, so the effect remains cleared until the
            // next OnEnable.
            if (loop) back = 0;
        }
    }
}
