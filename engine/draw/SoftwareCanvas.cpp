#include "engine/draw/SoftwareCanvas.h"

#include "engine/draw/PictureContent.h"

#include <cmath>

namespace {
// Two of a pixel's four parts are worked on at a time: they lie 16 bits apart.
constexpr uint32_t pair = 0x00ff00ff;

uint32_t Mix(uint32_t a, uint32_t b, uint32_t share) {
    uint32_t rest = 256 - share;
    return (((a & pair) * rest + (b & pair) * share) >> 8 & pair) |
           (((a >> 8 & pair) * rest + (b >> 8 & pair) * share) & ~pair);
}

uint32_t Scale(uint32_t pixel, uint32_t factor) {
    return ((pixel & pair) * factor >> 8 & pair) | ((pixel >> 8 & pair) * factor & ~pair);
}

/// The canvas itself is never transparent.
uint32_t Over(uint32_t above, uint32_t below) { return (above + Scale(below, 256 - (above >> 24))) | 0xff000000; }

/// A vertex colour, ready to multiply pixels with.
class Filter {
public:
    explicit Filter(Tone tone)
        : r_(tone.r + 1), g_(tone.g + 1), b_(tone.b + 1), a_(tone.a + 1), even_(r_ == a_ && g_ == a_ && b_ == a_) {}

    uint32_t operator()(uint32_t pixel) const {
        if (even_) return a_ == 256 ? pixel : Scale(pixel, a_);
        return ((pixel >> 24) * a_ >> 8) << 24 | ((pixel >> 16 & 255) * r_ >> 8) << 16 |
               ((pixel >> 8 & 255) * g_ >> 8) << 8 | (pixel & 255) * b_ >> 8;
    }

private:
    uint32_t r_, g_, b_, a_;  // of 256
    bool even_;
};

Tone Between(Tone a, Tone b, float share) {
    auto part = [share](uint8_t from, uint8_t to) { return static_cast<uint8_t>(from + (to - from) * share + 0.5f); };
    Tone mixed;
    mixed.r = part(a.r, b.r);
    mixed.g = part(a.g, b.g);
    mixed.b = part(a.b, b.b);
    mixed.a = part(a.a, b.a);
    return mixed;
}

/// The first pixel whose middle lies at or behind that place. Neighbours that share an edge so neither
/// leave a gap nor overlap.
int FirstPixel(float place) { return static_cast<int>(std::ceil(std::clamp(place, -1e6f, 1e6f) - 0.5f)); }
}

void SoftwareCanvas::Begin(const Color& background) {
    Tone tone(background);
    pixels_.assign(static_cast<size_t>(width_) * height_, 0xff000000 | tone.r << 16 | tone.g << 8 | tone.b);
    Clip(0, 0, static_cast<float>(width_), static_cast<float>(height_));
}

void SoftwareCanvas::Clip(float left, float top, float right, float bottom) {
    left_ = std::max(FirstPixel(left), 0);
    top_ = std::max(FirstPixel(top), 0);
    right_ = std::min(FirstPixel(right), width_);
    bottom_ = std::min(FirstPixel(bottom), height_);
}

