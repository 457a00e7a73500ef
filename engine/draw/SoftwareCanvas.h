#pragma once

#include "engine/draw/Canvas.h"

/// Draws into memory, without a display or a graphics card. Screenshots come from it, so they
/// look the same on every machine.
class SoftwareCanvas : public Canvas {
public:
    SoftwareCanvas(int width, int height) : width_(width), height_(height) {}

    void Begin(const Color& background) override;
    void Clip(float left, float top, float right, float bottom) override;
    void Draw(const Mesh& mesh, const Matrix& toPixels) override;
    void End() override {}

    /// The frame buffer, in ARGB8888.
    std::vector<uint32_t>& Pixels() { return pixels_; }

private:
    /// A vertex in pixels, with texture coordinates in texels.
    struct Corner {
        float x, y, u, v;
        PackedColor color;
    };
    struct Texels {
        const uint32_t* pixels;  // none: plain colour
        int width, height;

        /// Clamped to the edge.
        const uint32_t* Row(int y) const { return pixels + static_cast<size_t>(std::clamp(y, 0, height - 1)) * width; }
    };
    /// A span's texture coordinates and their deltas, in 16.16 fixed point.
    struct Walk {
        int u, v, stepU, stepV;
    };
    /// Pixels of a span.
    struct Part {
        int from, to;
    };

    void Rectangle(const Texels& texels, const Corner& leftTop, const Corner& rightBottom);
    void Triangle(const Texels& texels, const Corner& a, const Corner& b, const Corner& c);
    /// Part of one scanline; u and v are those of its first pixel and change by `du` and `dv` with each.
    void Span(const Texels& texels, int y, int from, int to, float u, float v, float du, float dv, PackedColor color);
    // Both fill `sampled_` with bilinear filtering. The first answers false instead when the span has one
    // colour all along, that of `mixed_`.
    bool SampleLevel(const Texels& texels, Walk walk, int count);
    /// The pixels of a walk whose texel and the next one both lie within the size.
    static Part Inside(int place, int step, int size, int count);
    /// Answers which pixels are not clear: figures are turned pictures with wide borders.
    Part SampleSlanted(const Texels& texels, const Walk& walk, int count);

    int width_, height_;
    int left_ = 0, top_ = 0, right_ = 0, bottom_ = 0;  // the clip rectangle
    std::vector<uint32_t> pixels_;
    std::vector<uint32_t> mixed_, sampled_;  // of the span that is drawn
};
