/*
 * Draws random digits for a counter until its accumulated seconds reach 0.5, then gives the true
 * value.
 */
#include "client/stage/Rolling.h"

#include "client/prelude.h"

int64_t RandomLike(int64_t value) {
    // Eighteen nines fit into int64_t; nineteen would overflow.
    constexpr size_t MostDigits = 18;
    int64_t number = Random::Int(1, 10);
    for (size_t digits = std::min(Number::ToText(value).size(), MostDigits); digits > 1; --digits)
        number = number * 10 + Random::Int(0, 10);
    return number;
}

int64_t RollGain(int64_t gain, float& seconds) {
    seconds += Clock::Delta();
    return seconds < 0.5f ? RandomLike(gain) : gain;
}
