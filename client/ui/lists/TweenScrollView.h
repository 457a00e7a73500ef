#pragma once

#include "engine/prelude.h"

/// Moves the window of a list over its content evenly, in fixed steps.
class TweenScrollView : public Component {
public:
    Vector2 from;  // clip offsets
    Vector2 to;
    float duration = 0;
    Ref<ClipPanel> pn;
    bool start = false;  // under way
    Vector2 delta;
    Vector3 deltaPos;
    float startTime = 0;
    Callback<void()> onFinished;
    Vector3 startPosition;

    void PlatForward();
    /// Stands still at once. Returns what was left of the way.
    Vector2 Stop();
    void ResetToBeginning();
    void SetOnFinished(Callback<void()> callback);

    void OnFixedStep() override;
};
