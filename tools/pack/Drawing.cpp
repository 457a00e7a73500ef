/*
 * Paints shapes, glows and text into a grid of colours and writes it as a PNG file. Colours are
 * held multiplied with their alpha: Fill, Glow and Text reach the pixels through Mix, while Add
 * and Keep work on all four parts directly. Pixels divides the alpha out again, Png builds on
 * Pixels, and the constructor that takes bytes multiplies it back in.
 */
#include "tools/pack/Drawing.h"

#include "engine/base/Text.h"
#include "engine/draw/Font.h"

#include <zlib.h>

#include <algorithm>
#include <cmath>
#include <mutex>
#include <stdexcept>

namespace {
// Highest byte first, as PNG wants its numbers: 258 becomes 0, 0, 1, 2.
std::string Word(uint32_t number) {
    return {static_cast<char>(number >> 24), static_cast<char>(number >> 16), static_cast<char>(number >> 8),
            static_cast<char>(number)};
}

// The length counts the content alone, while the checksum covers the kind as well.
void AddChunk(std::string& file, const std::string& kind, const std::string& content) {
    std::string body = kind + content;
    file += Word(static_cast<uint32_t>(content.size())) + body;
    file += Word(
        static_cast<uint32_t>(crc32(0, reinterpret_cast<const Bytef*>(body.data()), static_cast<uInt>(body.size()))));
}
}

Drawing::Drawing(int width, int height)
    : width_(width), height_(height), pixels_(static_cast<size_t>(width) * height, Color{0, 0, 0, 0}) {}

// Lays a colour over a pixel: white at half cover over an empty pixel gives 0.5 in all four parts.
// The place is not checked here, so callers must clip to the picture.
void Drawing::Mix(int x, int y, const Color& color, float cover) {
    Color& pixel = pixels_[static_cast<size_t>(y) * width_ + x];
    float alpha = color.a * cover, rest = 1 - alpha;
    pixel = {color.r * alpha + pixel.r * rest, color.g * alpha + pixel.g * rest, color.b * alpha + pixel.b * rest,
             alpha + pixel.a * rest};
}

void Drawing::Fill(const Shape& shape, const Paint& paint) {
    int top = std::max(0, static_cast<int>(std::floor(shape.top)) - 1);
    int bottom = std::min(height_, static_cast<int>(std::ceil(shape.bottom)) + 1);
    int left = std::max(0, static_cast<int>(std::floor(shape.left)) - 1);
    int right = std::min(width_, static_cast<int>(std::ceil(shape.right)) + 1);
    // At least 1, so that a shape without height does not divide by zero.
    float range = std::max(1.0f, shape.bottom - shape.top);
    for (int y = top; y < bottom; ++y) {
        float middleY = static_cast<float>(y) + 0.5f;
        Color color = ::Mix(paint.top, paint.bottom, std::clamp((middleY - shape.top) / range, 0.0f, 1.0f));
        for (int x = left; x < right; ++x) {
            // The distance is negative inside, which makes the edge one pixel soft: 0.5 or more
            // inside covers fully, 0.2 outside covers 0.3, and from 0.5 outside on nothing is
            // painted.
            float cover = 0.5f - shape.distance(static_cast<float>(x) + 0.5f, middleY);
            if (cover > 0) Mix(x, y, color, std::min(cover, 1.0f));
        }
    }
}

void Drawing::Glow(const Shape& shape, const Color& color, float distance) {
    Shape wide = shape.Grown(distance / 2);
    for (int y = std::max(0, static_cast<int>(wide.top)); y < std::min<float>(height_, wide.bottom + 1); ++y) {
        for (int x = std::max(0, static_cast<int>(wide.left)); x < std::min<float>(width_, wide.right + 1); ++x) {
            // At the shape's own edge the cover is half, since wide lies distance / 2 further out.
            // The distance divides here, so it must be above 0.
            float cover = -wide.distance(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f) / distance;
            if (cover <= 0) continue;
            cover = std::min(cover, 1.0f);
            // Eases both ends of the fade: 0.25 becomes about 0.16, 0.5 stays.
            Mix(x, y, color, cover * cover * (3 - 2 * cover));
        }
    }
}

void Drawing::Keep(const Shape& shape) {
    // Every pixel is visited, not just those near the shape, because the ones far outside must be
    // emptied too.
    for (int y = 0; y < height_; ++y)
        for (int x = 0; x < width_; ++x) {
            float cover = std::clamp(0.5f - shape.distance(static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f),
                                     0.0f, 1.0f);
            Color& pixel = pixels_[static_cast<size_t>(y) * width_ + x];
            pixel = {pixel.r * cover, pixel.g * cover, pixel.b * cover, pixel.a * cover};
        }
}

