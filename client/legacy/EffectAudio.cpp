/*
 * Finds or makes one audio source on the node and plays clips through it. The source is kept, so a
 * later clip takes the place of the one before.
 */
#include "client/legacy/EffectAudio.h"

#include "client/model/ConfigVo.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "engine/audio/AudioSource.h"

void EffectAudio::Play(const Ref<AudioClip>& clip, float near, float far) {
    if (!audioSource) audioSource = GetNode()->Get<AudioSource>();
    if (!Data().configVo->YinXiao()) return;
    if (!audioSource) {
        audioSource = GetNode()->Add<AudioSource>();
        // Distances are set just for a source made here; one that was found keeps its own.
        audioSource->Distances(near, far);
    }
    audioSource->Loop(false);
    audioSource->Pitch(1);
    audioSource->clip = clip;
    audioSource->Play();
}

Ref<AudioClip> EffectAudio::OneOf(const RefList<AudioClip>& clips) {
    return clips->IsEmpty() ? nullptr : clips->At(Random::Int(0, clips->Count()));
}
