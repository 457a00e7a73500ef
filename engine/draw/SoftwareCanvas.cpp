/*
 * Draws textured triangles into an array of pixels. Begin sizes and clears the array and opens the
 * clip rectangle, so it has to come before Draw. Draw turns each batch into corners in pixels and
 * texels and hands them to Rectangle or Triangle, which cut them into horizontal runs. Span picks
 * the cheapest way for a run: one colour, a plain copy of texels, a level walk or a slanted one.
 * The samplers leave their pixels in sampled_, from where Blend mixes them into the line.
 */
#include "engine/draw/SoftwareCanvas.h"

#include "engine/draw/PictureContent.h"

#include <cmath>
#include <cstring>
#include <utility>

namespace {
// Four pixels are worked on at a time, in the vector registers that every processor has: first their blue and red
// parts, each widened to 16 bits, then green and alpha.
using Pixel4 = uint32_t __attribute__((vector_size(16)));
using Channels = uint16_t __attribute__((vector_size(16)));
constexpr int Lanes = 4;
constexpr Pixel4 Steps{0, 1, 2, 3};

Pixel4 Splat(uint32_t value) { return Pixel4{} + value; }
bool IsClear(Pixel4 pixels) {
    using Halves = uint64_t __attribute__((vector_size(16)));
    const Halves halves = reinterpret_cast<Halves>(pixels);
    return (halves[0] | halves[1]) == 0;
}
Channels Low(Pixel4 pixels) { return reinterpret_cast<Channels>(pixels) & 0xff; }
Channels High(Pixel4 pixels) { return reinterpret_cast<Channels>(pixels) >> 8; }
/// From parts that were multiplied with factors of 256.
Pixel4 Join(Channels low, Channels high) { return reinterpret_cast<Pixel4>(low >> 8 | (high & 0xff00)); }
/// One factor for all parts of each pixel.
Channels Spread(Pixel4 factors) { return reinterpret_cast<Channels>(factors | factors << 16); }

Pixel4 Load(const uint32_t* from, int count = Lanes) {
    Pixel4 pixels{};
    std::memcpy(&pixels, from, sizeof(uint32_t) * count);
    return pixels;
}
void Store(uint32_t* to, Pixel4 pixels, int count = Lanes) { std::memcpy(to, &pixels, sizeof(uint32_t) * count); }

/// Calls `work(first, count)` for all pixels of a line; the count is 4 but at the end.
template <class F>
void InFours(int count, F work) {
    int i = 0;
    for (; i + Lanes <= count; i += Lanes) work(i, Lanes);
    for (; i < count; ++i) work(i, 1);
}

/// Shares are of 256.
Pixel4 Mix(Pixel4 a, Pixel4 b, Pixel4 shares) {
    // Both shares add up to 256, so a sum is at most 255 * 256 = 65280 and fits into 16 bits.
    Channels share = Spread(shares), rest = 256 - share;
    return Join(Low(a) * rest + Low(b) * share, High(a) * rest + High(b) * share);
}

/// The canvas itself is never transparent.
Pixel4 Over(Pixel4 above, Pixel4 below) {
    // Counted from 256, alpha 0 leaves the pixel below unchanged, and alpha 255 leaves 1/256 of
    // it, which is cut to nothing. The plain sum needs colours with their alpha multiplied in: at
    // alpha 128 a part is at most 128, and 255 * 128 / 256 adds 127. A larger part would carry
    // into its neighbour.
    Channels rest = Spread(256 - (above >> 24));
    return (above + Join(Low(below) * rest, High(below) * rest)) | 0xff000000;
}

// Factors are one higher than the tint, so that 255 becomes 256 and changes nothing. A tint of 127
// turns 200 into 200 * 128 / 256 = 100.
Pixel4 Tinted(Pixel4 pixels, PackedColor tint) {
    Channels low = reinterpret_cast<Channels>(Splat((tint.r + 1) << 16 | (tint.b + 1)));
    Channels high = reinterpret_cast<Channels>(Splat((tint.a + 1) << 16 | (tint.g + 1)));
    return Join(Low(pixels) * low, High(pixels) * high);
}

void Fill(uint32_t* line, int count, uint32_t texel, PackedColor tint) {
    Pixel4 color = Tinted(Splat(texel), tint);
    // An opaque colour is stored without reading the line, and a colour of zero would change
    // nothing.
    if (color[0] >= 0xff000000) InFours(count, [=](int i, int n) { Store(line + i, color, n); });
    else if (color[0] != 0) InFours(count, [=](int i, int n) { Store(line + i, Over(color, Load(line + i, n)), n); });
}

void Blend(uint32_t* line, int count, const uint32_t* texels, PackedColor tint) {
    auto blend = [=](auto tint) {
        InFours(count, [=](int i, int n) { Store(line + i, Over(tint(Load(texels + i, n)), Load(line + i, n)), n); });
    };
    if (tint == PackedColor()) blend([](Pixel4 pixels) { return pixels; });
    else blend([tint](Pixel4 pixels) { return Tinted(pixels, tint); });
}

/// Places in a picture are counted in 1/65536 of a texel.
int Fixed(float texel) { return static_cast<int>(std::lround(std::clamp(texel, -16000.0f, 16000.0f) * 65536)); }
uint32_t ShareAt(int place) { return place >> 8 & 255; }

PackedColor Between(PackedColor a, PackedColor b, float share) {
    auto part = [share](uint8_t from, uint8_t to) { return static_cast<uint8_t>(from + (to - from) * share + 0.5f); };
    PackedColor mixed;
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
    PackedColor tint(background);
    Picture::Content::Resize(pixels_, static_cast<size_t>(width_) * height_);
    // The background's own alpha is left out, as Over counts on an opaque canvas.
    std::ranges::fill(pixels_, 0xff000000 | tint.r << 16 | tint.g << 8 | tint.b);
    Clip(0, 0, static_cast<float>(width_), static_cast<float>(height_));
}

// Cut to the canvas here, because Span writes without a check and relies on runs that stay within
// this rectangle. When right is not beyond left, nothing is drawn.
void SoftwareCanvas::Clip(float left, float top, float right, float bottom) {
    left_ = std::max(FirstPixel(left), 0);
    top_ = std::max(FirstPixel(top), 0);
    right_ = std::min(FirstPixel(right), width_);
    bottom_ = std::min(FirstPixel(bottom), height_);
}

void SoftwareCanvas::Draw(const Mesh& mesh, const Matrix& place) {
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
            // Another content than the whole begins at the area's corner. A u of 0.5 in a picture
            // 512 wide is texel 256; with the area at 200 it is texel 56 of this content.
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
            // Triangles such as 0 1 2 and 0 2 3 share their first corner and a diagonal, so they
            // form a quad. The check on i ensures that there is a second one.
            if (i + 3 < batch.indexCount && order[3] == order[0] && order[4] == order[2]) {
                const Corner& d = corners[order[5]];
                // Two opposite corners describe the quad only if its edges and its texture run
                // along the axes. Colours may differ from a's edge to c's, but not along either.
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
    // This also keeps the divisions below from zero: corners with equal x or y cover no pixel.
    if (fromX >= toX || fromY >= toY) return;
    float du = (c.u - a.u) / (c.x - a.x), dv = (c.v - a.v) / (c.y - a.y);
    // Taken at the middle of the first visible pixel, so that clipping does not shift the picture:
    // with a.x 10 and fromX 12 it starts 2.5 steps in.
    float u = a.u + (fromX + 0.5f - a.x) * du;
    for (int y = fromY; y < toY; ++y) {
        float down = y + 0.5f - a.y;
        PackedColor color = a.color == c.color ? a.color : Between(a.color, c.color, down / (c.y - a.y));
        Span(texels, y, fromX, toX, u, a.v + down * dv, du, 0, color);
    }
}

// Edges give the ends of each row, and planes through the corners give texture places and colours.
// Corners may go round either way, since the area's sign cancels out.
void SoftwareCanvas::Triangle(const Texels& texels, const Corner& a, const Corner& b, const Corner& c) {
    float area = (b.x - a.x) * (c.y - a.y) - (c.x - a.x) * (b.y - a.y);
    if (area == 0) return;
    // The change of a value per pixel to the right and down. Corners (0, 0), (4, 0), (0, 4) with
    // the values 0, 8, 0 have the area 16, which gives 8 * 4 / 16 = 2 to the right and 0 down.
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
            // The upper end counts and the lower one does not, so where one edge goes on from
            // another just one of them is taken. Level edges drop out before their height of zero
            // becomes a divisor.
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
            PackedColor color = a.color;
            if (!even) {
                // One colour serves the whole piece, so it is taken at its middle: for eight
                // pixels, 3.5 beyond the first. That point may lie outside the triangle, hence the
                // clamps.
                float halfway = across + (end - x - 1) / 2.0f;
                float b1 = std::clamp(halfway * bShare + down * bShareDown, 0.0f, 1.0f);
                float c1 = std::clamp(halfway * cShare + down * cShareDown, 0.0f, 1.0f - b1);
                // First from b to c, then from a towards that point: shares of 0.25 each give the
                // middle of b and c, mixed evenly with a.
                PackedColor opposite = b1 + c1 > 0 ? Between(b.color, c.color, c1 / (b1 + c1)) : a.color;
                color = Between(a.color, opposite, b1 + c1);
            }
            Span(texels, y, x, end, a.u + across * du + down * uDown, a.v + across * dv + down * vDown, du, dv, color);
        }
    }
}

