#pragma once

#include "engine/prelude.h"
#include "engine/ui/SpriteAnimation.h"

/// A hero drawn as pictures one after the other, a row of them for each state.
class McAnimation : public Component {
public:
    CHILD Ref<SpriteAnimation> Attack01;
    CHILD Ref<SpriteAnimation> Attack02;
    CHILD Ref<SpriteAnimation> BeAttack;
    CHILD Ref<SpriteAnimation> Dead;
    CHILD Ref<SpriteAnimation> Idle;
    CHILD Ref<SpriteAnimation> Run;
    CHILD_OR_NONE Ref<SpriteAnimation> Walk;
};
