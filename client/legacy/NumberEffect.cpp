/*
 * Writes a number's decimal digits into a row of sprites; digits beyond the last sprite are
 * dropped.
 */
#include "client/legacy/NumberEffect.h"

void NumberEffect::Create(int value) {
    std::string digits = std::to_string(value);
    for (int i = 0; i < nums->Count(); ++i)
        nums->At(i)->SpriteName(i < static_cast<int>(digits.size()) ? spName + digits[static_cast<size_t>(i)] : "");
}