void SoftwareCanvas::Span(const Texels& texels, int y, int from, int to, float u, float v, float du, float dv,
                          PackedColor tint) {
    uint32_t* line = &pixels_[static_cast<size_t>(y) * width_ + from];
    int count = to - from;
    if (!texels.pixels) return Fill(line, count, 0xffffffff, tint);

    // Texels lie on pixels: nothing to mix.
    float column = std::floor(u), row = std::floor(v);
    // The steps may drift by less than 0.01 texel over the run, and nothing is clamped, so all
    // texels must exist: u = 12.5 with 20 pixels reads texels 12 to 31 and needs a width of 32.
    if (std::abs(du - 1) * count < 0.01f && dv == 0 && std::abs(u - column - 0.5f) < 0.02f &&
        std::abs(v - row - 0.5f) < 0.02f && column >= 0 && row >= 0 && column + count <= texels.width &&
        row < texels.height)
        return Blend(line, count, texels.Row(static_cast<int>(row)) + static_cast<int>(column), tint);

    // Texel middles lie at halves. Less 0.5, the whole part names the left or upper texel and the
    // fraction is the share of the next: u = 13 becomes 12.5, half of texel 12 and half of 13.
    Walk walk{Fixed(u - 0.5f), Fixed(v - 0.5f), Fixed(du), Fixed(dv)};
    // The samplers store four pixels at a time, up to three of them beyond the run.
    sampled_.resize(static_cast<size_t>(width_) + Lanes);
    Part seen{0, count};
    if (walk.stepV != 0) seen = SampleSlanted(texels, walk, count);
    else if (!SampleLevel(texels, walk, count)) return Fill(line, count, mixed_[0], tint);
    if (seen.from < seen.to) Blend(line + seen.from, seen.to - seen.from, sampled_.data() + seen.from, tint);
}

