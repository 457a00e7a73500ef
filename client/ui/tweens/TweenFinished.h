#pragma once

#include "engine/prelude.h"

/// Remembers that the tween that brought its node in has ended.
class TweenFinished : public Component {
public:
    bool hadFinished = false;

    void FinishTween();
};
