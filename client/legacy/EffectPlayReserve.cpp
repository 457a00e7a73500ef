/*
 * Plays particles backwards by simulating them anew in each frame, up to a moment a little earlier
 * than the last. The two lists run in parallel: the time at an index belongs to the effect at the
 * same index.
 */
#include "client/legacy/EffectPlayReserve.h"

void EffectPlayReserve::Initialize() {
    particleSystems = GetNode()->GetBelow<ParticleEffect>(Node::Include::Active);
    simulationTimes = New<List<float>>();
    for (int i = 0; i < particleSystems->Count(); ++i) simulationTimes->Add(0);
}

void EffectPlayReserve::OnEnable() {
    // Gathers the effects at the first enabling, and again at later ones as long as none was
    // found.
    if (particleSystems->IsEmpty()) Initialize();
    for (int i = 0; i < simulationTimes->Count(); ++i) simulationTimes->At(i) = 0;
    if (!particleSystems->IsEmpty()) particleSystems->At(0)->Simulate(startTime);
}

void EffectPlayReserve::OnFrame() {
    for (int i = particleSystems->Count() - 1; i >= 0; --i) {
        Ref<ParticleEffect> effect = particleSystems->At(i);
        float& back = simulationTimes->At(i);
        // With startTime 2 and 0.1 seconds a frame at speed 1, the effect is drawn at 1.9, then
        // 1.8, and so on down to 0.
        back -= Clock::Delta() * effect->simulationSpeed * simulationSpeedScale;
        if (startTime + back >= 0) {
            bool random = std::exchange(effect->randomSeed, false);  // every frame draws the same sparks, only earlier
            effect->Simulate(startTime + back, false);
            effect->randomSeed = random;
        } else {
            effect->Stop(false);
            effect->Clear(false);
            // Back at 0, the next frame begins again near startTime. Without the loop the time
            // stays below the start and the effect remains cleared.
            if (loop) back = 0;
        }
    }
}
