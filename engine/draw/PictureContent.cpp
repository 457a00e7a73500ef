/*
 * Holds the pixels of a picture together with what is made from them, such as grey and shape
 * versions, and keeps the total within a memory budget. Drawing stamps a content with the current
 * frame. When the budget is exceeded, versions unused for long go first, then whole contents from
 * the longest undrawn on, each giving its file back to its picture. `Trim` moves the frame number
 * on, so all ages count its calls.
 */
#include "engine/draw/PictureContent.h"

#include <SDL.h>
#include <sys/mman.h>

#include <algorithm>

namespace {
uint64_t frame = 1;

// Pointers without ownership. A content is listed as long as its `repack_` is set, which tells the
// destructor whether to take it off.
std::vector<Picture::Content*>& Evictable() {
    static auto* contents = new std::vector<Picture::Content*>;
    return *contents;
}
}

Picture::Content::~Content() {
    DropTexture();
    if (repack_) std::erase(Evictable(), this);
}

void Picture::Content::DropTexture() {
    if (texture && textureWindow == openWindow) SDL_DestroyTexture(texture);
    texture = nullptr;
}

Picture::Content& Picture::Content::In(Look look, const PictureArea& area) {
    // Drawing a version counts for its source too, which could otherwise be evicted along with the
    // version in use.
    lastDrawn_ = frame;
    if (look == Look::Normal) return *this;
    for (const Derived& made : derived_) {
        if (made.look != look || made.area != area) continue;
        made.content->lastDrawn_ = frame;
        return *made.content;
    }

    auto content = std::make_unique<Content>();
    content->lastDrawn_ = frame;
    content->width = area.width;
    content->height = area.height;
    content->pixels.reserve(static_cast<size_t>(area.width) * area.height);
    for (int y = area.y; y < area.y + area.height; ++y) {
        for (int x = area.x; x < area.x + area.width; ++x) {
            bool inside = x >= 0 && y >= 0 && x < width && y < height;
            uint32_t pixel = inside ? pixels[static_cast<size_t>(y) * width + x] : 0;
            // The grey weights add up to 256: white stays 255, and full red becomes 77 * 255 / 256
            // = 76.
            uint32_t level = look == Look::Shape
                                 ? pixel >> 24
                                 : (77 * (pixel >> 16 & 255) + 150 * (pixel >> 8 & 255) + 29 * (pixel & 255)) / 256;
            content->pixels.push_back((pixel & 0xff000000) | level * 0x010101);
        }
    }
    derived_.push_back({look, area, std::move(content)});
    return *derived_.back().content;
}

const Ref<Picture>& Picture::Content::WithShape() {
    stackDrawn_ = lastDrawn_ = frame;
    if (stacked_) return stacked_;
    stacked_ = New<Picture>();
    stacked_->name = "stacked with its shape";
    Content& both = stacked_->GetContent();
    both.width = width;
    // Two rows lie between the halves, the picture's last and the shape's first, each repeated, so
    // that smoothing at the seam does not mix the two. A height of 10 gives 22 rows, with the
    // shape from row 12 on.
    both.height = 2 * (height + 1);
    both.pixels.reserve(static_cast<size_t>(both.width) * both.height);
    auto shape = [](uint32_t pixel) { return (pixel >> 24) * 0x01010101; };
    both.pixels.insert(both.pixels.end(), pixels.begin(), pixels.end());
    both.pixels.insert(both.pixels.end(), pixels.end() - width, pixels.end());
    std::transform(pixels.begin(), pixels.begin() + width, std::back_inserter(both.pixels), shape);
    std::transform(pixels.begin(), pixels.end(), std::back_inserter(both.pixels), shape);
    return stacked_;
}

void Picture::Content::Write(const PictureArea& area, const uint32_t* from) {
    // Nothing is clipped: the area has to lie within the picture, and `from` has to hold its
    // pixels without gaps between rows.
    for (int y = 0; y < area.height; ++y, from += area.width)
        std::copy_n(from, area.width, &pixels[static_cast<size_t>(area.y + y) * width + area.x]);
    ++writes;
    sheetFilling = 0;
    stacked_ = nullptr;
    opaque_.clear();
    // Equal ends mean that nothing is outdated, so the range starts afresh. Writing rows 10 to 13
    // and then 40 to 49 leaves 10 to 50, the end not included.
    if (outdatedFrom == outdatedTo) outdatedFrom = area.y;
    outdatedFrom = std::min(outdatedFrom, area.y);
    outdatedTo = std::max(outdatedTo, area.y + area.height);
}

