/*
 * Keeps the depth and material of a drawable and turns the shapes given to a Brush into vertices.
 * A new depth, or gaining or losing a material, marks the panel's draw list through Changed.
 * Rectangle builds its corners with Corner and then snaps them if the place allows it.
 */
#include "engine/ui/ClipPanel.h"

#include <cmath>

namespace {
uint32_t made = 0;
}

Drawable::Drawable() : id_(++made) {}
// The copy of the material reads ownsMaterial_, so that member must stay declared before
// material_.
Drawable::Drawable(const Drawable& original)
    : Component(original),
      ownsMaterial_(original.ownsMaterial_),
      depth_(original.depth_),
      id_(++made),
      material_(ownsMaterial_ ? original.material_->Copy() : original.material_) {}

void Drawable::Depth(int depth) {
    if (depth == depth_) return;
    depth_ = depth;
    Changed();
}

Ref<Material> Drawable::SharedMaterial() {
    if (!material_) SharedMaterial(New<Material>());
    return material_;
}

void Drawable::SharedMaterial(Ref<Material> material) {
    // Swapping one material for another leaves the draw list alone, since only having one or none
    // decides how the panel sorts the item into segments.
    if (!material != !material_) Changed();
    material_ = std::move(material);
    ownsMaterial_ = false;
}

Ref<Material> Drawable::OwnMaterial() {
    if (!ownsMaterial_) SharedMaterial(SharedMaterial()->Copy());
    // Set last, because the SharedMaterial setter clears the flag.
    ownsMaterial_ = true;
    return material_;
}

Ref<ClipPanel> Drawable::Panel() const { return OwnNode() ? OwnNode()->GetAbove<ClipPanel>() : nullptr; }

Brush::Brush(Mesh& mesh, const Transform& place, float alpha)
    : mesh(mesh),
      place(place),
      alpha(alpha),
      pixels_(place.a == 1 && place.d == 1 && place.b == 0 && place.c == 0 ? Screen::PixelsPerUnit() : 0) {}

Vertex Brush::Corner(float x, float y, float u, float v, const Color& color) const {
    return {place.a * x + place.c * y + place.x, place.b * x + place.d * y + place.y, u, v,
            color.WithAlpha(std::clamp(color.a, 0.0f, 1.0f) * alpha)};
}

void Brush::Rectangle(float left, float bottom, float right, float top, const Vector2& uvLeftTop,
                      const Vector2& uvRightBottom, const Color& upper, const Color& lower) {
    Vertex corners[] = {Corner(left, top, uvLeftTop.x, uvLeftTop.y, upper),
                        Corner(right, top, uvRightBottom.x, uvLeftTop.y, upper),
                        Corner(right, bottom, uvRightBottom.x, uvRightBottom.y, lower),
                        Corner(left, bottom, uvLeftTop.x, uvRightBottom.y, lower)};
    if (pixels_ > 0) {
        for (Vertex& corner : corners) {
            // Rounds to the nearest pixel: at 2 pixels per unit, 3.3 becomes 3.5.
            corner.x = std::floor(corner.x * pixels_ + 0.5f) / pixels_;
            corner.y = std::floor(corner.y * pixels_ + 0.5f) / pixels_;
        }
    }
    mesh.Quad(corners[0], corners[1], corners[2], corners[3]);
}
