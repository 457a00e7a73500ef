#pragma once

#include <cstdint>

/// A random number with as many digits as `value` has characters, for a counter that rolls before it settles.
int64_t RandomLike(int64_t value);

/// Adds this frame to `seconds`, and gives what a gain shows now: random digits for half a second, then itself.
int64_t RollGain(int64_t gain, float& seconds);
