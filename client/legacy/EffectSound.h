#pragma once

#include "client/legacy/EffectAudio.h"

/// Plays a clip with an effect, once or some times.
class EffectSound : public EffectAudio {
public:
    Ref<AudioClip> audioClip;
    float delayTime = 0;  // before the first time
    float playTimes = 1;
    float playDelayTime = 0;  // between two

    void PlaySound(Value);

    void OnStart() override;
    void OnDestroy() override;
};
