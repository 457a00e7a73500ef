/*
 * Opens the sound device on first demand and puts an OpenAL loopback device in its place in silent
 * runs or when no real one opens. A loopback device mixes only when asked, so `Advance`, a step of
 * the frame, takes as many samples as the game's clock has moved on and drops them. Opening,
 * mixing and closing share one context.
 */
#include "engine/audio/Speaker.h"

#include "engine/Engine.h"
#include "engine/base/Log.h"
#include "engine/scene/Clock.h"
#include "engine/scene/Frame.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <cstdlib>
#include <utility>
#include <vector>

namespace {
constexpr int Rate = 22050;

bool tried = false;
ALCcontext* context = nullptr;
LPALCRENDERSAMPLESSOFT render = nullptr;  // only without a device
double owed = 0;
int voices = 0;

ALCdevice* OpenSilent(std::vector<ALCint>& attributes) {
    auto open = reinterpret_cast<LPALCLOOPBACKOPENDEVICESOFT>(alcGetProcAddress(nullptr, "alcLoopbackOpenDeviceSOFT"));
    render = reinterpret_cast<LPALCRENDERSAMPLESSOFT>(alcGetProcAddress(nullptr, "alcRenderSamplesSOFT"));
    if (!open || !render) return nullptr;
    attributes = {
        ALC_FORMAT_CHANNELS_SOFT, ALC_MONO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_SHORT_SOFT, ALC_FREQUENCY, Rate, 0};
    return open(nullptr);
}

void Close() {
    // The device is read from the context first, because the context has to be destroyed before
    // its device is closed.
    ALCdevice* device = alcGetContextsDevice(context);
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(std::exchange(context, nullptr));
    alcCloseDevice(device);
}

/// Without a device somebody must take the sound for time to pass.
void Advance() {
    if (!render || !context || voices == 0) return;
    // The fraction is carried over: a frame of 0.01 s owes 220.5 samples, so 220 are taken now and
    // 221 in the next such frame.
    owed += static_cast<double>(Clock::Delta()) * Rate;
    int samples = static_cast<int>(owed);
    owed -= samples;
    static std::vector<short> nowhere;
    nowhere.resize(static_cast<size_t>(samples));
    if (samples > 0) render(alcGetContextsDevice(context), nowhere.data(), samples);
}
}

bool Speaker::Open() {
    // A failed attempt counts too: later calls return false without trying or warning again.
    if (tried) return context;
    tried = true;
    std::vector<ALCint> attributes{0};
    ALCdevice* device = Engine::GetOptions().silent ? nullptr : alcOpenDevice(nullptr);
    if (!device) device = OpenSilent(attributes);
    context = device ? alcCreateContext(device, attributes.data()) : nullptr;
    if (!context || !alcMakeContextCurrent(context)) {
        Log::Warning("no sound device");
        context = nullptr;
    }
    if (context) std::atexit(&Close);
    return context;
}

void Speaker::AddVoice() { ++voices; }
void Speaker::RemoveVoice() { --voices; }

void Speaker::Start() { Frame::Join(Frame::Stage::Motion, &Advance); }
