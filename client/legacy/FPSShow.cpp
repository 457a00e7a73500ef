/*
 * Counts frames and divides them by the real time that passed.
 */
#include "client/legacy/FPSShow.h"

void FPSShow::OnStart() {
    lastInterval = static_cast<float>(Clock::RealTime());
    frames = 0;
}

void FPSShow::OnFrame() {
    ++frames;
    float now = static_cast<float>(Clock::RealTime());
    if (now <= lastInterval + updateInterval) return;
    // Divides by the measured time, not by updateInterval: 31 frames in 0.52 seconds show as
    // 59.62.
    fps = frames / (now - lastInterval);
    frames = 0;
    lastInterval = now;
    txtFps->SetText("FPS: " + Number::ToFixed(static_cast<double>(fps), 2));
}
