/*
 * Turns text into typed fields, one overload for each field type, and reports text that does not
 * fit by returning false. The types made of several numbers share one splitter, which fills a
 * local array before the field is assigned, so a bad text leaves their old value in place.
 * Enumerations go by the names in their type table first and by number second.
 */
#include "engine/base/Text.h"
#include "engine/reflect/Tables.h"

namespace {
/// So many numbers, with commas, blanks or an "x" between them.
bool ParseNumbers(std::string_view text, float* numbers, int least, int most) {
    int count = 0;
    while (!text.empty()) {
        size_t end = text.find_first_of(", x");
        double number;
        // The count is tested before the write, so a surplus number fails instead of running past
        // the caller's array.
        if (count == most || !Number::TryDouble(text.substr(0, end), number)) return false;
        numbers[count++] = static_cast<float>(number);
        if (end == std::string_view::npos) return count >= least;
        text.remove_prefix(end + 1);
    }
    // Reached for an empty text and for one that ends in a separator, such as "1,2,".
    return false;
}
}

bool detail::ParseText(std::string_view text, bool& field) {
    // The field is written even on failure: an unknown word leaves it false.
    field = text == "yes" || text == "true" || text == "1";
    return field || text == "no" || text == "false" || text == "0";
}
bool detail::ParseText(std::string_view text, int32_t& field) { return Number::TryInt(text, field); }
bool detail::ParseText(std::string_view text, int64_t& field) { return Number::TryLong(text, field); }
bool detail::ParseText(std::string_view text, double& field) { return Number::TryDouble(text, field); }
bool detail::ParseText(std::string_view text, float& field) {
    double number;
    if (!Number::TryDouble(text, number)) return false;
    field = static_cast<float>(number);
    return true;
}
bool detail::ParseText(std::string_view text, std::string& field) {
    field = text;
    return true;
}
bool detail::ParseText(std::string_view text, Vector2& field) {
    float numbers[2];
    if (!ParseNumbers(text, numbers, 2, 2)) return false;
    field = {numbers[0], numbers[1]};
    return true;
}
bool detail::ParseText(std::string_view text, Vector3& field) {
    // The zeros matter, since two numbers are enough: "3,4" gives (3, 4, 0).
    float numbers[3] = {0, 0, 0};
    if (!ParseNumbers(text, numbers, 2, 3)) return false;
    field = {numbers[0], numbers[1], numbers[2]};
    return true;
}
bool detail::ParseText(std::string_view text, Region& field) {
    float numbers[4];
    if (!ParseNumbers(text, numbers, 4, 4)) return false;
    field = {numbers[0], numbers[1], numbers[2], numbers[3]};
    return true;
}

/// As in the marks of labels, with or without a "#" in front.
bool detail::ParseText(std::string_view text, Color& field) {
    if (text.starts_with('#')) text.remove_prefix(1);
    return Color::TryParse(text, field);
}

/// Keys "time:value", optionally with the slopes before and behind it, "time:value:in:out".
bool detail::ParseText(std::string_view text, Curve& field) {
    Curve curve;
    for (std::string_view key : Text::SplitViews(text, " ")) {
        // Slopes that the key leaves out stay 0: "0:1:2" is time 0, value 1, in 2, out 0.
        float numbers[4] = {0, 0, 0, 0};
        std::string plain = Text::Replace(key, ":", ",");
        if (!ParseNumbers(plain, numbers, 2, 4)) return false;
        curve.keys.push_back({numbers[0], numbers[1], numbers[2], numbers[3]});
    }
    field = curve;
    return true;
}

bool detail::ParseConstant(std::string_view text, const Type& type, int64_t& value) {
    if (!type.Table()) return false;
    for (const Constant& constant : type.Table()->constants)
        if (text == constant.name) {
            value = constant.value;
            return true;
        }
    // A number is taken even when no constant has that value.
    return Number::TryLong(text, value);
}
