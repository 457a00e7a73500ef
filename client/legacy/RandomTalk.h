#pragma once

#include "client/legacy/EffectAudio.h"

/// Says one of several things when a control or an animation of its template asks.
class RandomTalk : public EffectAudio {
public:
    RefList<AudioClip> audioClip = NewList();

    void PlaySound();
};
