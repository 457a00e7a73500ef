#pragma once

#include "client/legacy/EffectAudio.h"

/// Plays one of several clips and removes its node. To be heard to the end, it needs a source on another node.
class EffectRandomSound : public EffectAudio {
public:
    RefList<AudioClip> audioClip = NewList();
    int delayTime = 0;

    void PlaySound(Value);

    void OnStart() override;
    void OnDestroy() override;
};
