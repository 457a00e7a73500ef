#pragma once

#include <cstdint>

/// The program's clocks. Game time and frame time have one value for the whole frame; real time runs on.
/// Tests and scripted runs step all of them by hand, so that a minute passes in no time.
namespace Clock {

/// Seconds since the program started, as of this frame.
float Time();
/// Delta time of this frame, in seconds.
float Delta();
/// The length of a fixed step; inside one, `Time` is that step's time and `Delta` its length.
constexpr float FixedDelta = 0.02f;
int Frames();

/// Continuous seconds since the program started.
double RealTime();
/// UTC in milliseconds.
int64_t UtcMillis();

/// From now on time only passes by `Step`.
void DriveByHand(int64_t utcMillis = 1700000000000);

// For the frame loop:
void Step(double seconds);
void StepByRealTime();
/// Moves the game time to the next fixed step that is due; false when there is none left in this frame.
bool EnterFixedStep();
void LeaveFixedSteps();

}
