/*
 * Reads a text index into a table of sprites and answers lookups by name or by prefix. `Make`
 * checks each line against the picture before storing it, so what `Find` returns has an area
 * inside that picture. A bad line costs only its own sprite and a warning. `NamesWith` collects
 * from the unordered table and sorts, which gives animations their frames in a steady order.
 */
#include "engine/draw/Atlas.h"

#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Text.h"

#include <algorithm>

Ref<Atlas> Atlas::Make(Ref<Picture> picture, std::string_view index, const std::string& name) {
    Ref<Atlas> atlas = New<Atlas>();
    atlas->name = name;
    atlas->picture_ = std::move(picture);
    for (const std::string& line : Text::Lines(index)) {
        if (line.empty()) continue;
        // Without a tab the whole line becomes the name, which then serves only for the warning.
        size_t tab = line.find('\t');
        AtlasSprite sprite{line.substr(0, tab), {}};
        // In the order of the index. With four numbers the border keeps its zeros.
        int* const numbers[] = {&sprite.area.x, &sprite.area.y, &sprite.area.width, &sprite.area.height,
                                &sprite.left,   &sprite.top,    &sprite.right,      &sprite.bottom};
        size_t count = 0;
        bool sound = tab != std::string::npos;
        if (sound) {
            for (std::string_view number : Text::SplitViews(std::string_view(line).substr(tab + 1), " ")) {
                if (number.empty()) continue;
                // The count is tested before `numbers[count]` is touched, so a ninth number makes
                // the line bad instead of writing past the array.
                sound = sound && count < std::size(numbers) && Number::TryInt(number, *numbers[count]) &&
                        *numbers[count] >= 0;
                ++count;
            }
        }
        const PictureArea& area = sprite.area;
        // Subtracting from the picture's size avoids an overflow of x + width. In a picture 256
        // wide, x = 200 allows a width of 56 but not 57. Without a picture no sprite is accepted.
        sound = sound && (count == 4 || count == 8) && atlas->picture_ &&
                area.width <= atlas->picture_->Width() - area.x && area.height <= atlas->picture_->Height() - area.y &&
                sprite.left + sprite.right <= area.width && sprite.top + sprite.bottom <= area.height;
        // A later sound line with the same name replaces the earlier one; a bad one leaves it in
        // place.
        if (sound) atlas->sprites_[sprite.name] = sprite;
        else
            Log::Warning("atlas \"" + name + "\", sprite \"" + sprite.name + "\" is left out: bad place \"" + line +
                         "\"");
    }
    return atlas;
}

const AtlasSprite* Atlas::Find(std::string_view name) const {
    auto found = sprites_.find(name);
    return found == sprites_.end() ? nullptr : &found->second;
}

namespace {
/// Compares texts with the numbers in them taken as numbers.
bool NaturallyBefore(std::string_view a, std::string_view b) {
    auto digit = [](char character) { return character >= '0' && character <= '9'; };
    size_t i = 0, j = 0;
    while (i < a.size() && j < b.size()) {
        if (!digit(a[i]) || !digit(b[j])) {
            // Compared as unsigned, so that UTF-8 bytes above 127 sort after ASCII even where
            // `char` is signed.
            if (a[i] != b[j]) return static_cast<unsigned char>(a[i]) < static_cast<unsigned char>(b[j]);
            ++i, ++j;
            continue;
        }
        while (i < a.size() && a[i] == '0') ++i;
        while (j < b.size() && b[j] == '0') ++j;
        size_t endA = i, endB = j;
        while (endA < a.size() && digit(a[endA])) ++endA;
        while (endB < b.size() && digit(b[endB])) ++endB;
        // With leading zeros skipped, more digits mean a larger number: "walk2" comes before
        // "walk10" because 1 < 2. Nothing is converted, so long numbers cannot overflow.
        if (endA - i != endB - j) return endA - i < endB - j;
        if (int order = a.compare(i, endA - i, b, j, endB - j)) return order < 0;
        i = endA, j = endB;
    }
    // One text has run out: "walk" comes before "walk2". Equal texts give false, as `std::sort`
    // requires.
    return a.size() - i < b.size() - j;
}
}

Ref<List<std::string>> Atlas::NamesWith(std::string_view prefix) const {
    // Views of the table's keys, valid because the table does not change before they are copied
    // below.
    std::vector<std::string_view> names;
    for (const auto& [name, sprite] : sprites_)
        if (name.starts_with(prefix)) names.push_back(name);
    std::sort(names.begin(), names.end(), [](std::string_view a, std::string_view b) {
        if (NaturallyBefore(a, b)) return true;
        return !NaturallyBefore(b, a) && a < b;  // "a1" and "a01"
    });
    Ref<List<std::string>> list = New<List<std::string>>();
    for (std::string_view name : names) list->Add(std::string(name));
    return list;
}