void SoftwareCanvas::Draw(const Mesh& mesh, const Placing& place) {
    static std::vector<Corner> corners;
    for (const Mesh::Batch& batch : mesh.batches) {
        Texels texels{nullptr, 0, 0};
        float scaleU = 0, scaleV = 0, offsetU = 0, offsetV = 0;
        if (batch.picture) {
            Picture::Content& whole = batch.picture->GetContent();
            const Picture::Content& content = whole.In(batch.look, batch.area);
            texels = {content.pixels.data(), content.width, content.height};
            if (content.pixels.empty()) continue;
            scaleU = static_cast<float>(whole.width);
            scaleV = static_cast<float>(whole.height);
            if (&content != &whole)
                offsetU = static_cast<float>(batch.area.x), offsetV = static_cast<float>(batch.area.y);
        }
        corners.clear();
        for (uint32_t i = 0; i < batch.vertexCount; ++i) {
            const Vertex& vertex = mesh.vertices[batch.firstVertex + i];
            corners.push_back({place.a * vertex.x + place.c * vertex.y + place.x0,
                               place.b * vertex.x + place.d * vertex.y + place.y0, vertex.u * scaleU - offsetU,
                               vertex.v * scaleV - offsetV, vertex.color});
        }
        const int* order = mesh.indices.data() + batch.firstIndex;
        for (uint32_t i = 0; i < batch.indexCount; i += 3, order += 3) {
            const Corner &a = corners[order[0]], &b = corners[order[1]], &c = corners[order[2]];
            if (i + 3 < batch.indexCount && order[3] == order[0] && order[4] == order[2]) {
                const Corner& d = corners[order[5]];
                bool upright = a.y == b.y && c.y == d.y && a.x == d.x && b.x == c.x && a.u == d.u && b.u == c.u &&
                               a.v == b.v && c.v == d.v && a.color == b.color && c.color == d.color;
                if (upright) {
                    Rectangle(texels, a, c);
                    i += 3, order += 3;
                    continue;
                }
            }
            Triangle(texels, a, b, c);
        }
    }
}

void SoftwareCanvas::Rectangle(const Texels& texels, const Corner& a, const Corner& c) {
    float left = std::min(a.x, c.x), right = std::max(a.x, c.x), top = std::min(a.y, c.y), bottom = std::max(a.y, c.y);
    int fromX = std::max(FirstPixel(left), left_), toX = std::min(FirstPixel(right), right_);
    int fromY = std::max(FirstPixel(top), top_), toY = std::min(FirstPixel(bottom), bottom_);
    if (fromX >= toX || fromY >= toY) return;
    float du = (c.u - a.u) / (c.x - a.x), dv = (c.v - a.v) / (c.y - a.y);
    float u = a.u + (fromX + 0.5f - a.x) * du;
    for (int y = fromY; y < toY; ++y) {
        float down = y + 0.5f - a.y;
        Tone color = a.color == c.color ? a.color : Between(a.color, c.color, down / (c.y - a.y));
        Span(texels, y, fromX, toX, u, a.v + down * dv, du, 0, color);
    }
}

void SoftwareCanvas::Triangle(const Texels& texels, const Corner& a, const Corner& b, const Corner& c) {
    float area = (b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y);
    if (area == 0) return;
    auto slopes = [&](float atA, float atB, float atC) {
        return std::pair{((atB - atA) * (c.y - a.y) - (atC - atA) * (b.y - a.y)) / area,
                         ((atC - atA) * (b.x - a.x) - (atB - atA) * (c.x - a.x)) / area};
    };
    auto [du, uDown] = slopes(a.u, b.u, c.u);
    auto [dv, vDown] = slopes(a.v, b.v, c.v);
    bool even = a.color == b.color && a.color == c.color;
    auto [bShare, bShareDown] = slopes(0, 1, 0);
    auto [cShare, cShareDown] = slopes(0, 0, 1);

    int fromY = std::max(FirstPixel(std::min({a.y, b.y, c.y})), top_),
        toY = std::min(FirstPixel(std::max({a.y, b.y, c.y})), bottom_);
    for (int y = fromY; y < toY; ++y) {
        float middle = y + 0.5f, left = 1e9f, right = -1e9f;
        auto cross = [&](const Corner& one, const Corner& other) {
            // Always from the upper end, so that both triangles at an edge find the same place.
            const Corner &upper = one.y < other.y ? one : other, &lower = one.y < other.y ? other : one;
            if (middle < upper.y || middle >= lower.y) return;
            float x = upper.x + (middle - upper.y) * (lower.x - upper.x) / (lower.y - upper.y);
            left = std::min(left, x);
            right = std::max(right, x);
        };
        cross(a, b);
        cross(b, c);
        cross(c, a);
        int from = std::max(FirstPixel(left), left_), to = std::min(FirstPixel(right), right_);
        // Colours that change along the line do so in small steps.
        constexpr int step = 8;
        for (int x = from; x < to; x += even ? to - from : step) {
            int end = even ? to : std::min(x + step, to);
            float across = x + 0.5f - a.x, down = middle - a.y;
            Tone color = a.color;
            if (!even) {
                float halfway = across + (end - x - 1) / 2.0f;
                float b1 = std::clamp(halfway * bShare + down * bShareDown, 0.0f, 1.0f);
                float c1 = std::clamp(halfway * cShare + down * cShareDown, 0.0f, 1.0f - b1);
                Tone opposite = b1 + c1 > 0 ? Between(b.color, c.color, c1 / (b1 + c1)) : a.color;
                color = Between(a.color, opposite, b1 + c1);
            }
            Span(texels, y, x, end, a.u + across * du + down * uDown, a.v + across * dv + down * vDown, du, dv, color);
        }
    }
}

