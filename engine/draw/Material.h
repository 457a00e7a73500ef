#pragma once

#include "engine/base/Geometry.h"
#include "engine/draw/Picture.h"

/// Render state. Several drawables may share one; a change shows in the next frame.
class Material : public Asset {
public:
    static constexpr int NoQueue = -1;

    /// Its place in the order of the whole screen, see `ClipPanel`. Without one it is drawn at its depth.
    int renderQueue = NoQueue;
    /// What a mesh shows.
    Ref<Picture> mainTexture;
    /// UV offset of an image's picture; the picture wraps around.
    Vector2 mainTextureOffset;
    /// Diffuse lighting: a mesh gets darker where its normals point away from the viewer.
    bool lit = false;

    Ref<Material> Copy() const { return New<Material>(*this); }
};
