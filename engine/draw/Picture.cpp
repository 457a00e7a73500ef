/*
 * Reads PNG, JPEG and raw RGBA into premultiplied ARGB pixels, and writes pictures out as PNG. A
 * JPEG is decoded at once, while a PNG is only checked and kept in `packed_` until the first
 * `GetContent` calls `Unpack`. That hands the file to a callback, so the memory budget can later
 * drop the pixels and put the file back. `Decode` logs what is wrong with a file and returns none,
 * but `FromPixels` throws.
 */
#include "engine/base/Log.h"
#include "engine/draw/PictureContent.h"
#include "engine/draw/PngFile.h"

#include <SDL_image.h>

#include <algorithm>

namespace {
/// One part of a pixel as the file had it, before it was multiplied with the alpha.
uint32_t Plain(uint32_t pixel, int shift) {
    uint32_t alpha = pixel >> 24, part = pixel >> shift & 255;
    // Half the alpha is added to round: part 64 under alpha 128 gives 16384 / 128 = 128. With
    // alpha 0 the colour is lost, and the division would fail.
    return alpha == 0 ? 0 : std::min(255u, (part * 255 + alpha / 2) / alpha);
}

Ref<Picture> Make(int width, int height, const std::string& name) {
    Ref<Picture> picture = New<Picture>();
    picture->name = name;
    Picture::Content& content = picture->GetContent();
    content.width = width;
    content.height = height;
    Picture::Content::Resize(content.pixels, static_cast<size_t>(width) * height);
    return picture;
}

void TellBroken(const std::string& name, const std::exception& error) {
    Log::Warning("picture \"" + name + "\" cannot be read: " + error.what());
}

/// A small file can claim to be a picture that no phone has the memory for.
void CheckSize(int64_t width, int64_t height) {
    constexpr int64_t longestSide = 16384, mostPixels = 4096 * 4096;
    // The limit is 16777216 pixels, or 64 MiB: 8192 by 2048 passes, 8192 by 4096 does not.
    if (std::max(width, height) > longestSide || width * height > mostPixels) throw std::runtime_error("too large");
}

/// The reader sets the memory aside before anybody could ask for the size, which stands in the frame header.
void CheckJpegSize(std::string_view bytes) {
    auto byte = [&](size_t at) { return static_cast<uint8_t>(bytes[at]); };
    auto word = [&](size_t at) { return byte(at) << 8 | byte(at + 1); };
    // Starts after the two bytes of the start marker and goes from segment to segment. Asking for
    // 9 bytes covers the furthest read, the width at 7 and 8.
    for (size_t at = 2; at + 9 <= bytes.size() && byte(at) == 0xff;) {
        const int marker = byte(at + 1);
        const bool isFrame = marker >= 0xc0 && marker <= 0xcf && marker != 0xc4 && marker != 0xc8 && marker != 0xcc;
        if (isFrame) return CheckSize(word(at + 7), word(at + 5));
        // The length counts its own two bytes but not the marker, so 16 moves on by 18. A second
        // 0xff is just filling and moves on by 1.
        at += marker == 0xff ? 1 : 2 + word(at + 2);
    }
    throw std::runtime_error("it has no size");
}

Ref<Picture> ReadJpeg(std::string_view bytes, const std::string& name) {
    CheckJpegSize(bytes);
    SDL_RWops* source = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    std::unique_ptr<SDL_Surface, decltype(&SDL_FreeSurface)> read(IMG_LoadJPG_RW(source), &SDL_FreeSurface);
    SDL_RWclose(source);
    if (read) read.reset(SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_ARGB8888, 0));
    if (!read) throw std::runtime_error(IMG_GetError());

    Ref<Picture> picture = Make(read->w, read->h, name);
    SDL_ConvertPixels(read->w, read->h, SDL_PIXELFORMAT_ARGB8888, read->pixels, read->pitch, SDL_PIXELFORMAT_ARGB8888,
                      picture->GetContent().pixels.data(), read->w * 4);
    return picture;
}
}

Picture::Picture() : content_(std::make_unique<Content>()) {}
Picture::~Picture() = default;

// Read from the content directly, as `GetContent` would decode the file just to tell its size.
int Picture::Width() const { return content_->width; }
int Picture::Height() const { return content_->height; }