/// The two rows are mixed first, so that a stretched picture costs less than a pixel for each.
bool SoftwareCanvas::SampleLevel(const Texels& texels, Walk walk, int count) {
    auto columnAt = [&](int64_t place) {
        return static_cast<int>(std::clamp<int64_t>(place >> 16, 0, texels.width - 1));
    };
    int64_t end = walk.u + int64_t{walk.stepU} * (count - 1);
    // A mirrored picture is walked to the left, so the ends are put in order. The last pixel also
    // needs the texel to its right.
    int first = columnAt(std::min<int64_t>(walk.u, end)), last = columnAt(std::max<int64_t>(walk.u, end) + 65536);
    const uint32_t *upper = texels.Row(walk.v >> 16) + first, *lower = texels.Row((walk.v >> 16) + 1) + first;
    int columns = last - first + 1;
    mixed_.resize(std::max(mixed_.size(), static_cast<size_t>(columns) + 1));
    uint32_t* mixed = mixed_.data();
    Pixel4 share = Splat(ShareAt(walk.v));
    InFours(columns, [=](int i, int n) { Store(mixed + i, Mix(Load(upper + i, n), Load(lower + i, n), share), n); });
    // Each column is compared with the one before it. A single column, as when the run lies wholly
    // beyond an edge, counts as one colour too.
    if (std::equal(mixed + 1, mixed + columns, mixed)) return false;

    // Pixels clamped to the highest place still read a right neighbour, which is this copy.
    mixed[columns] = mixed[columns - 1];
    int place = walk.u - (first << 16), highest = (columns - 1) << 16;
    uint32_t* sampled = sampled_.data();
    for (int i = 0; i < count; i += Lanes) {
        int at[Lanes];
        for (int& one : at) one = std::clamp(std::exchange(place, place + walk.stepU), 0, highest);
        auto gather = [&](int next) {
            return Pixel4{mixed[(at[0] >> 16) + next], mixed[(at[1] >> 16) + next], mixed[(at[2] >> 16) + next],
                          mixed[(at[3] >> 16) + next]};
        };
        Store(sampled + i,
              Mix(gather(0), gather(1), Pixel4{ShareAt(at[0]), ShareAt(at[1]), ShareAt(at[2]), ShareAt(at[3])}));
    }
    return true;
}