void SoftwareCanvas::Span(const Texels& texels, int y, int from, int to, float u, float v, float du, float dv,
                          Tone tone) {
    uint32_t* pixel = &pixels_[static_cast<size_t>(y) * width_ + from];
    uint32_t* end = pixel + (to - from);
    Filter filter(tone);
    if (!texels.pixels) {
        uint32_t color = filter(0xffffffff);
        for (; pixel < end; ++pixel) *pixel = Over(color, *pixel);
        return;
    }

    auto put = [&filter](uint32_t& on, uint32_t texel) {
        if (texel == 0) return;
        uint32_t color = filter(texel);
        on = color >= 0xff000000 ? color : Over(color, on);
    };
    // Texels lie on pixels: nothing to mix.
    float column = std::floor(u), row = std::floor(v);
    int count = to - from;
    if (std::abs(du - 1) * count < 0.01f && dv == 0 && std::abs(u - column - 0.5f) < 0.02f &&
        std::abs(v - row - 0.5f) < 0.02f && column >= 0 && row >= 0 && column + count <= texels.width &&
        row < texels.height) {
        const uint32_t* texel = texels.pixels + static_cast<size_t>(row) * texels.width + static_cast<size_t>(column);
        for (; pixel < end; ++pixel) put(*pixel, *texel++);
        return;
    }

    // Between four texels, in 1/65536 of one.
    auto fixed = [](float texel) {
        return static_cast<int>(std::lround(std::clamp(texel, -16000.0f, 16000.0f) * 65536));
    };
    int atU = fixed(u - 0.5f), atV = fixed(v - 0.5f), stepU = fixed(du), stepV = fixed(dv);
    int lastColumn = texels.width - 1, lastRow = texels.height - 1;
    auto line = [&](int y) { return texels.pixels + static_cast<size_t>(std::clamp(y, 0, lastRow)) * texels.width; };
    if (stepV == 0) {
        const uint32_t *upper = line(atV >> 16), *lower = line((atV >> 16) + 1);
        uint32_t shareV = atV >> 8 & 255;
        for (; pixel < end; ++pixel, atU += stepU) {
            int x0 = std::clamp(atU >> 16, 0, lastColumn), x1 = std::clamp((atU >> 16) + 1, 0, lastColumn);
            uint32_t shareU = atU >> 8 & 255;
            put(*pixel, Mix(Mix(upper[x0], upper[x1], shareU), Mix(lower[x0], lower[x1], shareU), shareV));
        }
        return;
    }
    for (; pixel < end; ++pixel, atU += stepU, atV += stepV) {
        int x0 = std::clamp(atU >> 16, 0, lastColumn), x1 = std::clamp((atU >> 16) + 1, 0, lastColumn);
        const uint32_t *upper = line(atV >> 16), *lower = line((atV >> 16) + 1);
        uint32_t shareU = atU >> 8 & 255;
        put(*pixel, Mix(Mix(upper[x0], upper[x1], shareU), Mix(lower[x0], lower[x1], shareU), atV >> 8 & 255));
    }
}
