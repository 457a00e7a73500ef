/*
 * Splits seconds since 1970 into date, time and week day and compares them as one line of text.
 * Further tests cover the zone taken from the server and the lengths of months and years.
 */
#include "client/core/forms/MyDateTime.h"

#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "tests/client/ClientTest.h"

namespace {
// Order: date, time, days since 1970, week day with Sunday as 7, and the day of the month on which
// this week's Monday falls. That last one may be below 1: Sunday 3 March gives 3 - 6 = -3.
std::string Written(const Ref<MyDateTime>& time) {
    std::string text;
    for (int part : {time->_year, time->_month, time->_day, time->_hour, time->_minute, time->_seconds})
        text += std::to_string(part) + " ";
    return text + std::to_string(time->_totalDay) + " " + std::to_string(time->dayOfWeek()) + " " +
           std::to_string(time->mondayOfWeek());
}
}

TEST(MyDateTimeTest, CountsInUtcBeforeThereIsAPlayer) {
    const std::pair<int64_t, const char*> cases[] = {{0, "1970 1 1 0 0 0 0 4 -2"},
                                                     {86399, "1970 1 1 23 59 59 0 4 -2"},
                                                     {1704067200, "2024 1 1 0 0 0 19724 1 1"},
                                                     {1704067199, "2023 12 31 23 59 59 19723 7 25"},
                                                     {1704585600, "2024 1 7 0 0 0 19730 7 1"},
                                                     {1709424000, "2024 3 3 0 0 0 19786 7 -3"},
                                                     {-1, "1969 12 31 23 59 59 0 3 29"}};
    // The zone asked for is 8, yet without a player the hours stay in UTC.
    for (const auto& [seconds, expected] : cases) EXPECT_EQ(Written(New<MyDateTime>(seconds, 8)), expected);
}

class ServerZoneTest : public ClientTest {};

TEST_F(ServerZoneTest, FollowsTheServersOffsetInWholeHours) {
    EXPECT_EQ(Written(New<MyDateTime>(0, 8)), "1970 1 1 8 0 0 0 4 -2");
    // Half hours are cut towards zero, so 5.5 gives 5 and -3.5 gives -3. Asking for 1 yields the
    // server's offset rather than 1, and asking for 0 stays with UTC.
    const std::pair<double, int> cases[] = {{5.5, 5}, {-3.5, -3}, {0, 0}};
    for (const auto& [hours, zone] : cases) {
        Data().roleVo->zoneTime = static_cast<int64_t>(hours * 3600000);
        EXPECT_EQ(New<MyDateTime>(0, 1)->timeZone, zone);
        EXPECT_EQ(New<MyDateTime>(0, 0)->timeZone, 0);
    }
}

TEST(MyDateTimeTest, KnowsMonthsAndYears) {
    EXPECT_EQ(MyDateTime::GetMonthDayByYear(2000, 2), 29);
    // Divisible by 100 but not by 400, so no leap year, unlike 2000.
    EXPECT_EQ(MyDateTime::GetMonthDayByYear(1900, 2), 28);
    EXPECT_EQ(MyDateTime::GetMonthDayByYear(2024, 11), 30);
    // Months outside 1 to 12 have no days rather than an error.
    EXPECT_EQ(MyDateTime::GetMonthDayByYear(2024, 13), 0);
    EXPECT_EQ(MyDateTime::GetMonthDayByYear(2024, 0), 0);
    EXPECT_EQ(New<MyDateTime>()->GetDayByYear(2100), 365);
    EXPECT_EQ(New<MyDateTime>()->GetDayByYear(2024), 366);
}