void Drawing::Text(std::string_view text, float x, float y, int size, const Color& color, const Color& rim,
                   float rimWidth, float room) {
    static std::mutex fonts;  // their letters are shared
    std::lock_guard lock(fonts);
    std::u32string letters = Text::Characters(text);
    auto widthIn = [&](const Ref<Font>& font) {
        float width = 0;
        for (char32_t letter : letters) width += font->Advance(letter);
        return width;
    };
    Ref<Font> font = Font::System(size);
    // Shrinks one step at a time and stops at 8, even if the line is still too wide then.
    for (; size > 8 && widthIn(font) > room; font = Font::System(size)) --size;

    auto draw = [&](int outline, const Color& tint) {
        float pen = std::round(x - widthIn(font) / 2), top = std::round(y - font->LineHeight() / 2);
        for (char32_t letter : letters) {
            const Font::Glyph& glyph = font->Get(letter, outline);
            for (int v = 0; glyph.picture && v < glyph.area.height; ++v)
                for (int u = 0; u < glyph.area.width; ++u) {
                    int atX = static_cast<int>(pen + glyph.x) + u, atY = static_cast<int>(top + glyph.y) + v;
                    if (atX < 0 || atY < 0 || atX >= width_ || atY >= height_) continue;
                    Mix(atX, atY, tint, glyph.picture->At(glyph.area.x + u, glyph.area.y + v).a);
                }
            pen += font->Advance(letter);
        }
    };
    // The whole rim comes first, so that no letter's rim covers the face of its neighbour. A width
    // of 1.5 is cut to 1.
    if (rimWidth > 0) draw(static_cast<int>(rimWidth), rim);
    draw(0, color);
}

Drawing Drawing::Cropped(int space) const {
    int left = width_, right = 0;
    for (int y = 0; y < height_; ++y)
        for (int x = 0; x < width_; ++x)
            if (pixels_[static_cast<size_t>(y) * width_ + x].a > 0.01f)
                left = std::min(left, x), right = std::max(right, x + 1);
    // With columns 10 to 19 visible and a space of 2 the width is 14 and the old picture is laid
    // at -8, so column 10 lands on 2. An empty picture keeps one column besides the space.
    Drawing cropped(std::max(1, right - left) + space * 2, height_);
    cropped.Add(*this, space - left, 0);
    return cropped;
}

void Drawing::Add(const Drawing& other, int left, int top) {
    // Both ends are clipped, so the other drawing may stick out on any side: at left = -8 copying
    // starts with its column 8.
    for (int y = std::max(0, -top); y < std::min(other.height_, height_ - top); ++y)
        for (int x = std::max(0, -left); x < std::min(other.width_, width_ - left); ++x) {
            const Color& from = other.pixels_[static_cast<size_t>(y) * other.width_ + x];
            Color& to = pixels_[static_cast<size_t>(y + top) * width_ + x + left];
            float rest = 1 - from.a;
            to = {from.r + to.r * rest, from.g + to.g * rest, from.b + to.b * rest, from.a + to.a * rest};
        }
}

Drawing::Drawing(int width, int height, std::string_view pixels) : Drawing(width, height) {
    // Throws std::out_of_range when there are fewer than 4 bytes for each pixel.
    auto part = [&](size_t at) { return static_cast<unsigned char>(pixels.at(at)) / 255.0f; };
    for (size_t i = 0; i < pixels_.size(); ++i) {
        float alpha = part(i * 4 + 3);
        pixels_[i] = {part(i * 4) * alpha, part(i * 4 + 1) * alpha, part(i * 4 + 2) * alpha, alpha};
    }
}

std::string Drawing::Pixels() const {
    std::string bytes;
    bytes.reserve(pixels_.size() * 4);
    auto byte = [](float part) {
        return static_cast<char>(static_cast<int>(std::clamp(part, 0.0f, 1.0f) * 255 + 0.5f));
    };
    for (const Color& pixel : pixels_) {
        float alpha = std::max(pixel.a, 1e-6f);
        bytes += {byte(pixel.r / alpha), byte(pixel.g / alpha), byte(pixel.b / alpha), byte(pixel.a)};
    }
    return bytes;
}

std::string Drawing::Png() const {
    // Each line stands as its difference from the one above: gradients and flat colours shrink to nearly nothing.
    std::string pixels = Pixels(), lines;
    size_t row = static_cast<size_t>(width_) * 4;
    lines.reserve((row + 1) * height_);
    for (int y = 0; y < height_; ++y) {
        const char* line = &pixels[y * row];
        // Each line starts with its PNG filter: 0 leaves it as it is, 2 means the difference from
        // the line above.
        lines += y == 0 ? '\0' : '\2';
        // The difference wraps around within a byte, as PNG expects: 10 below 250 is stored as 16.
        for (size_t i = 0; i < row; ++i) lines += y == 0 ? line[i] : static_cast<char>(line[i] - line[i - row]);
    }
    uLongf size = compressBound(lines.size());
    std::string packed(size, '\0');
    if (compress2(reinterpret_cast<Bytef*>(packed.data()), &size, reinterpret_cast<const Bytef*>(lines.data()),
                  lines.size(), 1) != Z_OK)
        throw std::runtime_error("a picture cannot be compressed");
    packed.resize(size);

    std::string file = "\x89PNG\r\n\x1a\n";
    // 8 bits a part, colour type 6 for RGBA, then three zeros; the length 5 is needed because the
    // text contains zero bytes.
    AddChunk(file, "IHDR", Word(width_) + Word(height_) + std::string("\x08\x06\0\0\0", 5));
    AddChunk(file, "IDAT", packed);
    AddChunk(file, "IEND", "");
    return file;
}
