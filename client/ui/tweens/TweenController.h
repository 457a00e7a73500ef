#pragma once

#include "engine/prelude.h"

/// Several tweens that play as one. The template names their nodes: `TweenController tws=glow,card`.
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
