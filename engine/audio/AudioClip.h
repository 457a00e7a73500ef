#pragma once

#include "engine/assets/Asset.h"

#include <cstdint>
#include <memory>
#include <vector>

/// A sound. It is decoded piece by piece when it is first played: a whole tune would take several frames.
class AudioClip : public Asset {
public:
    AudioClip();
    ~AudioClip() override;

    /// In seconds.
    float Length() const;

    /// Makes ".wav", ".ogg" and ".mp3" files known; called once at the start of the program.
    static void Start();

private:
    friend class AudioSource;

    class Decoder;

    /// Gives the sound device the next piece. The device has to be open.
    void DecodePiece();

    std::unique_ptr<Decoder> decoder_;  // none once all is decoded
    std::vector<unsigned> pieces_;      // the device's buffers; mono, since only mono is attenuated with distance
    int64_t frames_ = 0;
    int rate_ = 44100;
};
