#pragma once

#include "engine/prelude.h"

/// Lets the picture of an image run through its frame without end, as water or a beam does.
class MetarialChange : public Component {
public:
    Ref<Drawable> render;  // its own node's, when the template names no other
    float offX = 0;        // pictures a second
    float offY = 0;
    float initialBeamOffset = 0;

    void OnStart() override;
    void OnFrame() override;
};
