#pragma once

#include "engine/prelude.h"

class AudioClip;
class AudioSource;

/// What effects with sounds of their own share: a source on their node, apart from those of `AudioManager`.
class EffectAudio : public Component {
public:
    Ref<AudioSource> audioSource;  // its own node's, when the template names no other

protected:
    /// Silent while the player has effects off. A source that has to be made is heard fully up to the first distance
    /// and not at all beyond the second.
    void Play(const Ref<AudioClip>& clip, float near, float far);
    /// Any of them; none of an empty list.
    static Ref<AudioClip> OneOf(const RefList<AudioClip>& clips);
};
