/*
 * Plays clips through OpenAL sources, queueing a clip's buffers piece by piece while the clip is
 * still being decoded. `Play` queues what is there and enters the source in a shared list; a step
 * in the motion stage of the frame then feeds the listed sources until their clips have no decoder
 * left. The setters store a value and hand all settings to the device through `Apply`.
 */
#include "engine/audio/AudioSource.h"

#include "engine/audio/Speaker.h"
#include "engine/scene/Frame.h"
#include "engine/scene/Node.h"

#include <AL/al.h>

#include <algorithm>

namespace {
std::vector<Weak<AudioSource>> feeding;

bool IsSounding(unsigned voice) {
    ALint state = AL_STOPPED;
    alGetSourcei(voice, AL_SOURCE_STATE, &state);
    return state == AL_PLAYING;
}
}

void AudioSource::Start() {
    Frame::Join(Frame::Stage::Motion, [] {
        // Feeding happens inside the predicate, so a source that has just got its last piece
        // leaves the list in the same frame.
        std::erase_if(feeding, [](const Weak<AudioSource>& known) {
            Ref<AudioSource> source = known.Lock();
            if (source && source->voice_.feeding) source->Feed();
            return !source || !source->voice_.feeding;
        });
    });
}

void AudioSource::Play() {
    Stop();
    if (!clip || clip->frames_ <= 0 || !Speaker::Open()) return;
    if (!voice_.id) {
        alGenSources(1, &voice_.id);
        if (voice_.id) Speaker::AddVoice();
    }
    voice_.clip = clip;
    Feed();
    // A source played again while it is still listed must not be entered twice, or it would be fed
    // twice a frame.
    auto isThis = [this](const Weak<AudioSource>& known) { return known.Lock().Raw() == this; };
    if (voice_.feeding && std::ranges::none_of(feeding, isThis)) feeding.push_back(Weak<AudioSource>(this));
}

void AudioSource::Feed() {
    AudioClip& heard = *voice_.clip;
    size_t before = voice_.queued;
    // Decodes only when this source has caught up; pieces decoded earlier for another source are
    // queued in one go.
    if (before == heard.pieces_.size()) heard.DecodePiece();
    voice_.queued = heard.pieces_.size();
    voice_.feeding = heard.decoder_ != nullptr;
    if (voice_.queued > before)
        alSourceQueueBuffers(voice_.id, static_cast<ALsizei>(voice_.queued - before), &heard.pieces_[before]);
    Apply();
    if (IsSounding(voice_.id) || (voice_.queued == before && !loop_)) return;

    // It starts, or it ran dry in a long frame and goes on where it was.
    ALint played = 0;
    // Playing a stopped source begins at its first buffer, so the sizes of the pieces already
    // heard are added up: two of 4000 bytes give an offset of 8000. With nothing newly queued the
    // sum stays 0, and a looped clip starts over.
    for (size_t piece = 0; piece < before && before < voice_.queued; ++piece) {
        ALint bytes = 0;
        alGetBufferi(heard.pieces_[piece], AL_SIZE, &bytes);
        played += bytes;
    }
    if (played > 0) alSourcei(voice_.id, AL_BYTE_OFFSET, played);
    alSourcePlay(voice_.id);
}

void AudioSource::Stop() {
    if (!voice_.id) return;
    alSourceStop(voice_.id);
    alSourcei(voice_.id, AL_BUFFER, 0);  // the clip may go now
    voice_.clip = nullptr;
    voice_.queued = 0;
    voice_.feeding = false;
}

bool AudioSource::Playing() const { return voice_.id && (voice_.feeding || IsSounding(voice_.id)); }

void AudioSource::Apply() {
    if (!voice_.id) return;
    float heard = mute_ ? 0 : volume_;
    // With `near_` 2 and `far_` 10, a source at distance 4 gets (10 - 4) / 8 = 0.75 of its volume.
    if (far_ > near_) heard *= std::clamp((far_ - GetNode()->WorldPosition().Length()) / (far_ - near_), 0.0f, 1.0f);
    alSourcef(voice_.id, AL_GAIN, heard);
    alSourcef(voice_.id, AL_PITCH, pitch_);
    // Looping waits until all pieces are queued, since the device would otherwise repeat just the
    // first ones.
    alSourcei(voice_.id, AL_LOOPING, loop_ && !voice_.feeding);
}

void AudioSource::Volume(float volume) {
    volume_ = volume;
    Apply();
}
void AudioSource::Pitch(float pitch) {
    pitch_ = pitch;
    Apply();
}
void AudioSource::Loop(bool loop) {
    loop_ = loop;
    Apply();
}
void AudioSource::Mute(bool mute) {
    mute_ = mute;
    Apply();
}
void AudioSource::Distances(float near, float far) {
    near_ = near;
    far_ = far;
    Apply();
}

void AudioSource::OnDestroy() {
    if (!voice_.id) return;
    Stop();
    alDeleteSources(1, &voice_.id);
    voice_.id = 0;
    Speaker::RemoveVoice();
}
