#include "engine/audio/AudioSource.h"

#include "engine/audio/Speaker.h"
#include "engine/scene/Node.h"

#include <AL/al.h>

#include <algorithm>

void AudioSource::Play() {
    Stop();
    if (!clip || clip->samples_.empty() || !Speaker::Open()) return;
    if (!voice_.id) alGenSources(1, &voice_.id);
    if (!clip->buffer_) {
        alGenBuffers(1, &clip->buffer_);
        alBufferData(clip->buffer_, AL_FORMAT_MONO16, clip->samples_.data(),
                     static_cast<ALsizei>(clip->samples_.size() * sizeof(int16_t)), clip->rate_);
    }
    alSourcei(voice_.id, AL_BUFFER, static_cast<ALint>(clip->buffer_));
    Apply();
    alSourcePlay(voice_.id);
}

void AudioSource::Stop() {
    if (!voice_.id) return;
    alSourceStop(voice_.id);
    alSourcei(voice_.id, AL_BUFFER, 0);  // the clip may go now
}

bool AudioSource::Playing() const {
    if (!voice_.id) return false;
    ALint state = AL_STOPPED;
    alGetSourcei(voice_.id, AL_SOURCE_STATE, &state);
    return state == AL_PLAYING;
}

void AudioSource::Apply() {
    if (!voice_.id) return;
    float heard = mute_ ? 0 : volume_;
    if (far_ > near_) heard *= std::clamp((far_ - GetNode()->WorldPosition().Length()) / (far_ - near_), 0.0f, 1.0f);
    alSourcef(voice_.id, AL_GAIN, heard);
    alSourcef(voice_.id, AL_PITCH, pitch_);
    alSourcei(voice_.id, AL_LOOPING, loop_);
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
}
