/*
 * Measures text in bytes a character and shortens large numbers to units of ten thousand or a
 * hundred million.
 */
#include "client/legacy/PublicTool.h"

bool PublicTool::IsChina(std::string CString) { return StringByteLength(CString) > Text::Length(CString); }

int PublicTool::StringByteLength(std::string CString) {
    int length = 0;
    // Characters above 0xFFFF count 4, so "a", "中" and an emoji together give 7.
    for (char32_t character : Text::Characters(CString)) length += character > 0xFFFF ? 4 : character >= 128 ? 2 : 1;
    return length;
}

namespace {
/// The whole part and the first digit behind the point, which may be missing.
std::pair<std::string, std::string> Parts(float number) {
    std::string text = Number::ToText(number);
    size_t point = text.find('.');
    return {text.substr(0, point), point == std::string::npos ? "" : "." + text.substr(point + 1, 1)};
}
}

std::string PublicTool::NumToString(int num) {
    if (num <= 9999) return std::to_string(num);
    auto [whole, digit] = Parts(static_cast<float>(num) / 10000);
    // Five digits mean a hundred million or more: 230000000 gives "23000", then "2.3亿".
    if (whole.size() >= 5) {
        auto [largest, behind] = Parts(static_cast<float>(Number::ParseInt(whole)) / 10000);
        return largest + behind + "亿";
    }
    // Four whole digits drop the decimal: 12345678 becomes "1234万".
    return whole + (whole.size() == 4 ? "" : digit) + "万";
}
