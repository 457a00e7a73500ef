#pragma once

#include "client/core/TimeLine.h"

/// Moves the window of a panel in even steps, so that it goes with content that moves under it.
class TweenOffset : public Component {
public:
    Vector2 from, to;
    float duration = 1;
    bool start = false;
    Vector2 delta;      // of a fixed step
    Ref<ClipPanel> pn;  // its own node's, when the template names no other
    float startTime = 0;
    CallFunction onFinished;

    void PlatForward();
    void ResetToBeginning();
    void Stop();
    void SetOnFinished(CallFunction callback);

    void OnCreate() override;
    void OnFixedStep() override;
};
