#include "client/core/OpenRequest.h"

#include "engine/scene/Clock.h"

namespace {
constexpr float PatienceSeconds = 3;
}

bool OpenRequest::IsOpen() const { return Clock::Time() < until; }

/// By the frame clock: the server's may be set back, and the button would then stay blocked for as long.
void OpenRequest::Open() { until = Clock::Time() + PatienceSeconds; }

bool OpenRequest::TryOpen() {
    if (IsOpen()) return false;
    Open();
    return true;
}
