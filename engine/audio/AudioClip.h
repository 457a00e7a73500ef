#pragma once

#include "engine/assets/Asset.h"

#include <cstdint>
#include <vector>

/// A sound, decoded.
class AudioClip : public Asset {
public:
    ~AudioClip() override;

    /// In seconds.
    float Length() const;

    /// Makes ".wav", ".ogg" and ".mp3" files known; called once at the start of the program.
    static void Start();

private:
    friend class AudioSource;

    std::vector<int16_t> samples_;  // mono, since only mono is attenuated with distance
    int rate_ = 44100;
    unsigned buffer_ = 0;  // the sound device's copy
};
