#pragma once

#include "engine/prelude.h"

/// Several tweens that play as one. Without a list in the template it takes all on its node and below.
class TweenController : public Component {
public:
    RefList<Tween> tws = NewList();
    float duration = 0;  // until the last one ends

    void PlayForward();
    void PlayReverse();
    void ResetToBeginning();
    void Finish();
    float GetDuration();

    void OnCreate() override;
};
