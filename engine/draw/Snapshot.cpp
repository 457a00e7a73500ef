/*
 * Copies a part of the screen into a new picture of the designed size. PixelsFrom works out which
 * screen pixel stands for each unit along one axis; TakeSnapshot then looks up these columns in
 * each of the chosen lines.
 */
#include "engine/draw/Snapshot.h"

#include "engine/draw/PictureContent.h"
#include "engine/draw/Screen.h"

#include <algorithm>

namespace {
/// The pixels of the screen that show so many units from there on. The designed screen lies in the middle.
std::vector<int> PixelsFrom(float start, float length, int designed, int size) {
    // Never more than the designed size, so that the copy stays inside the picture.
    std::vector<int> pixels(static_cast<size_t>(std::clamp(length, 0.0f, static_cast<float>(designed))));
    for (float unit = start + 0.5f - designed / 2.0f; int& pixel : pixels) {
        pixel = std::clamp(static_cast<int>(size / 2.0f + unit * Screen::PixelsPerUnit()), 0, size - 1);
        ++unit;
    }
    return pixels;
}
}

Ref<Picture> TakeSnapshot(const Region& part) {
    Ref<Picture> taken = New<Picture>();
    taken->name = "snapshot";
    Picture::Content& to = taken->GetContent();
    to.width = Screen::DesignWidth;
    to.height = Screen::DesignHeight;
    Picture::Content::Resize(to.pixels, static_cast<size_t>(to.width) * to.height);

    Screen::ReadBack([&](const std::vector<uint32_t>& from) {
        const int width = Screen::Width(), height = Screen::Height();
        const std::vector<int> columns = PixelsFrom(part.x, part.width, to.width, width);
        // Units count upwards but picture rows downwards, so the lowest line goes into the last
        // row and the others above it.
        size_t row = to.height;
        for (int fromBottom : PixelsFrom(part.y, part.height, to.height, height)) {
            const uint32_t* line = &from[static_cast<size_t>(height - 1 - fromBottom) * width];
            std::ranges::transform(columns, &to.pixels[--row * to.width], [line](int column) { return line[column]; });
        }
    });
    return taken;
}
