#pragma once

#include "engine/base/Geometry.h"
#include "engine/draw/Picture.h"

/// How something is drawn, beyond its shape. Several things may share one; a change shows in the next frame.
class Material : public Asset {
public:
    static constexpr int NoQueue = -1;

    /// Its place in the order of the whole screen, see `ClipPanel`. Without one it is drawn at its depth.
    int renderQueue = NoQueue;
    /// What a mesh shows.
    Ref<Picture> mainTexture;
    /// Shifts the picture of an image, in pictures; what leaves on one side comes in at the other.
    Vector2 mainTextureOffset;
    /// A mesh gets darker where it turns away from the player.
    bool lit = false;

    Ref<Material> Copy() const { return New<Material>(*this); }
};
