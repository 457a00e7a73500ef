/*
 * Checks the software renderer on a canvas of 60x60 pixels: which pixels a shape covers, where the
 * clip cuts it, and how a picture's texels are mixed. Rectangle() puts shapes into a Mesh, the
 * canvas draws it through a matrix, and the tests count colours or compute the expected ones
 * themselves. Begin() fills the canvas with its colour, so one canvas can serve several rounds.
 */
#include "engine/draw/SoftwareCanvas.h"

#include <gtest/gtest.h>

#include <map>

namespace {
constexpr int Size = 60;
constexpr Canvas::Matrix AsIs{1, 0, 0, 1, 0, 0};

// The cast is there because Pixels() cannot be called on a const canvas; the pixels are only read.
// The map is sorted, so its last entry is the colour with the greatest value.
std::map<uint32_t, int> Count(const SoftwareCanvas& canvas) {
    std::map<uint32_t, int> counts;
    for (uint32_t pixel : const_cast<SoftwareCanvas&>(canvas).Pixels()) ++counts[pixel];
    return counts;
}

void Rectangle(Mesh& mesh, float left, float top, float right, float bottom, const Color& color) {
    mesh.Quad({left, top, 0, 0, color}, {right, top, 1, 0, color}, {right, bottom, 1, 1, color},
              {left, bottom, 0, 1, color});
}
}

/// Half transparent shapes show both faults at once: a gap stays black, an overlap turns too bright.
TEST(SoftwareCanvasTest, NeighboursNeitherGapNorOverlap) {
    Color half{1, 1, 1, 0.5f};
    Mesh mesh;
    // Sixteen rectangles cover the whole canvas with edges between pixels. One colour in the
    // result means that each pixel was painted exactly once, since a missed or doubled one would
    // add a second colour.
    for (float edges[] = {0, 10.3f, 20.5f, 33.9f, 60}; int i : {0, 1, 2, 3})
        for (int j : {0, 1, 2, 3}) Rectangle(mesh, edges[i], edges[j], edges[i + 1], edges[j + 1], half);
    SoftwareCanvas canvas(Size, Size);
    canvas.Begin(Color::Black());
    canvas.Draw(mesh, AsIs);
    EXPECT_EQ(Count(canvas).size(), 1u) << "upright, at places between pixels";

    for (float angle : {0.2f, 0.8f, 2.3f}) {
        float sine = std::sin(angle), cosine = std::cos(angle);
        mesh.Clear();
        // Four pieces of 10x30 side by side form a block of 40x30 around the origin. Its corners
        // are 25 away from there, so turned about (30.2, 29.7) it stays inside the canvas at any
        // angle.
        for (int i = 0; i < 4; ++i) Rectangle(mesh, -20 + i * 10.0f, -15, -10 + i * 10.0f, 15, half);
        canvas.Begin(Color::Black());
        canvas.Draw(mesh, {cosine, sine, -sine, cosine, 30.2f, 29.7f});
        std::map<uint32_t, int> counts = Count(canvas);
        ASSERT_EQ(counts.size(), 2u) << "turned by " << angle;
        // The brighter of the two colours is the block, which should cover about 1200 pixels. Its
        // slanted outline may gain or lose some, hence the 40.
        EXPECT_NEAR(counts.rbegin()->second, 40 * 30, 40) << "turned by " << angle;
    }
}

TEST(SoftwareCanvasTest, NothingIsDrawnOutsideTheClip) {
    struct Case {
        float left, top, right, bottom;
        int pixels;
    };
    // The count is the part of the clip that lies on the canvas: {55, 0, 500, 10} keeps 5 * 10 =
    // 50 pixels. An empty clip, one with its sides swapped and one outside keep nothing.
    for (const Case& clip : {Case{10, 20, 30, 25, 100}, Case{-50, -50, 5, 5, 25}, Case{55, 0, 500, 10, 50},
                             Case{10, 10, 10, 50, 0}, Case{40, 40, 20, 20, 0}, Case{100, 100, 200, 200, 0}}) {
        Mesh mesh;
        // Both shapes cover the whole canvas and reach far beyond it, so the clip alone decides
        // what turns white.
        Rectangle(mesh, -1e8f, -1e8f, 1e8f, 1e8f, Color::White());
        mesh.Triangle({-500, -500, 0, 0, Color::White()}, {2000, -500, 0, 0, Color::White()},
                      {-500, 2000, 0, 0, Color::White()});
        SoftwareCanvas canvas(Size, Size);
        canvas.Begin(Color::Black());
        canvas.Clip(clip.left, clip.top, clip.right, clip.bottom);
        canvas.Draw(mesh, AsIs);
        EXPECT_EQ(Count(canvas)[0xffffffff], clip.pixels) << clip.left << " " << clip.top;
    }
}

