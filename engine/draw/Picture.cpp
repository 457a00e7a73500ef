#include "engine/base/Log.h"
#include "engine/draw/PictureContent.h"

#include <SDL_image.h>

#include <algorithm>

namespace {
uint32_t Pack(uint32_t r, uint32_t g, uint32_t b, uint32_t a) {
    auto multiplied = [a](uint32_t part) { return (part * a + 127) / 255; };
    return a << 24 | multiplied(r) << 16 | multiplied(g) << 8 | multiplied(b);
}

/// One part of a pixel as the file had it, before it was multiplied with the alpha.
uint32_t Plain(uint32_t pixel, int shift) {
    uint32_t alpha = pixel >> 24, part = pixel >> shift & 255;
    return alpha == 0 ? 0 : std::min(255u, (part * 255 + alpha / 2) / alpha);
}

Ref<Picture> Make(int width, int height, const std::string& name) {
    Ref<Picture> picture = New<Picture>();
    picture->name = name;
    Picture::Content& content = picture->GetContent();
    content.width = width;
    content.height = height;
    content.pixels.resize(static_cast<size_t>(width) * height);
    return picture;
}
}

Picture::Picture() : content_(std::make_unique<Content>()) {}
Picture::~Picture() = default;

int Picture::Width() const { return content_->width; }
int Picture::Height() const { return content_->height; }

Ref<Picture> Picture::Decode(std::string_view bytes, const std::string& name) {
    SDL_RWops* source = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    SDL_Surface* surface = bytes.starts_with("\x89PNG")        ? IMG_LoadPNG_RW(source)
                           : bytes.starts_with("\xff\xd8\xff") ? IMG_LoadJPG_RW(source)
                                                               : nullptr;
    std::string reason = surface ? "" : bytes.size() < 8 ? "too short" : IMG_GetError();
    if (source) SDL_RWclose(source);
    if (surface && surface->format->format != SDL_PIXELFORMAT_ARGB8888) {
        SDL_Surface* converted = SDL_ConvertSurfaceFormat(surface, SDL_PIXELFORMAT_ARGB8888, 0);
        SDL_FreeSurface(surface);
        surface = converted;
    }
    if (!surface) {
        Log::Warning("picture \"" + name + "\" cannot be read: " + (reason.empty() ? "neither PNG nor JPEG" : reason));
        return nullptr;
    }
    Ref<Picture> picture = Make(surface->w, surface->h, name);
    uint32_t* to = picture->content_->pixels.data();
    for (int y = 0; y < surface->h; ++y) {
        auto* row = reinterpret_cast<const uint32_t*>(static_cast<const char*>(surface->pixels) +
                                                      static_cast<size_t>(y) * surface->pitch);
        for (int x = 0; x < surface->w; ++x)
            *to++ = Pack(row[x] >> 16 & 255, row[x] >> 8 & 255, row[x] & 255, row[x] >> 24);
    }
    SDL_FreeSurface(surface);
    return picture;
}

Ref<Picture> Picture::FromPixels(int width, int height, std::string_view rgba, const std::string& name) {
    Ref<Picture> picture = Make(width, height, name);
    std::vector<uint32_t>& pixels = picture->content_->pixels;
    if (rgba.size() != pixels.size() * 4)
        throw std::runtime_error("picture \"" + name + "\" has another size than its pixels");
    auto* from = reinterpret_cast<const uint8_t*>(rgba.data());
    for (uint32_t& pixel : pixels) {
        pixel = Pack(from[0], from[1], from[2], from[3]);
        from += 4;
    }
    return picture;
}

Color Picture::At(int x, int y) const {
    if (x < 0 || y < 0 || x >= Width() || y >= Height()) return {0, 0, 0, 0};
    uint32_t pixel = content_->pixels[static_cast<size_t>(y) * Width() + x];
    return Color::Bytes(Plain(pixel, 16), Plain(pixel, 8), Plain(pixel, 0), pixel >> 24);
}

std::string Picture::EncodePng() const {
    std::vector<uint32_t> plain;
    plain.reserve(content_->pixels.size());
    for (uint32_t pixel : content_->pixels)
        plain.push_back((pixel & 0xff000000) | Plain(pixel, 16) << 16 | Plain(pixel, 8) << 8 | Plain(pixel, 0));

    std::string bytes;
    SDL_RWops* sink = SDL_AllocRW();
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
    SDL_RWclose(sink);
    return bytes;
}

// ---- content

Picture::Content::~Content() {
    if (texture && textureWindow == openWindow) SDL_DestroyTexture(texture);
}

Picture::Content& Picture::Content::In(Look look, const PictureArea& area) {
    if (look == Look::Normal) return *this;
    for (const Derived& made : derived_)
        if (made.look == look && made.area == area) return *made.content;

    auto content = std::make_unique<Content>();
    content->width = area.width;
    content->height = area.height;
    content->pixels.reserve(static_cast<size_t>(area.width) * area.height);
    for (int y = area.y; y < area.y + area.height; ++y) {
        for (int x = area.x; x < area.x + area.width; ++x) {
            bool inside = x >= 0 && y >= 0 && x < width && y < height;
            uint32_t pixel = inside ? pixels[static_cast<size_t>(y) * width + x] : 0;
            uint32_t level = look == Look::Shape
                                 ? pixel >> 24
                                 : (77 * (pixel >> 16 & 255) + 150 * (pixel >> 8 & 255) + 29 * (pixel & 255)) / 256;
            content->pixels.push_back((pixel & 0xff000000) | level * 0x010101);
        }
    }
    derived_.push_back({look, area, std::move(content)});
    return *derived_.back().content;
}

void Picture::Content::Write(const PictureArea& area, const uint32_t* from) {
    for (int y = 0; y < area.height; ++y, from += area.width)
        std::copy_n(from, area.width, &pixels[static_cast<size_t>(area.y + y) * width + area.x]);
    if (outdatedFrom == outdatedTo) outdatedFrom = area.y;
    outdatedFrom = std::min(outdatedFrom, area.y);
    outdatedTo = std::max(outdatedTo, area.y + area.height);
}