Ref<Picture> Picture::Decode(std::string_view bytes, const std::string& name) {
    try {
        if (bytes.starts_with("\xff\xd8\xff")) return ReadJpeg(bytes, name);
        if (!bytes.starts_with("\x89PNG"))
            throw std::runtime_error(bytes.size() < 8 ? "too short" : "neither PNG nor JPEG");
        // Checked now, because the decoding comes later, when it is too late to return none.
        if (!PngFile::IsWhole(bytes)) throw std::runtime_error("it is damaged");
        PngFile file(bytes);
        CheckSize(file.Width(), file.Height());

        Ref<Picture> picture = New<Picture>();
        picture->name = name;
        picture->content_->width = file.Width();
        picture->content_->height = file.Height();
        // A copy of the file. As long as it is not empty, the pixels are still to be decoded.
        picture->packed_ = bytes;
        return picture;
    } catch (const std::runtime_error& error) {
        TellBroken(name, error);
        return nullptr;
    }
}

void Picture::Unpack() const {
    std::string bytes;
    // Emptied first, so a file that fails is not decoded again at each `GetContent`.
    bytes.swap(packed_);
    const size_t count = static_cast<size_t>(Width()) * Height();
    Content::MakeRoom(count * sizeof(uint32_t));
    try {
        PngFile(bytes).Unpack(content_->pixels);
    } catch (const std::runtime_error& error) {
        // The picture stays as a transparent one of the promised size. It is not made evictable,
        // for there is no file left to restore it from.
        content_->pixels.assign(count, 0);
        TellBroken(name, error);
        return;
    }
    // The file moves back into `packed_`, so the callback works once; the next unpacking makes a
    // new one. It comes after the decoding, which still needs `bytes`.
    content_->MakeEvictable([this, file = std::move(bytes)]() mutable { packed_ = std::move(file); });
}

Ref<Picture> Picture::FromPixels(int width, int height, std::string_view rgba, const std::string& name) {
    Ref<Picture> picture = Make(width, height, name);
    std::vector<uint32_t>& pixels = picture->content_->pixels;
    if (rgba.size() != pixels.size() * 4)
        throw std::runtime_error("picture \"" + name + "\" has another size than its pixels");
    auto* from = reinterpret_cast<const uint8_t*>(rgba.data());
    for (uint32_t& pixel : pixels) {
        pixel = PngFile::Premultiplied(from[0], from[1], from[2], from[3]);
        from += 4;
    }
    return picture;
}

Color Picture::At(int x, int y) const {
    if (x < 0 || y < 0 || x >= Width() || y >= Height()) return {0, 0, 0, 0};
    uint32_t pixel = GetContent().pixels[static_cast<size_t>(y) * Width() + x];
    return Color::Bytes(Plain(pixel, 16), Plain(pixel, 8), Plain(pixel, 0), pixel >> 24);
}

std::string Picture::EncodePng() const {
    std::vector<uint32_t> plain;
    // `GetContent` has to come before the loop, which reads `content_` directly and would find no
    // pixels in a packed picture.
    plain.reserve(GetContent().pixels.size());
    for (uint32_t pixel : content_->pixels)
        plain.push_back((pixel & 0xff000000) | Plain(pixel, 16) << 16 | Plain(pixel, 8) << 8 | Plain(pixel, 0));

    std::string bytes;
    SDL_RWops* sink = SDL_AllocRW();
    // The surface borrows the memory of `plain`, which has to live until the surface is freed.
    SDL_Surface* surface =
        SDL_CreateRGBSurfaceWithFormatFrom(plain.data(), Width(), Height(), 32, Width() * 4, SDL_PIXELFORMAT_ARGB8888);
    sink->type = SDL_RWOPS_UNKNOWN;
    sink->hidden.unknown.data1 = &bytes;
    sink->write = [](SDL_RWops* to, const void* data, size_t size, size_t count) {
        static_cast<std::string*>(to->hidden.unknown.data1)->append(static_cast<const char*>(data), size * count);
        return count;
    };
    sink->size = [](SDL_RWops* to) {
        return static_cast<Sint64>(static_cast<std::string*>(to->hidden.unknown.data1)->size());
    };
    sink->seek = [](SDL_RWops*, Sint64, int) { return Sint64{-1}; };
    sink->read = [](SDL_RWops*, void*, size_t, size_t) { return size_t{0}; };
    sink->close = [](SDL_RWops* to) {
        SDL_FreeRW(to);
        return 0;
    };
    if (!surface || IMG_SavePNG_RW(surface, sink, 0) != 0)
        Log::Warning("picture \"" + name + "\" cannot be written: " + SDL_GetError());
    SDL_FreeSurface(surface);
    // The 0 passed to the writer leaves the sink open, so it is closed here, also after a failure.
    SDL_RWclose(sink);
    return bytes;
}
