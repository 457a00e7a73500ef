/*
 * Turns shapes and points from a painter's own units into pixels and hands them to the shared
 * drawing. The painting methods go through `Placed`, which turns, scales and then moves. `Inner`
 * nests painters: scales multiply, angles add up, and the drawing must outlive them all.
 */
#include "tools/pack/Painter.h"

#include "tools/pack/Palette.h"
#include "tools/pack/Symbols.h"

#include <algorithm>
#include <cmath>
#include <numbers>

using namespace Palette;

Shape Painter::Placed(const Shape& shape) const {
    return (degrees_ == 0 ? shape : shape.Turned(degrees_, 0, 0)).Scaled(scale_).Moved(origin_.x, origin_.y);
}

// The same steps as for a shape, so both land together: with origin (100, 50), scale 2 and 90
// degrees, (10, 0) becomes (100, 70).
Vector2 Painter::Placed(float x, float y) const {
    float angle = degrees_ * std::numbers::pi_v<float> / 180, cosine = std::cos(angle), sine = std::sin(angle);
    return origin_ + Vector2{x * cosine - y * sine, x * sine + y * cosine} * scale_;
}

Painter Painter::Inner(float x, float y, float scale, float degrees) const {
    Vector2 origin = Placed(x, y);
    return {drawing_, origin.x, origin.y, scale_ * scale, degrees_ + degrees};
}

void Painter::Add(const Shape& shape, const Color& color, float rim) {
    Shape placed = Placed(shape);
    // The rim goes first, as the shape then covers its middle. It is at least one pixel wide,
    // however small the scale.
    if (rim > 0) drawing_.Fill(placed.Grown(std::max(1.0f, rim * scale_)), Darker(color, 0.74f));
    drawing_.Fill(placed, {Lighter(color, 0.14f), Darker(color, 0.1f)});
}

void Painter::Flat(const Shape& shape, const Drawing::Paint& paint) { drawing_.Fill(Placed(shape), paint); }

void Painter::Glow(const Shape& shape, const Color& color, float distance) {
    drawing_.Glow(Placed(shape), color, distance * scale_);
}

void Painter::Thing(const std::string& symbol, float x, float y, float size, const Color& color, float rim) {
    Vector2 middle = Placed(x, y);
    Symbols::Draw(drawing_, symbol, middle.x, middle.y, size * scale_, color, rim);
}
