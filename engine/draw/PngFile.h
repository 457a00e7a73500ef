#pragma once

#include <png.h>

#include <cstdint>
#include <string_view>
#include <vector>

/// A PNG file whose head was read; the bytes must outlive it. Throws `std::runtime_error` for a broken one.
class PngFile {
public:
    explicit PngFile(std::string_view bytes);
    PngFile(const PngFile&) = delete;
    ~PngFile() { png_image_free(&file_); }

    int Width() const { return static_cast<int>(file_.width); }
    int Height() const { return static_cast<int>(file_.height); }

    /// ARGB8888 with premultiplied alpha.
    void Unpack(std::vector<uint32_t>& pixels);

    /// Whether all chunks up to the last are there and fit their checksums.
    static bool IsWhole(std::string_view bytes);

    /// One pixel as `Unpack` gives it.
    static uint32_t Premultiplied(uint32_t r, uint32_t g, uint32_t b, uint32_t a) {
        auto multiplied = [a](uint32_t part) { return (part * a + 127) / 255; };
        return a << 24 | multiplied(r) << 16 | multiplied(g) << 8 | multiplied(b);
    }

private:
    bool UnpackPlain(std::vector<uint32_t>& pixels) const;

    std::string_view bytes_;
    png_image file_{.version = PNG_IMAGE_VERSION};
};
