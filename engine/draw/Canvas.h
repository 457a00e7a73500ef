#pragma once

#include "engine/base/Geometry.h"
#include "engine/draw/Picture.h"

#include <algorithm>
#include <vector>

/// A vertex colour: 8 bits a channel, clamped, with premultiplied alpha.
struct PackedColor {
    uint8_t r = 255, g = 255, b = 255, a = 255;

    PackedColor() = default;
    PackedColor(const Color& color)
        : r(Part(color.r, color.a)), g(Part(color.g, color.a)), b(Part(color.b, color.a)), a(Part(1, color.a)) {}
    bool operator==(const PackedColor&) const = default;

private:
    static uint8_t Part(float part, float alpha) {
        return static_cast<uint8_t>(std::clamp(part, 0.0f, 1.0f) * std::clamp(alpha, 0.0f, 1.0f) * 255 + 0.5f);
    }
};

/// A mesh vertex. `u` and `v` are normalized texture coordinates.
struct Vertex {
    float x, y;
    float u, v;
    PackedColor color;
};

/// Indexed triangles in the space of the panel that draws them. A batch is what one
/// picture in one look can draw in a single call.
class Mesh {
public:
    struct Batch {
        Ref<Picture> picture;  // none: plain colour
        Picture::Look look = Picture::Look::Normal;
        PictureArea area;  // only for another look: the part that is drawn
        uint32_t firstVertex = 0, vertexCount = 0;
        uint32_t firstIndex = 0, indexCount = 0;  // indices count from the batch's first vertex
    };

    void Clear();
    /// The picture for all that follows. Another look costs memory for the area that it needs.
    void Use(const Ref<Picture>& picture, Picture::Look look = Picture::Look::Normal, const PictureArea& area = {});
    /// Four corners in order around the shape.
    void Quad(const Vertex& a, const Vertex& b, const Vertex& c, const Vertex& d);
    void Triangle(const Vertex& a, const Vertex& b, const Vertex& c);

    std::vector<Vertex> vertices;
    std::vector<int> indices;
    std::vector<Batch> batches;

private:
    void Add(std::initializer_list<Vertex> corners, std::initializer_list<int> order);
};

/// Draws meshes on the screen or into a picture. Positions are pixels from the upper left corner.
class Canvas {
public:
    virtual ~Canvas() = default;
    virtual void Begin(const Color& background) = 0;
    /// Nothing outside the rectangle is drawn until the next call; an empty one draws nothing at all.
    virtual void Clip(float left, float top, float right, float bottom) = 0;
    /// Affine transform from mesh space to pixels: x' = a x + c y + x0, y' = b x + d y + y0.
    struct Matrix {
        float a, b, c, d, x0, y0;
    };
    virtual void Draw(const Mesh& mesh, const Matrix& toPixels) = 0;
    virtual void End() = 0;
};
