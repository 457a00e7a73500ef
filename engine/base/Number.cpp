#include "engine/base/Number.h"

#include "engine/base/Text.h"

#include <charconv>
#include <cmath>
#include <limits>

BadNumber::BadNumber(std::string_view text) : std::runtime_error("\"" + std::string(text) + "\" is no number") {}

namespace {
template <class T>
bool Try(std::string_view text, T& number) {
    text = Text::Trim(text);
    if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
    T read{};
    auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), read);
    if (error != std::errc() || end != text.data() + text.size()) return false;
    number = read;
    return true;
}

template <class T>
T Parse(std::string_view text) {
    T number{};
    if (!Try(text, number)) throw BadNumber(text);
    return number;
}

std::string General(double number, int digits) {
    if (number == 0) return "0";
    char buffer[40];
    auto end = std::to_chars(buffer, buffer + sizeof buffer, number, std::chars_format::general, digits).ptr;
    return Text::Upper({buffer, static_cast<size_t>(end - buffer)});
}

template <class T>
T Cut(double number) {
    if (std::isnan(number)) return 0;
    // The largest integer has no exact double: compare with the power of two above it.
    constexpr double above = -2.0 * static_cast<double>(std::numeric_limits<T>::min() / 2);
    if (number >= above) return std::numeric_limits<T>::max();
    if (number < -above) return std::numeric_limits<T>::min();
    return static_cast<T>(number);
}

template <class T>
void CheckDivisor(T divisor) {
    if (divisor == 0) throw std::runtime_error("division by zero");
}
}

int32_t Number::ParseInt(std::string_view text) { return Parse<int32_t>(text); }
int64_t Number::ParseLong(std::string_view text) { return Parse<int64_t>(text); }
double Number::ParseDouble(std::string_view text) { return Parse<double>(text); }
float Number::ParseFloat(std::string_view text) { return Parse<float>(text); }

bool Number::TryInt(std::string_view text, int32_t& number) { return Try(text, number); }
bool Number::TryLong(std::string_view text, int64_t& number) { return Try(text, number); }
bool Number::TryDouble(std::string_view text, double& number) { return Try(text, number); }

std::string Number::ToText(float number) { return General(number, 7); }
std::string Number::ToText(double number) { return General(number, 15); }
std::string Number::ToText(int64_t number) { return std::to_string(number); }

std::string Number::ToFixed(double number, int digits) {
    // `to_chars` would round halves to even: 6.25 to 6.2.
    number = std::nextafter(number, std::copysign(std::numeric_limits<double>::infinity(), number));
    char buffer[400];
    auto end = std::to_chars(buffer, buffer + sizeof buffer, number, std::chars_format::fixed, digits).ptr;
    return {buffer, end};
}

int32_t Number::ToInt(double number) { return Cut<int32_t>(number); }
int64_t Number::ToLong(double number) { return Cut<int64_t>(number); }

int32_t Div(int32_t number, int32_t divisor) {
    CheckDivisor(divisor);
    return divisor == -1 ? static_cast<int32_t>(0u - static_cast<uint32_t>(number)) : number / divisor;
}
int64_t Div(int64_t number, int64_t divisor) {
    CheckDivisor(divisor);
    return divisor == -1 ? static_cast<int64_t>(0ull - static_cast<uint64_t>(number)) : number / divisor;
}
int32_t Mod(int32_t number, int32_t divisor) {
    CheckDivisor(divisor);
    return divisor == -1 ? 0 : number % divisor;
}
int64_t Mod(int64_t number, int64_t divisor) {
    CheckDivisor(divisor);
    return divisor == -1 ? 0 : number % divisor;
}
