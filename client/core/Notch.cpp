/*
 * Turns the stored text into a height from 0 to 200 and passes a chosen height to the game root.
 */
#include "client/core/Notch.h"

#include "client/core/localStorage.h"
#include "client/prelude.h"

#include <cmath>

float Notch::StoredHeight() {
    constexpr double Highest = 200;
    double height = 0;
    // A NaN would pass through the clamp unchanged, so it is sorted out here.
    if (!Number::TryDouble(localStorage::getItem(Key), height) || !std::isfinite(height)) return 0;
    return static_cast<float>(std::clamp(height, 0.0, Highest));
}

void Notch::Choose(Value height) { GameMain::instance->notchSize = {0, height.Convert<float>(), 0}; }
