#pragma once

#include "client/core/TimeLine.h"
#include "engine/ui/SpriteAnimation.h"

/// Shows its node some time after it was made, and starts its pictures then.
class DelayShowAnim : public Component {
public:
    Ref<SpriteAnimation> anim;
    float delay = 0;

    void Show(Value);

    void OnCreate() override;
    void OnDestroy() override;
};
