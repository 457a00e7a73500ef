/*
 * Answers what the blood war allows right now, judged by the server's time, the knockout's start
 * and battleTime. The answers are worked out anew on each call; only the weekly marks are kept, in
 * localStorage.
 */
#include "client/arena/bloodwar/BloodWar.h"

#include "client/arena/knockout/Knockout.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/XueZhanModel.h"
#include "client/prelude.h"

namespace {
constexpr int Thursday = 4;
constexpr int PauseMinutes = 10;  // before and after midnight

Ref<MyDateTime> Now() { return MyDateTime::OfServer(Data().GetServerTime()); }

/// Weeks begin on Monday, and 1970 began on a Thursday.
int64_t WeekOf(int64_t time, int zone) {
    constexpr int64_t Hour = 3'600'000, Day = 24 * Hour;
    // Day 0 was a Thursday, so (0 + 3) / 7 puts it in week 0, and day 4, the first Monday, begins
    // week 1 with (4 + 3) / 7.
    return (time + zone * Hour + 3 * Day) / (7 * Day);
}
}

std::string BloodWar::FightRefusal() {
    if (Data().GetServerTime() >= Knockout::Start()) return "diqipi0017";
    Ref<MyDateTime> now = Now();
    int minute = now->_hour * 60 + now->_minute;
    // Refuses from 23:50, minute 1430, through 0:09.
    if (minute < PauseMinutes || minute >= 24 * 60 - PauseMinutes) return "dishiwupi0119";
    return Data().xueZhanModel->battleTime <= 0 ? "diwupi0052" : "";
}

bool BloodWar::MayChangeFormation() { return Now()->dayOfWeek() < Thursday; }

bool BloodWar::FightsAreOver() { return Data().GetServerTime() > Knockout::Start(); }

bool BloodWar::FirstThisWeek(std::string word, int zone) {
    // The role's id keeps the marks of several roles on one device apart.
    std::string key = Data().roleVo->roleId + word;
    int64_t now = Data().GetServerTime(), last = 0;
    // A mark that cannot be read as a number counts as none. Asking also sets the mark, so a
    // second call in the same week gives false.
    if (Number::TryLong(localStorage::getItem(key), last) && WeekOf(last, zone) == WeekOf(now, zone)) return false;
    localStorage::setItem(key, std::to_string(now));
    return true;
}
