#include "engine/draw/PngFile.h"

#include "engine/draw/PictureContent.h"

#include <libdeflate.h>

#include <bit>
#include <cstring>
#include <memory>
#include <stdexcept>

static_assert(std::endian::native == std::endian::little);

namespace {
constexpr size_t Signature = 8, ChunkFrame = 12;  // a chunk's length and kind before its data, the checksum behind

uint32_t Word(const char* at) { return png_get_uint_32(reinterpret_cast<png_const_bytep>(at)); }

/// The packed lines of a file as `tools/pack` writes them: 8 bits for red, green, blue and alpha, not interlaced, one
/// data chunk and none that changes colours. Empty for any other.
std::string_view PlainData(std::string_view bytes) {
    constexpr std::string_view form("\x08\x06\0\0\0", 5);
    constexpr size_t formAt = Signature + 16, dataAt = Signature + ChunkFrame + 13;
    if (bytes.size() < dataAt + 2 * ChunkFrame || bytes.substr(formAt, form.size()) != form) return {};
    size_t length = Word(&bytes[dataAt]), end = dataAt + ChunkFrame + length;
    if (bytes.substr(dataAt + 4, 4) != "IDAT" || end + ChunkFrame > bytes.size()) return {};
    return bytes.substr(end + 4, 4) == "IEND" ? bytes.substr(dataAt + 8, length) : std::string_view();
}

void AddLine(uint8_t* __restrict line, const uint8_t* __restrict above, size_t size) {
    for (size_t i = 0; i < size; ++i) line[i] = static_cast<uint8_t>(line[i] + above[i]);
}

/// From the file's order of bytes. The same as `PngFile::Premultiplied`, for several pixels at a time.
void Premultiply(uint32_t* pixels, size_t count) {
    constexpr uint32_t redBlue = 0x00ff00ff;
    for (size_t i = 0; i < count; ++i) {
        uint32_t pixel = pixels[i], alpha = pixel >> 24;
        uint32_t outer = (pixel & redBlue) * alpha + 0x00800080;
        uint32_t green = (pixel >> 8 & 255) * alpha + 0x80;
        outer = (outer + (outer >> 8 & redBlue)) >> 8 & redBlue;
        green = (green + (green >> 8)) >> 8;
        pixels[i] = alpha << 24 | (outer & 255) << 16 | green << 8 | outer >> 16;
    }
}
}

PngFile::PngFile(std::string_view bytes) : bytes_(bytes) {
    if (!png_image_begin_read_from_memory(&file_, bytes.data(), bytes.size())) throw std::runtime_error(file_.message);
}

void PngFile::Unpack(std::vector<uint32_t>& pixels) {
    if (UnpackPlain(pixels)) return;
    pixels.resize(static_cast<size_t>(Width()) * Height());
    file_.format = PNG_FORMAT_BGRA;
    file_.flags |= PNG_IMAGE_FLAG_16BIT_sRGB;
    if (!png_image_finish_read(&file_, nullptr, pixels.data(), 0, nullptr)) throw std::runtime_error(file_.message);
    for (uint32_t& pixel : pixels)
        if (pixel != 0 && pixel < 0xff000000)
            pixel = Premultiplied(pixel >> 16 & 255, pixel >> 8 & 255, pixel & 255, pixel >> 24);
}

/// The game's own pictures, three times as fast as libpng reads any. False for a file of another form.
bool PngFile::UnpackPlain(std::vector<uint32_t>& pixels) const {
    std::string_view data = PlainData(bytes_);
    if (data.empty()) return false;

    // The lines come with a byte before each, which tells their filter. They are unpacked where the pixels will
    // stand, and then move up a little.
    const size_t width = file_.width, height = file_.height, size = width * 4, packedSize = (size + 1) * height;
    Picture::Content::Resize(pixels, (packedSize + 3) / 4);
    auto* lines = reinterpret_cast<uint8_t*>(pixels.data());
    std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> unpacker(
        libdeflate_alloc_decompressor(), &libdeflate_free_decompressor);
    if (!unpacker || libdeflate_zlib_decompress(unpacker.get(), data.data(), data.size(), lines, packedSize, nullptr))
        return false;
    for (size_t y = 0; y < height; ++y) {
        constexpr uint8_t asItIs = 0, fromAbove = 2;
        uint8_t *line = lines + y * size, filter = lines[y * (size + 1)];
        if (filter != asItIs && (filter != fromAbove || y == 0)) return false;
        std::memmove(line, lines + y * (size + 1) + 1, size);
        if (filter == fromAbove) AddLine(line, line - size, size);
        if (y > 0) Premultiply(&pixels[(y - 1) * width], width);
    }
    Premultiply(&pixels[(height - 1) * width], width);
    pixels.resize(width * height);
    return true;
}

bool PngFile::IsWhole(std::string_view bytes) {
    for (size_t at = Signature; at + ChunkFrame <= bytes.size();) {
        size_t length = Word(&bytes[at]);
        if (length > bytes.size() - at - ChunkFrame) return false;
        if (libdeflate_crc32(0, &bytes[at + 4], length + 4) != Word(&bytes[at + 8 + length])) return false;
        if (bytes.substr(at + 4, 4) == "IEND") return true;
        at += ChunkFrame + length;
    }
    return false;
}
