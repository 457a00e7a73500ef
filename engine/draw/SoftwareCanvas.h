#pragma once

#include "engine/draw/Canvas.h"

/// Draws into memory, without a display or a graphics card. Pictures of the screen come from it, so they
/// look the same on every machine.
class SoftwareCanvas : public Canvas {
public:
    SoftwareCanvas(int width, int height) : width_(width), height_(height) {}

    void Begin(const Color& background) override;
    void Clip(float left, float top, float right, float bottom) override;
    void Draw(const Mesh& mesh, const Placing& toPixels) override;
    void End() override {}

    /// Alpha, red, green and blue from the highest byte down.
    std::vector<uint32_t>& Pixels() { return pixels_; }

private:
    /// A corner on the canvas, with its place in the picture in texels.
    struct Corner {
        float x, y, u, v;
        Tone color;
    };
    struct Texels {
        const uint32_t* pixels;  // none: plain colour
        int width, height;

        /// The nearest one that there is.
        const uint32_t* Row(int y) const { return pixels + static_cast<size_t>(std::clamp(y, 0, height - 1)) * width; }
    };
    /// The way of a span through its picture, in 1/65536 of a texel.
    struct Walk {
        int u, v, stepU, stepV;
    };

    void Rectangle(const Texels& texels, const Corner& leftTop, const Corner& rightBottom);
    void Triangle(const Texels& texels, const Corner& a, const Corner& b, const Corner& c);
    /// Part of one line; u and v are those of its first pixel and change by `du` and `dv` with each.
    void Span(const Texels& texels, int y, int from, int to, float u, float v, float du, float dv, Tone color);
    // Both fill `sampled_` from between the four nearest texels. The first answers false instead when the span has one
    // colour all along, that of `mixed_`.
    bool SampleLevel(const Texels& texels, Walk walk, int count);
    void SampleSlanted(const Texels& texels, Walk walk, int count);

    int width_, height_;
    int left_ = 0, top_ = 0, right_ = 0, bottom_ = 0;  // what may be drawn on
    std::vector<uint32_t> pixels_;
    std::vector<uint32_t> mixed_, sampled_;  // of the span that is drawn
};
