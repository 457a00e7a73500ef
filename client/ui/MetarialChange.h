#pragma once

#include "engine/engine.h"

/// Lets the picture of an image run through its frame without end, as water or a beam does.
class MetarialChange : public Drawable {
public:
    Ref<Image> render;  // its own node's, when the template names no other
    float offX = 0;     // pictures a second
    float offY = 0;
    float initialBeamOffset = 0;

    /// How far the picture went, in pictures.
    Vector2 Offset() const;

    void OnStart() override;
    void Draw(Brush& brush) override;
    bool Moving() const override { return offX != 0 || offY != 0; }

private:
    Ref<Picture> picture;
};