SoftwareCanvas::Part SoftwareCanvas::Inside(int place, int step, int size, int count) {
    const int64_t end = int64_t{size - 1} << 16;
    int64_t from = 0, to = place >= 0 && place < end ? count : 0;
    if (step > 0) {
        // Rounded up to the first place not below 0; `to` is one past the last place before the
        // end. From -1.5 in steps of 1 with size 4, the part is 2 to 5: pixel 2 is at 0.5 and
        // pixel 4 at 2.5, but pixel 5 at 3.5 has no next texel.
        if (place < 0) from = (int64_t{step} - 1 - place) / step;
        to = place < end ? (end - 1 - place) / step + 1 : 0;
    } else if (step < 0) {
        if (place >= end) from = (place - end) / -step + 1;
        to = place >= 0 ? place / -step + 1 : 0;
    }
    return {static_cast<int>(std::min<int64_t>(from, count)), static_cast<int>(std::min<int64_t>(to, count))};
}

// The run has up to three stretches, handled from left to right: a middle of whole fours, where
// every texel needed is known to exist and is read directly, and the ends, where each one is
// clamped.
SoftwareCanvas::Part SoftwareCanvas::SampleSlanted(const Texels& texels, const Walk& walk, int count) {
    uint32_t* sampled = sampled_.data();
    Part seen{count, 0};
    auto keep = [&](int i, Pixel4 upperLeft, Pixel4 upperRight, Pixel4 lowerLeft, Pixel4 lowerRight) {
        // Clear pixels are stored as well: they may lie between visible ones, and sampled_ still
        // holds an earlier run.
        if (IsClear(upperLeft | upperRight | lowerLeft | lowerRight)) return Store(sampled + i, Pixel4{});
        const uint32_t u = static_cast<uint32_t>(walk.u) + i * static_cast<uint32_t>(walk.stepU),
                       v = static_cast<uint32_t>(walk.v) + i * static_cast<uint32_t>(walk.stepV);
        const Pixel4 across = (Splat(u) + Splat(walk.stepU) * Steps) >> 8 & 255,
                     down = (Splat(v) + Splat(walk.stepV) * Steps) >> 8 & 255;
        Store(sampled + i, Mix(Mix(upperLeft, upperRight, across), Mix(lowerLeft, lowerRight, across), down));
        seen = {std::min(seen.from, i), std::min(i + Lanes, count)};
    };

    // At the picture's edge and beyond, each texel is looked up by itself.
    auto clamped = [&](int from, int to) {
        for (int i = from; i < to; i += Lanes) {
            Pixel4 texel[4]{};
            for (int lane = 0; lane < Lanes; ++lane) {
                const int u = (walk.u + (i + lane) * walk.stepU) >> 16, v = (walk.v + (i + lane) * walk.stepV) >> 16;
                const int left = std::clamp(u, 0, texels.width - 1), right = std::clamp(u + 1, 0, texels.width - 1);
                const uint32_t *upper = texels.Row(v), *lower = texels.Row(v + 1);
                texel[0][lane] = upper[left];
                texel[1][lane] = upper[right];
                texel[2][lane] = lower[left];
                texel[3][lane] = lower[right];
            }
            keep(i, texel[0], texel[1], texel[2], texel[3]);
        }
    };
    const Part inU = Inside(walk.u, walk.stepU, texels.width, count),
               inV = Inside(walk.v, walk.stepV, texels.height, count);
    // With 2 to 15 across and 0 to 20 down, from is 2 and whole is 12; pixels from 14 on are
    // clamped.
    const int from = std::max(inU.from, inV.from), whole = std::max(std::min(inU.to, inV.to) - from, 0) / Lanes * Lanes;
    if (whole == 0) {
        clamped(0, count);
        return seen;
    }

    clamped(0, from);
    const size_t width = static_cast<size_t>(texels.width);
    for (int i = from; i < from + whole; i += Lanes) {
        // Two neighbours are one load; the shuffles part the left ones from the right.
        uint64_t upper[Lanes], lower[Lanes];
        for (int lane = 0; lane < Lanes; ++lane) {
            // No clamp is needed, as Inside left room for the texel to the right and the row
            // below, which the two copies read too.
            const uint32_t* texel = texels.pixels + ((walk.v + (i + lane) * walk.stepV) >> 16) * width +
                                    ((walk.u + (i + lane) * walk.stepU) >> 16);
            std::memcpy(&upper[lane], texel, sizeof(uint64_t));
            std::memcpy(&lower[lane], texel + width, sizeof(uint64_t));
        }
        Pixel4 up[2], low[2];
        std::memcpy(up, upper, sizeof up);
        std::memcpy(low, lower, sizeof low);
        keep(i, __builtin_shufflevector(up[0], up[1], 0, 2, 4, 6), __builtin_shufflevector(up[0], up[1], 1, 3, 5, 7),
             __builtin_shufflevector(low[0], low[1], 0, 2, 4, 6), __builtin_shufflevector(low[0], low[1], 1, 3, 5, 7));
    }
    clamped(from + whole, count);
    return seen;
}
