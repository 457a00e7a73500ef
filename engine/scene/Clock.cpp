#include "engine/scene/Clock.h"

#include <algorithm>
#include <chrono>
#include <ctime>
#include <utility>

namespace {
/// Goes on while the device sleeps, which the steady clock does not.
double SinceBoot() {
#ifdef CLOCK_BOOTTIME
    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    return static_cast<double>(now.tv_sec) + static_cast<double>(now.tv_nsec) / 1e9;
#else
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
#endif
}
const double start = SinceBoot();

constexpr double LongestFrame = 0.33;

double lastStep = 0;  // in real time
double gameTime = 0;
double delta = 0;
int frames = 0;
double fixedTime = 0;
bool inFixedStep = false;
bool byHand = false;
int64_t utcStart = 0;

double RealNow() { return SinceBoot() - start; }
}

float Clock::Time() { return static_cast<float>(inFixedStep ? fixedTime : gameTime); }
float Clock::Delta() { return inFixedStep ? FixedDelta : static_cast<float>(delta); }
int Clock::Frames() { return frames; }

double Clock::RealTime() { return byHand ? gameTime : RealNow(); }

int64_t Clock::UtcMillis() {
    if (byHand) return utcStart + static_cast<int64_t>(gameTime * 1000);
    return std::chrono::duration_cast<std::chrono::milliseconds>(std::chrono::system_clock::now().time_since_epoch())
        .count();
}

void Clock::DriveByHand(int64_t utcMillis) {
    byHand = true;
    utcStart = utcMillis - static_cast<int64_t>(gameTime * 1000);
}

void Clock::Step(double seconds) {
    ++frames;
    delta = seconds;
    gameTime += seconds;
    // After a long halt the missed fixed steps are not made up for: the game would only fall further behind.
    fixedTime = std::max(fixedTime, gameTime - 0.2);
}

/// What a long halt took beyond one slow frame is lost to the game: it must not run fast to catch up.
void Clock::StepByRealTime() {
    double now = RealNow();
    Step(std::min(now - std::exchange(lastStep, now), LongestFrame));
}

bool Clock::EnterFixedStep() {
    if (fixedTime + FixedDelta > gameTime) return false;
    fixedTime += FixedDelta;
    inFixedStep = true;
    return true;
}

void Clock::LeaveFixedSteps() { inFixedStep = false; }
