/*
 * Turns seconds and server times into digits. The duration methods build on one another: hours
 * hand their remainder to the minutes, which pad both of their numbers. Dates go another way and
 * fill a pattern, mark by mark.
 */
#include "client/core/forms/TimeText.h"

#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/prelude.h"

namespace {
// In seconds, unlike the constants of the same names in ServerTime.
constexpr int64_t Minute = 60, Hour = 60 * Minute;
}

std::string TimeText::TwoDigits(int64_t number) { return AITool::SetNumTo2Lenth(static_cast<int>(number)); }

std::string TimeText::Hours(int64_t seconds) {
    seconds = std::max<int64_t>(seconds, 0);
    return Number::ToText(seconds / Hour) + ":" + Minutes(seconds % Hour);
}

// 25509 seconds give "07:05:09", while 36000 have two digits of their own and give "10:00:00".
std::string TimeText::PaddedHours(int64_t seconds) { return (seconds < 10 * Hour ? "0" : "") + Hours(seconds); }

std::string TimeText::Minutes(int64_t seconds) {
    seconds = std::max<int64_t>(seconds, 0);
    return TwoDigits(seconds / Minute) + ":" + TwoDigits(seconds % Minute);
}

std::string TimeText::Date(int64_t time, std::string pattern) {
    Ref<MyDateTime> date = MyDateTime::OfServer(time);
    // Long marks stand before short ones: were "M" replaced first, "MM" would give "33" in March,
    // not "03".
    const std::pair<const char*, std::string> fields[] = {
        {"YYYY", Number::ToText(date->Year())}, {"MM", TwoDigits(date->Month())},
        {"DD", TwoDigits(date->Day())},         {"M", Number::ToText(date->Month())},
        {"D", Number::ToText(date->Day())},     {"hh", TwoDigits(date->Hour())},
        {"mm", TwoDigits(date->_minute)},       {"h", Number::ToText(date->Hour())},
        {"m", Number::ToText(date->_minute)}};
    for (const auto& [mark, value] : fields) pattern = Text::Replace(pattern, mark, value);
    return pattern;
}