/// Against the plain formula, pixel by pixel: stretched, shrunk, mirrored, turned, and with lengths that are no
/// multiple of what is drawn at a time.
TEST(SoftwareCanvasTest, PicturesAreMixedBetweenTheirTexelsAndTinted) {
    constexpr int Texels = 9;
    // Neighbouring texels differ by 97 and 53 before the remainder, so a wrong neighbour shows
    // clearly. Clamping repeats the outer texels, as filtering needs at the edges.
    auto redAt = [](int x, int y) {
        return (std::clamp(x, 0, Texels - 1) * 97 + std::clamp(y, 0, Texels - 1) * 53) % 256;
    };
    std::string pixels;
    for (int i = 0; i < Texels * Texels; ++i)
        pixels += {static_cast<char>(redAt(i % Texels, i / Texels)), 0, 0, '\xff'};
    Mesh mesh;
    mesh.Use(Picture::FromPixels(Texels, Texels, pixels, "pattern"));
    // One unit is one texel here, so each matrix below says directly how far the picture is
    // stretched.
    Rectangle(mesh, 0, 0, Texels, Texels, {1, 1, 1, 0.5f});

    for (const Canvas::Matrix& place : std::initializer_list<Canvas::Matrix>{{1, 0, 0, 1, 3, 4},
                                                                             {5, 0, 0, 3, 1.25f, 2},
                                                                             {0.6f, 0, 0, 2, 7, 7},
                                                                             {-3, 0, 0, 3, 50, 9},
                                                                             {3, 2, -2, 3, 25, 3}}) {
        SoftwareCanvas canvas(Size, Size);
        canvas.Begin({0, 0, 1, 1});
        canvas.Draw(mesh, place);
        // The determinant, needed to undo the matrix. It is negative for the mirrored case, -3 * 3
        // = -9, and dividing by it still gives the right place.
        float area = place.a * place.d - place.b * place.c;
        int compared = 0;
        for (int i = 0; i < Size * Size; ++i) {
            // Goes back from the middle of a pixel to the place on the picture that it shows.
            float x = i % Size + 0.5f - place.x0, y = i / Size + 0.5f - place.y0;
            float u = (place.d * x - place.c * y) / area, v = (place.a * y - place.b * x) / area;
            // Right at the outline rounding decides whether a pixel is covered, so those are left
            // out.
            if (std::min(u, v) < 0.05f || std::max(u, v) > Texels - 0.05f) continue;
            // A texel's colour holds at its middle, hence the half. For u = 2.25, left is 1 and
            // the weight of texel 2 is 1.75 - 1 = 0.75.
            int left = static_cast<int>(std::floor(u - 0.5f)), top = static_cast<int>(std::floor(v - 0.5f));
            auto along = [&](int row) { return std::lerp(redAt(left, row), redAt(left + 1, row), u - 0.5f - left); };
            uint32_t pixel = canvas.Pixels()[i];
            // Halved because the tint has an opacity of 0.5 and the blue ground has no red. For
            // the same reason the blue below falls from 255 to about 127.
            ASSERT_NEAR(pixel >> 16 & 255, std::lerp(along(top), along(top + 1), v - 0.5f - top) / 2, 3)
                << place.a << " " << i;
            ASSERT_NEAR(pixel & 255, 127, 2) << place.a << " " << i;
            ++compared;
        }
        // Guards against a case in which the loop skips nearly every pixel and so proves nothing.
        EXPECT_GT(compared, 50);
    }
}
