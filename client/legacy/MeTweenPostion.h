#pragma once

#include "engine/prelude.h"

/// Moves its node, for scripts that build on it.
class MeTweenPostion : public Tween {
public:
    Vector3 from, to;
    bool worldSpace = false;

    Vector3 value();
    void value(Vector3 place);
    // The same by another name.
    Vector3 position();
    void position(Vector3 place);
    void OnUpdate(float factor, bool finished) override;
    void SetStartToCurrentValue() override;
    void SetEndToCurrentValue() override;
    void SetCurrentValueToStart();
    void SetCurrentValueToEnd();
    static Ref<TweenPosition> Begin(Ref<Node> node, float duration, Vector3 place);
};
