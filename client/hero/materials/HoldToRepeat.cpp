/*
 * Runs the timer behind a held cell: `BeginHold` books the first step, and a step that calls
 * `Repeat` books the next one while `ifPress` holds.
 */
#include "client/hero/materials/HoldToRepeat.h"

#include "client/core/TimeLine.h"

namespace {
constexpr float FirstPause = 0.2f, LongestPause = 0.5f, ShortestPause = 0.05f, SpeedUp = 0.05f;
}

void HoldToRepeat::OnStart() { Listener::Of(GetNode())->onPress = Bind(this, &HoldToRepeat::Press); }

void HoldToRepeat::BeginHold() {
    pressSpeed = 0;
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HoldToRepeat::OnTimeFunc), FirstPause, {}, GetNode());
}

void HoldToRepeat::Repeat() {
    pressSpeed += SpeedUp;
    if (!ifPress) return;
    // The pauses run 0.45, 0.40, 0.35 seconds and so on, and stay at 0.05 from the ninth on.
    float pause = std::max(ShortestPause, LongestPause - pressSpeed);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &HoldToRepeat::OnTimeFunc), pause, {}, GetNode());
}

void HoldToRepeat::CancelSteps() { TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &HoldToRepeat::OnTimeFunc)); }
