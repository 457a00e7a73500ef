#pragma once

#include "engine/prelude.h"

/// A cell that does one step for a tap, and ever faster steps while it is held.
class HoldToRepeat : public Component {
public:
    bool ifPress = false;
    float pressSpeed = 0;  // seconds by which the pause between two steps has shrunk

    virtual void Press(Ref<Node> pressed, bool down) = 0;
    /// One step. It begins with `CancelSteps`, and ends with `Repeat` unless the hold is over.
    virtual void OnTimeFunc(Value) = 0;

    void OnStart() override;

protected:
    /// The first step comes even when the finger is up by then.
    void BeginHold();
    void Repeat();
    void CancelSteps();
};
