/*
 * Splits seconds since 1970 into date and time fields and answers calendar questions from them.
 * The constructor settles the zone before UpdateTime fills the fields, which later updates keep
 * using. Weekday methods read the fields, not dt.
 */
#include "client/core/forms/MyDateTime.h"

#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

#include <chrono>

namespace {
constexpr int64_t DaySeconds = 86400;

bool IsLeap(int year) { return std::chrono::year(year).is_leap(); }
}

MyDateTime::MyDateTime(int64_t seconds, int zone) {
    Ref<RoleVo> role = DataPool::instance ? Data().roleVo : nullptr;
    // `zone` is only a switch; the offset comes from the role, in milliseconds. Without a role it
    // stays 0.
    if (zone != 0 && role) timeZone = Number::ToInt(static_cast<float>(role->zoneTime) / 3600000);
    UpdateTime(seconds);
}

Ref<MyDateTime> MyDateTime::OfServer(int64_t millis) { return New<MyDateTime>(millis / 1000, 1); }

int64_t MyDateTime::ServerMidnight() {
    const int64_t now = Data().GetServerTime();
    // With 100000 seconds and zone 8, dt is 128800, 42400 past midnight, which leaves 57600.
    return (now / 1000 - OfServer(now)->dt % DaySeconds) * 1000;
}

int MyDateTime::Year() { return _year; }
int MyDateTime::Month() { return _month; }
int MyDateTime::Day() { return _day; }
// Changes this field alone; dt keeps its value.
void MyDateTime::Day(int day) { _day = day; }
int MyDateTime::Hour() { return _hour; }
void MyDateTime::Hour(int hour) { _hour = hour; }
int MyDateTime::SecondOfDay() { return _hour * 3600 + _minute * 60 + _seconds; }

void MyDateTime::UpdateTime(int64_t seconds) {
    using namespace std::chrono;
    dt = seconds + timeZone * 3600;
    sys_days date = floor<days>(sys_seconds(std::chrono::seconds(dt)));
    year_month_day parts(date);
    // The floor keeps this within 0 to 86399, even before 1970.
    int rest = static_cast<int>(dt - date.time_since_epoch().count() * DaySeconds);
    _year = static_cast<int>(parts.year());
    _month = static_cast<int>(static_cast<unsigned>(parts.month()));
    _day = static_cast<int>(static_cast<unsigned>(parts.day()));
    _hour = rest / 3600;
    _minute = rest / 60 % 60;
    _seconds = rest % 60;
    _totalDay = seconds < DaySeconds ? 0 : Number::ToInt((static_cast<float>(seconds / 3600) - 0.01f) / 24) + 1;
}

int MyDateTime::DaysSinceMonday() {
    // January and February count as months 13 and 14 of the year before, which puts the leap day
    // last. 1 January 1970 gives 2481 % 7 = 3, a Thursday.
    int month = _month < 3 ? _month + 12 : _month;
    int year = _month < 3 ? _year - 1 : _year;
    return (_day + 2 * month + (3 * month + 3) / 5 + year + year / 4 - year / 100 + year / 400) % 7;
}

int MyDateTime::dayOfWeek() {
    int since = DaysSinceMonday();
    return since < 0 ? 0 : since + 1;
}

int MyDateTime::mondayOfWeek() { return _day - DaysSinceMonday(); }

int MyDateTime::GetMonthDayByYear(int year, int month) {
    constexpr int days[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
    if (month < 1 || month > 12) return 0;
    return days[month - 1] + (month == 2 && IsLeap(year) ? 1 : 0);
}

int MyDateTime::GetDayByYear(int year) { return IsLeap(year) ? 366 : 365; }
