#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>

/// Thrown where a text is no number.
class BadNumber : public std::runtime_error {
public:
    explicit BadNumber(std::string_view text);
};

/// Locale-independent number parsing and formatting.
namespace Number {

/// Integers may have a sign and surrounding whitespace; anything else throws `BadNumber`.
int32_t ParseInt(std::string_view text);
int64_t ParseLong(std::string_view text);
double ParseDouble(std::string_view text);
float ParseFloat(std::string_view text);

bool TryInt(std::string_view text, int32_t& number);
bool TryLong(std::string_view text, int64_t& number);
bool TryDouble(std::string_view text, double& number);

/// A float shows up to 7 significant digits, a double up to 15, without trailing zeros.
std::string ToText(float number);
std::string ToText(double number);
std::string ToText(int64_t number);
inline std::string ToText(int32_t number) { return ToText(static_cast<int64_t>(number)); }
/// With a fixed number of decimals, as "5.0".
std::string ToFixed(double number, int digits);

/// Truncates toward zero and saturates; NaN becomes 0.
int32_t ToInt(double number);
int64_t ToLong(double number);

}

/// Division that throws instead of ending the program when the divisor is 0.
int32_t Div(int32_t number, int32_t divisor);
int64_t Div(int64_t number, int64_t divisor);
int32_t Mod(int32_t number, int32_t divisor);
int64_t Mod(int64_t number, int64_t divisor);
