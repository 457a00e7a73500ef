/*
 * Decodes sound files held in memory into mono 16-bit pieces, one OpenAL buffer a piece. Start
 * registers an opener that checks the file's head through libsndfile and hands the decoder to the
 * clip, so rate and length are known before any sound is decoded. DecodePiece then adds one buffer
 * a call, and drops the decoder with its copy of the file when nothing is left.
 */
#include "engine/audio/AudioClip.h"

#include "engine/assets/Resources.h"
#include "engine/audio/Speaker.h"
#include "engine/base/Log.h"

#include <AL/al.h>
#include <sndfile.h>

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <numeric>

namespace {
/// A file in memory, for the decoder.
struct Bytes {
    std::string bytes;
    sf_count_t at = 0;

    static Bytes& Of(void* user) { return *static_cast<Bytes*>(user); }
    static sf_count_t Size(void* user) { return static_cast<sf_count_t>(Of(user).bytes.size()); }
    static sf_count_t Seek(sf_count_t offset, int from, void* user) {
        sf_count_t start = from == SEEK_SET ? 0 : from == SEEK_CUR ? Of(user).at : Size(user);
        // Kept within the bytes, so that Read never has a negative count left.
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
constexpr int PieceSeconds = 2;
}

class AudioClip::Decoder {
public:
    /// Reads the file's head and closes it again: an open file is large, and many sounds are loaded but never played.
    explicit Decoder(const std::string& bytes) : source_{bytes} {
        SNDFILE* head = Open();
        isSound_ = head != nullptr;
        if (head) sf_close(head);
        // Longer sounds are cut off: at 44100 Hz after 26460000 frames. `info_` stays filled after
        // the head is closed.
        left_ = std::min<sf_count_t>(info_.frames, static_cast<sf_count_t>(info_.samplerate) * LongestSeconds);
    }
    // libsndfile keeps a pointer to `source_` while the file is open, so a decoder must stay where
    // it is.
    Decoder(const Decoder&) = delete;
    ~Decoder() {
        if (file_) sf_close(file_);
    }

    bool IsSound() const { return isSound_; }
    int Rate() const { return info_.samplerate; }
    int64_t FramesLeft() const { return left_; }

    /// The next piece, mixed down to mono.
    std::vector<int16_t> Read() {
        if (!file_) file_ = Open();
        sf_count_t wanted = std::min(left_, static_cast<sf_count_t>(Rate()) * PieceSeconds);
        std::vector<int16_t> samples(static_cast<size_t>(wanted * info_.channels));
        sf_count_t frames = sf_readf_short(file_, samples.data(), wanted);
        // Fewer frames than wanted means that the data ends before the head said; nothing more is
        // expected then.
        left_ = frames == wanted ? left_ - frames : 0;
        for (sf_count_t i = 0; i < frames; ++i) {
            auto first = samples.begin() + i * info_.channels;
            // Mixing in place works because frame i is read from i * channels, never before the
            // place written. The sum is an int: 30000 and 20000 make 50000, too much for 16 bits,
            // and give 25000.
            samples[i] = static_cast<int16_t>(std::accumulate(first, first + info_.channels, 0) / info_.channels);
        }
        samples.resize(static_cast<size_t>(frames));
        return samples;
    }

private:
    SNDFILE* Open() {
        SF_VIRTUAL_IO io{&Bytes::Size, &Bytes::Seek, &Bytes::Read, &Bytes::Write, &Bytes::Tell};
        // Runs twice, for the head and for the first piece, so the second time must begin at the
        // start again.
        source_.at = 0;
        info_ = {};
        return sf_open_virtual(&io, SFM_READ, &info_, &source_);
    }

    Bytes source_;
    bool isSound_ = false;
    SF_INFO info_{};
    SNDFILE* file_ = nullptr;
    sf_count_t left_ = 0;
};

void AudioClip::Start() {
    auto open = [](const std::string& bytes, const std::string& path) -> Ref<Asset> {
        auto decoder = std::make_unique<Decoder>(bytes);
        if (!decoder->IsSound()) {
            // There is no handle after a failed open; null asks libsndfile for its last error.
            Log::Error(path + ": no sound: " + sf_strerror(nullptr));
            return nullptr;
        }
        Ref<AudioClip> clip = New<AudioClip>();
        clip->rate_ = decoder->Rate();
        clip->frames_ = decoder->FramesLeft();
        clip->decoder_ = std::move(decoder);
        return clip;
    };
    for (const char* ending : {".wav", ".ogg", ".mp3"}) Resources::AddKind(ending, open);
}

// Defined here, as is the destructor, because Decoder is a complete type only in this place.
AudioClip::AudioClip() = default;

AudioClip::~AudioClip() {
    // OpenAL calls need a context, so without an open speaker the buffers are left alone.
    if (!pieces_.empty() && Speaker::Open()) alDeleteBuffers(static_cast<ALsizei>(pieces_.size()), pieces_.data());
}

// Taken from the head, limited to the longest length: 66150 frames at 44100 Hz are 1.5 seconds.
float AudioClip::Length() const { return rate_ > 0 ? static_cast<float>(frames_) / rate_ : 0; }

// Does nothing once all is decoded.
void AudioClip::DecodePiece() {
    if (!decoder_) return;
    std::vector<int16_t> samples = decoder_->Read();
    // Before the check for an empty piece, so that a file that ends early lets go of its decoder
    // too.
    if (decoder_->FramesLeft() == 0) decoder_.reset();
    if (samples.empty()) return;
    alGenBuffers(1, &pieces_.emplace_back());
    // OpenAL copies the samples, so the vector may go afterwards.
    alBufferData(pieces_.back(), AL_FORMAT_MONO16, samples.data(),
                 static_cast<ALsizei>(samples.size() * sizeof(int16_t)), rate_);
}
