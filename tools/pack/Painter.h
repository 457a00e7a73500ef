#pragma once

#include "tools/pack/Drawing.h"

#include <string>

/// Paints into a drawing in units of its own, in the game's way: soft light from above and a dark rim.
class Painter {
public:
    /// Its origin lies at that pixel, a unit is `scale` pixels long, and all is turned clockwise about the origin.
    Painter(Drawing& drawing, float x, float y, float scale, float degrees = 0)
        : drawing_(drawing), origin_{x, y}, scale_(scale), degrees_(degrees) {}

    /// Another one within this one's units.
    Painter Inner(float x, float y, float scale, float degrees = 0) const;

    void Add(const Shape& shape, const Color& color, float rim = 2);
    void Flat(const Shape& shape, const Drawing::Paint& paint);
    void Glow(const Shape& shape, const Color& color, float distance);
    /// A symbol around that middle; it stays upright.
    void Thing(const std::string& symbol, float x, float y, float size, const Color& color, float rim = 5);

private:
    Shape Placed(const Shape& shape) const;
    Vector2 Placed(float x, float y) const;

    Drawing& drawing_;
    Vector2 origin_;
    float scale_, degrees_;
};
