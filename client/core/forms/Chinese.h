#pragma once

#include <string>

/// Chinese characters are wider than others, so limits of a text's length count them apart.
class Chinese {
public:
    static bool Is(char32_t character);
    static int CountIn(const std::string& text);
    /// In Latin letters; a Chinese character is as wide as two.
    static int Width(const std::string& text);
};
