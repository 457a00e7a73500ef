/*
 * Packs small pictures into one large picture, in shelves that fill from left to right. `PlaceOf`
 * copies a picture in and notes in its content where it lies and in which filling. Room is never
 * given back singly: a new filling number makes all notes outdated at once, and the shelves start
 * again from the top.
 */
#include "engine/draw/SharedSheet.h"

#include "engine/draw/PictureContent.h"

#include <algorithm>

namespace {
/// A screen with more pictures than the sheet holds must not refill it in every frame.
constexpr int FramesBetweenStarts = 120;
/// Shelf heights are multiples of this, so that pictures of nearly the same height share one.
constexpr int ShelfStep = 16;

/// The pixels with their edge repeated once, so that filtering never reaches a neighbour.
std::vector<uint32_t> WithBorder(const Picture::Content& content) {
    std::vector<uint32_t> pixels;
    pixels.reserve(static_cast<size_t>(content.width + 2) * (content.height + 2));
    // One row more at either end, clamped to the nearest real one: a height of 2 gives the rows 0,
    // 0, 1, 1.
    for (int y = -1; y <= content.height; ++y) {
        const uint32_t* row =
            &content.pixels[static_cast<size_t>(std::clamp(y, 0, content.height - 1)) * content.width];
        pixels.push_back(row[0]);
        pixels.insert(pixels.end(), row, row + content.width);
        pixels.push_back(row[content.width - 1]);
    }
    return pixels;
}
}

SharedSheet::SharedSheet() : picture_(New<Picture>()) {
    picture_->name = "shared sheet";
    Picture::Content& content = picture_->GetContent();
    content.width = Width;
    content.height = Height;
    content.pixels.resize(Width * Height);
    StartAnew();
}

void SharedSheet::StartAnew() {
    // Shared by all sheets, so that a note from an earlier sheet does not fit a later one; 0 means
    // in none.
    static uint32_t fillings = 0;
    filling_ = ++fillings;
    shelves_.clear();
    framesSinceStart_ = 0;
    full_ = false;
}

void SharedSheet::BeginFrame() {
    // Held at the limit, so that a sheet that overflows later starts anew with the next frame.
    framesSinceStart_ = std::min(framesSinceStart_ + 1, FramesBetweenStarts);
    if (full_ && framesSinceStart_ == FramesBetweenStarts) StartAnew();
}

std::optional<PictureArea> SharedSheet::PlaceOf(Picture::Content& content) {
    if (content.sheetFilling == filling_) return content.inSheet;
    if (content.pixels.empty() || std::max(content.width, content.height) > LongestSide) return {};
    std::optional<PictureArea> room = Reserve(content.width + 2, content.height + 2);
    full_ |= !room;
    if (!room) return {};
    picture_->GetContent().Write(*room, WithBorder(content).data());
    content.sheetFilling = filling_;
    // The place without its border: a 30 x 30 picture takes 32 x 32 and starts one pixel further
    // in.
    content.inSheet = {room->x + 1, room->y + 1, content.width, content.height};
    return content.inSheet;
}

std::optional<PictureArea> SharedSheet::Reserve(int width, int height) {
    // A height of 33 becomes 48. Shelves of up to 96 then suit it; higher ones would waste too
    // much.
    int rounded = (height + ShelfStep - 1) / ShelfStep * ShelfStep;
    auto shelf = std::find_if(shelves_.begin(), shelves_.end(), [&](const Shelf& known) {
        return known.height >= rounded && known.height <= 2 * rounded && known.filled + width <= Width;
    });
    if (shelf == shelves_.end()) {
        int top = shelves_.empty() ? 0 : shelves_.back().top + shelves_.back().height;
        if (top + rounded > Height) return {};
        shelf = shelves_.insert(shelf, {top, rounded, 0});
    }
    shelf->filled += width;
    return PictureArea{shelf->filled - width, shelf->top, width, height};
}
