/*
 * Reads a colour from pairs of hex digits, one pair for each channel.
 */
#include "engine/base/Geometry.h"

#include <charconv>

bool Color::TryParse(std::string_view text, Color& color) {
    if (text.size() != 6 && text.size() != 8) return false;
    // Alpha starts at 255, so six digits give an opaque colour.
    unsigned parts[4] = {0, 0, 0, 255};
    for (size_t i = 0; i < text.size(); i += 2) {
        const char *start = text.data() + i, *end = start + 2;
        // For "1g" the parser stops at the `g`, short of `end`, and `color` stays untouched.
        if (std::from_chars(start, end, parts[i / 2], 16).ptr != end) return false;
    }
    color = Bytes(static_cast<int>(parts[0]), static_cast<int>(parts[1]), static_cast<int>(parts[2]),
                  static_cast<int>(parts[3]));
    return true;
}
