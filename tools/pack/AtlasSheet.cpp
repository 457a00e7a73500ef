#include "tools/pack/AtlasSheet.h"

#include <algorithm>
#include <cmath>

void AtlasSheet::Add(const std::vector<std::string>& names, Art art) { sprites_.push_back({names, std::move(art)}); }

std::string AtlasSheet::Write() {
    // Rows of sprites, the highest first.
    std::sort(sprites_.begin(), sprites_.end(), [](const Sprite& a, const Sprite& b) {
        if (a.art.drawing.Height() != b.art.drawing.Height()) return a.art.drawing.Height() > b.art.drawing.Height();
        return a.names < b.names;
    });
    int64_t area = 0;
    int widest = 1;
    for (const Sprite& sprite : sprites_) {
        area += static_cast<int64_t>(sprite.art.drawing.Width() + Gap) * (sprite.art.drawing.Height() + Gap);
        widest = std::max(widest, sprite.art.drawing.Width());
    }
    int width = std::max(widest, static_cast<int>(std::sqrt(static_cast<double>(area) * 1.05)));
    int x = 0, y = 0, rowHeight = 0;
    for (Sprite& sprite : sprites_) {
        const Drawing& drawing = sprite.art.drawing;
        if (x + drawing.Width() > width) x = 0, y += rowHeight + Gap, rowHeight = 0;
        sprite.x = x;
        sprite.y = y;
        x += drawing.Width() + Gap;
        rowHeight = std::max(rowHeight, drawing.Height());
    }

    Drawing sheet(width, std::max(1, y + rowHeight));
    std::string index;
    for (const Sprite& sprite : sprites_) {
        sheet.Add(sprite.art.drawing, sprite.x, sprite.y);
        std::string place = "\t";
        for (int number : {sprite.x, sprite.y, sprite.art.drawing.Width(), sprite.art.drawing.Height(), sprite.art.left,
                           sprite.art.top, sprite.art.right, sprite.art.bottom})
            place += std::to_string(number) + " ";
        place.back() = '\n';
        for (const std::string& name : sprite.names) index += name + place;
    }
    return index + sheet.Png();
}
