/*
 * Packs sprites into one picture and writes an index before it. Write sorts the sprites, gives
 * each a place above the columns filled so far, then copies them onto a sheet and lists their
 * places.
 */
#include "tools/pack/AtlasSheet.h"

#include <algorithm>
#include <cmath>
#include <limits>

void AtlasSheet::Add(const std::vector<std::string>& names, Art art) { sprites_.push_back({names, std::move(art)}); }

std::string AtlasSheet::Write() {
    // With names to settle equal heights, the layout does not depend on the order of adding as
    // long as the names differ.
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
    // Each sprite, the highest first, takes the uppermost place that is left.
    const int width = std::max(widest, static_cast<int>(std::sqrt(static_cast<double>(area) * 1.03)));
    // The extra Gap columns let the gap of the rightmost sprite hang over the edge, so a sprite of
    // full width still fits.
    std::vector<int> filled(width + Gap);  // for each column, the first free line
    for (Sprite& sprite : sprites_) {
        const int room = sprite.art.drawing.Width() + Gap;
        sprite.y = std::numeric_limits<int>::max();
        for (int x = 0; x + room <= width + Gap; ++x) {
            // Next to a column filled to the same line, starting one further right can never give
            // a higher place, so it is skipped.
            if (x > 0 && filled[x] == filled[x - 1]) continue;
            int y = *std::max_element(&filled[x], &filled[x] + room);
            if (y < sprite.y) sprite.x = x, sprite.y = y;
        }
        std::fill_n(&filled[sprite.x], room, sprite.y + sprite.art.drawing.Height() + Gap);
    }

    // The gap below the lowest sprite is cut off; without sprites this would be -2 and becomes 1.
    Drawing sheet(width, std::max(1, *std::ranges::max_element(filled) - Gap));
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
