#pragma once

#include "engine/draw/Picture.h"

#include <optional>
#include <vector>

/// A runtime atlas: small pictures are copied into one texture when they are first drawn, so that a list of icons is
/// one draw call. A full sheet starts anew with what is on the screen then.
class SharedSheet {
public:
    static constexpr int Width = 2048, Height = 1024;
    static constexpr int LongestSide = 256;

    SharedSheet();

    /// Places stay valid until the next call.
    void BeginFrame();
    /// Where the sheet has these pixels; nowhere when they are too large or the sheet is full.
    std::optional<PictureArea> PlaceOf(Picture::Content& content);
    const Ref<Picture>& GetPicture() const { return picture_; }

private:
    struct Shelf {
        int top, height, filled;
    };

    void StartAnew();
    std::optional<PictureArea> Reserve(int width, int height);

    Ref<Picture> picture_;
    std::vector<Shelf> shelves_;
    uint32_t filling_ = 0;  // unique id of the present content
    int framesSinceStart_ = 0;
    bool full_ = false;
};
