#pragma once

#include "client/ui/audio/EffectAudio.h"

/// Says one of several things when a control or an animation of its template asks.
class RandomTalk : public EffectAudio {
public:
    Ref<List<Ref<AudioClip>>> audioClip = New<List<Ref<AudioClip>>>();

    void PlaySound();
};
