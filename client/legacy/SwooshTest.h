#pragma once

#include "engine/prelude.h"

class Figure;
class ParticleEffect;

/// Lets a weapon leave a trail between two frames of an animation that its node's figure repeats.
class SwooshTest : public Component {
public:
    std::string _animation;
    Ref<Figure> _animationState;
    int _start = 0;
    int _end = 0;
    // The same, and the moments below, in parts of a round.
    float _startN = 0;
    float _endN = 0;
    float _time = 0;
    float _prevTime = 0;
    float _prevAnimTime = 0;
    Ref<ParticleEffect> _trail;
    bool _firstFrame = true;

    void OnStart() override;
    void OnFrame() override;
};
