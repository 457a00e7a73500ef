#pragma once

#include "engine/assets/Asset.h"
#include "engine/base/Geometry.h"

#include <memory>
#include <string_view>

/// A part of a picture in pixels, from its upper left corner.
struct PictureArea {
    int x = 0;
    int y = 0;
    int width = 0;
    int height = 0;
    auto operator<=>(const PictureArea&) const = default;
};

/// An image that widgets and figures draw. Its size is known at once, also without a display. A PNG file is
/// decoded lazily, when it is first drawn: templates name many pictures that stay hidden.
class Picture : public Asset {
public:
    /// How a drawing uses the picture: unchanged, in greyscale, or as a white alpha mask, which a
    /// vertex colour then fills.
    enum class Look : uint8_t { Normal, Grey, Shape };

    Picture();
    ~Picture() override;

    /// From a PNG or JPEG file's bytes; none, with a log line, when they are no picture.
    static Ref<Picture> Decode(std::string_view bytes, const std::string& name);
    /// From 4 bytes a pixel: red, green, blue, alpha.
    static Ref<Picture> FromPixels(int width, int height, std::string_view rgba, const std::string& name);

    int Width() const;
    int Height() const;
    /// The colour of one pixel, for tests.
    Color At(int x, int y) const;
    std::string EncodePng() const;

    /// The pixels, for the canvas.
    struct Content;
    Content& GetContent() const {
        if (!packed_.empty()) Unpack();
        return *content_;
    }

private:
    void Unpack() const;

    std::unique_ptr<Content> content_;
    mutable std::string packed_;  // the file, until the pixels are needed
};
