/*
 * Treats U+4E00 to U+9FFF as Chinese; Width adds their count to the length, so each counts twice.
 */
#include "client/core/forms/Chinese.h"

#include "engine/prelude.h"

#include <algorithm>

bool Chinese::Is(char32_t character) { return character >= 0x4E00 && character <= 0x9FFF; }

int Chinese::CountIn(const std::string& text) {
    return static_cast<int>(std::ranges::count_if(Text::Characters(text), &Chinese::Is));
}

int Chinese::Width(const std::string& text) { return Text::Length(text) + CountIn(text); }
