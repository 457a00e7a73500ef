/*
 * Checks the limits for young players: a closed time at night, a daily playing time that is longer
 * on holidays, and caps on spending. Each case sets the server's clock and the player's age, then
 * calls KickOut and reads which message, if any, the player was shown. No message means that the
 * player may go on.
 */
#include "client/login/FangChenMiHelper.h"

#include "client/core/forms/Tr.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "tests/client/ClientTest.h"

#include <chrono>

namespace {
class FangChenMiHelperTest : public ClientTest {
public:
    FangChenMiHelperTest() { minors = Node::Make("minors")->Add<FangChenMiHelper>(); }

    /// The server's clock, in its own zone.
    static void SetTime(int year, int month, int day, int hour, int minute, int second) {
        using namespace std::chrono;
        sys_days date = std::chrono::year(year) / month / day;
        // The zone is eight hours ahead of UTC. Hour 0 on 1 April gives -8 hours, which is 16:00
        // UTC on 31 March, so an early hour needs no special care.
        int64_t seconds = date.time_since_epoch().count() * 86400LL + (hour - 8) * 3600 + minute * 60 + second;
        Data().SetServerTime(seconds * 1000);
    }
    // Old messages are cleared first, so the text returned belongs to this call of KickOut. An
    // empty text means that nobody was sent away.
    std::string Told() {
        panels->asked.clear();
        minors->KickOut();
        return panels->asked.empty() ? "" : panels->asked.back().text;
    }
    Ref<FangChenMiHelper> minors;
};
}

TEST_F(FangChenMiHelperTest, TheNightIsForSleeping) {
    struct Moment {
        int day, hour, minute, second;
        bool night;
    };
    SetTime(2026, 3, 31, 9, 0, 0);
    minors->SetAge(17);
    // Both ends are open: 22:00:00 and 08:00:00 are still allowed, one second after the first is
    // not. Day 32 stands for 1 April, to cross midnight and the end of a month.
    for (const Moment& at : {Moment{31, 21, 59, 59, false},
                             {31, 22, 0, 0, false},
                             {31, 22, 0, 1, true},
                             {32, 0, 30, 0, true},
                             {32, 7, 59, 59, true},
                             {32, 8, 0, 0, false}}) {
        SetTime(2026, at.day > 31 ? 4 : 3, at.day > 31 ? at.day - 31 : at.day, at.hour, at.minute, at.second);
        EXPECT_EQ(Told(), at.night ? Tr("dishiwupi0207") : "") << at.day << " " << at.hour << ":" << at.minute;
    }
}

TEST_F(FangChenMiHelperTest, HolidaysAreLonger) {
    struct Day {
        int year, month, day, age;
        int64_t limit;
    };
    // Milliseconds: an hour and a half, and three hours. None marks a player without a limit, as
    // at age 18 or 0.
    constexpr int64_t Short = 5400000, Long = 10800000, None = 0;
    // 1 October counts as a holiday in 2020 but not in 2021.
    for (const Day& test : {Day{2020, 10, 1, 17, Long},
                            {2020, 10, 9, 17, Short},
                            {2020, 1, 24, 1, Long},
                            {2020, 1, 23, 1, Short},
                            {2021, 10, 1, 17, Short},
                            {2020, 10, 1, 18, None},
                            {2026, 3, 3, 0, None}}) {
        // Noon keeps the night rule out of these cases.
        SetTime(test.year, test.month, test.day, 12, 0, 0);
        minors->SetAge(test.age);
        Ref<RoleVo> role = Data().roleVo;
        // Exactly the limit is still allowed, and one millisecond more is not. Without a limit
        // even the largest number passes.
        role->onlineTime = test.limit ? test.limit : INT64_MAX;
        EXPECT_EQ(Told(), "") << test.year << "-" << test.month << "-" << test.day;
        if (!test.limit) continue;
        ++role->onlineTime;
        EXPECT_EQ(Told(), Tr("dishiwupi0208")) << test.year << "-" << test.month << "-" << test.day;
        // After being sent away the game must not connect again by itself.
        EXPECT_FALSE(game->ifLinkAgain);
        minors->realNameEnable = false;
        EXPECT_EQ(Told(), "");
        // Switched on again for the next round, which would otherwise never see a message.
        minors->realNameEnable = true;
    }
}

TEST_F(FangChenMiHelperTest, SpendingIsCapped) {
    struct Case {
        int age, once, month;
    };
    constexpr int Free = 2147483647;
    // The steps lie at 8, 16 and 18. For ages 0 and -1 the month is free, but a single payment of
    // 0 still allows nothing.
    for (const Case& test : {Case{-1, 0, Free},
                             {0, 0, Free},
                             {1, 0, 0},
                             {7, 0, 0},
                             {8, 50, 200},
                             {15, 50, 200},
                             {16, 100, 400},
                             {17, 100, 400},
                             {18, Free, Free}}) {
        EXPECT_EQ(minors->GetMaxPayOnce(test.age), test.once) << test.age;
        EXPECT_EQ(minors->GetMaxPayMonth(test.age), test.month) << test.age;
    }
}
