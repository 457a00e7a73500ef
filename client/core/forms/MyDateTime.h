#pragma once

#include "engine/prelude.h"

/// A time of the server as a date, whatever the device's clock says: `OfServer` in the server's time zone, the
/// constructor in UTC.
class MyDateTime : public Object {
public:
    /// Seconds since 1970. Any zone but 0 stands for the server's.
    explicit MyDateTime(int64_t seconds = 0, int zone = 0);
    /// From milliseconds since 1970, as the server counts.
    static Ref<MyDateTime> OfServer(int64_t millis);

    int _year = 1970;
    int _month = 1;
    int _day = 1;
    int _hour = 0;
    int _minute = 0;
    int _seconds = 0;
    int _totalDay = 0;  // counted from 1 on 1970-01-01 in UTC; 0 within the first day
    int timeZone = 0;   // whole hours
    int64_t dt = 0;     // seconds since 1970 in that zone

    PROPERTY int Year();
    PROPERTY int Month();
    int Day();
    void Day(int day);
    int Hour();
    void Hour(int hour);

    /// The same zone, another time.
    void UpdateTime(int64_t seconds);
    /// Since midnight; for a duration, what is left without its whole days.
    int SecondOfDay();
    /// 1 for Monday to 7 for Sunday.
    PROPERTY int dayOfWeek();
    /// The day of month of this week's Monday; 0 or less when that was in the month before.
    PROPERTY int mondayOfWeek();
    static int GetMonthDayByYear(int year, int month);
    int GetDayByYear(int year);
    /// When today began in the server's time zone, in milliseconds of the server's clock.
    static int64_t ServerMidnight();

private:
    int DaysSinceMonday();
};
