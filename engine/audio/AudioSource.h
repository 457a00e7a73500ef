#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/scene/Component.h"

/// Plays one clip at a time. Changes of its settings are heard at once.
class AudioSource : public Component {
public:
    Ref<AudioClip> clip;  // heard from the next `Play` on; none is silence

    void Play();
    void Stop();
    bool Playing() const;

    float Volume() const { return volume_; }
    void Volume(float volume);
    float Pitch() const { return pitch_; }
    void Pitch(float pitch);
    bool Loop() const { return loop_; }
    void Loop(bool loop);
    /// The clip goes on, unheard.
    bool Mute() const { return mute_; }
    void Mute(bool mute);
    /// Attenuation: full volume within `near` of the screen's center, silent beyond `far`. By default it is heard
    /// everywhere.
    void Distances(float near, float far);

    void OnDestroy() override;

    /// Joins the frame; called once at the start of the program.
    static void Start();

private:
    /// The device's part. A copied source gets one of its own.
    struct Voice {
        Voice() = default;
        Voice(const Voice&) {}
        unsigned id = 0;
        Ref<AudioClip> clip;   // from `Play` to `Stop`
        size_t queued = 0;     // pieces of it
        bool feeding = false;  // more of them follow
    };
    void Apply();
    /// Queues what is decoded of the clip, and at least one more piece.
    void Feed();

    Voice voice_;
    float volume_ = 1;
    float pitch_ = 1;
    float near_ = 0;
    float far_ = 0;
    bool loop_ = false;
    bool mute_ = false;
};
