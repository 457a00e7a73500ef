/*
 * Reads the words of a recipe as texts, numbers, sizes and colours. The typed methods go through
 * `Text`, so a missing key and an empty value both give the default, while a value that cannot be
 * read throws `std::invalid_argument`.
 */
#include "tools/pack/Recipe.h"

#include "engine/base/Number.h"
#include "tools/pack/Palette.h"

#include <stdexcept>

std::string Recipe::Text(const std::string& key, const std::string& otherwise) const {
    auto found = values.find(key);
    return found == values.end() || found->second.empty() ? otherwise : found->second;
}

int Recipe::Number(const std::string& key, int otherwise) const {
    std::string text = Text(key);
    int number = otherwise;
    if (!text.empty() && !Number::TryInt(text, number))
        throw std::invalid_argument(key + ": \"" + text + "\" is no number");
    return number;
}

Vector2 Recipe::Size(const std::string& key, Vector2 otherwise) const {
    std::string text = Text(key);
    if (text.empty()) return otherwise;
    // Splits at the first "x": "200x80" gives 200 and 80. Each side must be from 1 to 4096.
    size_t cross = text.find('x');
    int width = 0, height = 0;
    if (cross == std::string::npos || !Number::TryInt(text.substr(0, cross), width) ||
        !Number::TryInt(text.substr(cross + 1), height) || width < 1 || height < 1 || width > 4096 || height > 4096)
        throw std::invalid_argument(key + ": \"" + text + "\" is no size");
    return {static_cast<float>(width), static_cast<float>(height)};
}

Color Recipe::Tint(const std::string& key, const Color& otherwise) const {
    std::string text = Text(key);
    return text.empty() ? otherwise : Palette::Find(text);
}

std::string Recipe::Written() const {
    std::string text = kind;
    // The map is sorted by key, so the order of the words in the art list makes no difference:
    // "button\ncolor=green\nsize=200x80".
    for (const auto& [key, value] : values) text += "\n" + key + "=" + value;
    return text;
}
