#include "engine/audio/AudioClip.h"

#include "engine/assets/Resources.h"
#include "engine/audio/Speaker.h"
#include "engine/base/Log.h"

#include <AL/al.h>
#include <sndfile.h>

#include <algorithm>
#include <cstdio>
#include <cstring>

namespace {
/// A file in memory, for the decoder.
struct Bytes {
    const std::string& bytes;
    sf_count_t at = 0;

    static Bytes& Of(void* user) { return *static_cast<Bytes*>(user); }
    static sf_count_t Size(void* user) { return static_cast<sf_count_t>(Of(user).bytes.size()); }
    static sf_count_t Seek(sf_count_t offset, int from, void* user) {
        sf_count_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? Of(user).at : Size(user);
        return Of(user).at = std::clamp<sf_count_t>(start + offset, 0, Size(user));
    }
    static sf_count_t Read(void* target, sf_count_t count, void* user) {
        count = std::min(count, Size(user) - Of(user).at);
        std::memcpy(target, Of(user).bytes.data() + Of(user).at, static_cast<size_t>(count));
        Of(user).at += count;
        return count;
    }
    static sf_count_t Write(const void*, sf_count_t, void*) { return 0; }
    static sf_count_t Tell(void* user) { return Of(user).at; }
};

constexpr int LongestSeconds = 600;
}

void AudioClip::Start() {
    auto decode = [](const std::string& bytes, const std::string& path) -> Ref<Asset> {
        Bytes source{bytes};
        SF_VIRTUAL_IO io{&Bytes::Size, &Bytes::Seek, &Bytes::Read, &Bytes::Write, &Bytes::Tell};
        SF_INFO info{};
        SNDFILE* file = sf_open_virtual(&io, SFM_READ, &info, &source);
        if (!file) {
            Log::Error(path + ": no sound: " + sf_strerror(nullptr));
            return nullptr;
        }
        sf_count_t frames =
            std::min<sf_count_t>(info.frames, static_cast<sf_count_t>(info.samplerate) * LongestSeconds);
        std::vector<int16_t> all(static_cast<size_t>(frames * info.channels));
        frames = sf_readf_short(file, all.data(), frames);
        sf_close(file);
        Ref<AudioClip> clip = New<AudioClip>();
        clip->rate_ = info.samplerate;
        clip->samples_.resize(static_cast<size_t>(frames));
        for (sf_count_t i = 0; i < frames; ++i) {
            int sum = 0;
            for (int channel = 0; channel < info.channels; ++channel)
                sum += all[static_cast<size_t>(i * info.channels + channel)];
            clip->samples_[static_cast<size_t>(i)] = static_cast<int16_t>(sum / info.channels);
        }
        return clip;
    };
    for (const char* ending : {".wav", ".ogg", ".mp3"}) Resources::AddKind(ending, decode);
}

AudioClip::~AudioClip() {
    if (buffer_ && Speaker::Open()) alDeleteBuffers(1, &buffer_);
}

float AudioClip::Length() const { return rate_ > 0 ? static_cast<float>(samples_.size()) / rate_ : 0; }
