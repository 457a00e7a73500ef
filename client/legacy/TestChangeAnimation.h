#pragma once

#include "engine/prelude.h"

enum class AnimationType { NONE, IDLE, WALK, RUN, ATTACK, EFFECT, QINA };

/// Lets its node's figure run, walk and grapple in turn; the keys A, S and W choose as well.
class TestChangeAnimation : public Component {
public:
    AnimationType nowType = AnimationType::NONE;
    AnimationType needType = AnimationType::RUN;
    float waitTime = 2;
    float lastTime = 0;

    void OnStart() override;
    void OnFrame() override;

private:
    void Play(std::string animation);
};
