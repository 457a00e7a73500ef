#pragma once

#include "engine/prelude.h"

/// The bubbles of a banter: a label below a node that its tween pops up.
class SpeechBubble {
public:
    static void Say(Ref<Tween> bubble, Ref<Label> label, std::string line);
    static void Hide(Ref<Tween> bubble);
};
