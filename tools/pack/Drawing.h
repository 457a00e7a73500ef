#pragma once

#include "tools/pack/Shape.h"

#include <string>
#include <string_view>
#include <vector>

/// A small picture that is made of shapes with soft edges. (0, 0) is its upper left corner. Drawings may be
/// painted on several threads at a time, each on one.
class Drawing {
public:
    /// One colour, or two that flow into each other from the top of the shape to its bottom.
    struct Paint {
        Color top, bottom;

        Paint(const Color& color) : top(color), bottom(color) {}
        Paint(const Color& top, const Color& bottom) : top(top), bottom(bottom) {}
    };

    Drawing(int width, int height);
    /// From what `Pixels` gave.
    Drawing(int width, int height, std::string_view pixels);

    int Width() const { return width_; }
    int Height() const { return height_; }

    void Fill(const Shape& shape, const Paint& paint);
    /// Fades out over that distance around the shape's edge, half of it inside.
    void Glow(const Shape& shape, const Color& color, float distance);
    /// Takes away what lies outside of the shape.
    void Keep(const Shape& shape);
    /// A line of text around its middle, made smaller where it is wider than `room`.
    void Text(std::string_view text, float x, float y, int size, const Color& color, const Color& rim, float rimWidth,
              float room = 1e9f);
    /// Without the empty columns at both sides, but for so many.
    Drawing Cropped(int space) const;
    /// Lays another drawing over this one.
    void Add(const Drawing& other, int x, int y);

    /// 4 bytes a pixel: red, green, blue, alpha.
    std::string Pixels() const;
    /// The file of this picture, the same for the same pixels.
    std::string Png() const;

private:
    void Mix(int x, int y, const Color& color, float cover);

    int width_, height_;
    std::vector<Color> pixels_;  // multiplied with their alpha
};