void Picture::Content::Resize(std::vector<uint32_t>& pixels, size_t count) {
    constexpr uintptr_t Page = 4096, LargePage = 2 << 20;
    pixels.reserve(count);
    const auto start = reinterpret_cast<uintptr_t>(pixels.data()), end = start + count * sizeof(uint32_t);
    auto advise = [&](uintptr_t page, int advice) {
        const uintptr_t from = (start + page - 1) / page * page, to = end / page * page;
        if (from < to) madvise(reinterpret_cast<void*>(from), to - from, advice);
    };
    if (end - start >= LargePage / 4) {  // smaller ones are mostly on pages that the heap has
        // Has to come before the pages are filled, when their size is decided. If the kernel
        // refuses either advice, `resize` still brings the pages in.
        advise(LargePage, MADV_HUGEPAGE);
        advise(Page, MADV_POPULATE_WRITE);
    }
    pixels.resize(count);
}

bool Picture::Content::IsOpaque(const PictureArea& area) {
    constexpr size_t Remembered = 8;
    for (const auto& [asked, answer] : opaque_)
        if (asked == area) return answer;
    int left = std::max(area.x, 0), right = std::min(area.x + area.width, width);
    int top = std::max(area.y, 0), bottom = std::min(area.y + area.height, height);
    bool opaque = left < right && top < bottom;
    for (int y = top; opaque && y < bottom; ++y) {
        const uint32_t* row = &pixels[static_cast<size_t>(y) * width];
        opaque = std::all_of(row + left, row + right, [](uint32_t pixel) { return pixel >= 0xff000000; });
    }
    if (opaque_.size() == Remembered) opaque_.erase(opaque_.begin());
    opaque_.emplace_back(area, opaque);
    return opaque;
}

// ---- the memory budget

void Picture::Content::MakeEvictable(std::function<void()> repack) {
    repack_ = std::move(repack);
    Evictable().push_back(this);
}

size_t Picture::Content::Bytes() const {
    size_t bytes = pixels.size() * sizeof(uint32_t) + (stacked_ ? stacked_->GetContent().Bytes() : 0);
    for (const Derived& made : derived_) bytes += made.content->Bytes();
    return bytes;
}

void Picture::Content::Evict() {
    std::exchange(repack_, nullptr)();
    pixels = std::vector<uint32_t>();
    derived_.clear();
    stacked_ = nullptr;
    DropTexture();
}

size_t Picture::Content::EvictableBytes() {
    size_t bytes = 0;
    for (const Content* content : Evictable()) bytes += content->Bytes();
    return bytes;
}

void Picture::Content::DropOldLooks() {
    constexpr uint64_t FramesKept = 300;  // a figure flashes again and again
    // Added rather than subtracted, as `frame - FramesKept` would wrap around in the first frames.
    // What was last drawn in frame 100 is old from frame 401 on.
    auto isOld = [](uint64_t drawn) { return drawn + FramesKept < frame; };
    std::erase_if(derived_, [&](const Derived& made) { return isOld(made.content->lastDrawn_); });
    if (isOld(stackDrawn_)) stacked_ = nullptr;
}

void Picture::Content::EvictUntil(size_t budget, uint64_t firstKept) {
    if (EvictableBytes() <= budget) return;
    std::vector<Content*>& contents = Evictable();
    for (Content* content : contents) content->DropOldLooks();
    size_t bytes = EvictableBytes();
    std::ranges::sort(contents, std::greater(), &Content::lastDrawn_);
    // The sort puts the longest undrawn at the end. The loop stops at the first one drawn since
    // `firstKept`, even if the budget is still exceeded.
    for (; bytes > budget && !contents.empty() && contents.back()->lastDrawn_ < firstKept; contents.pop_back()) {
        bytes -= contents.back()->Bytes();
        contents.back()->Evict();
    }
}

// A request beyond the whole budget counts as all of it, or the difference would wrap around. What
// was drawn in this frame or the last stays.
void Picture::Content::MakeRoom(size_t bytes) { EvictUntil(Budget - std::min(bytes, Budget), frame - 1); }

// `frame++` passes the old number, so what was drawn in the frame now ending stays.
void Picture::Content::Trim(size_t budget) { EvictUntil(budget, frame++); }
