#pragma once

#include "engine/prelude.h"

/// Times in digits, the same in every language. A duration below 0 reads as 0.
class TimeText {
public:
    /// "05".
    static std::string TwoDigits(int64_t number);
    /// "7:05:09".
    static std::string Hours(int64_t seconds);
    /// "07:05:09".
    static std::string PaddedHours(int64_t seconds);
    /// "05:09", and "65:09" after an hour.
    static std::string Minutes(int64_t seconds);
    /// A server time in the server's zone. The pattern knows YYYY, M, D, h and m, and MM, DD, hh and mm with two
    /// digits.
    static std::string Date(int64_t time, std::string pattern = "M/D/YYYY");
};
