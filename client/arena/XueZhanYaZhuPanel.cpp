/*
 * Turns a knockout round into a moment of the current week, by finding Monday's midnight and
 * adding an offset from a fixed table. Bets on a round open when the round before it is fought, so
 * neighbouring rows share a time and must change together.
 */
#include "client/arena/XueZhanYaZhuPanel.h"

#include "client/core/forms/MyDateTime.h"
#include "client/prelude.h"

namespace {
constexpr int64_t Minute = 60'000, Hour = 60 * Minute, Day = 24 * Hour;
constexpr int64_t Friday = 4 * Day, Saturday = 5 * Day, Sunday = 6 * Day;

/// Times are counted from Monday's midnight.
struct Round {
    int players;
    int64_t betsOpen, fought;
};
constexpr Round rounds[] = {{32, Friday + 15 * Hour, Friday + 21 * Hour},
                            {16, Friday + 21 * Hour, Saturday + 14 * Hour},
                            {8, Saturday + 14 * Hour, Saturday + 21 * Hour},
                            {4, Saturday + 21 * Hour, Sunday + 14 * Hour},
                            {2, Sunday + 14 * Hour, Sunday + 21 * Hour}};
}

int64_t XueZhanYaZhuPanel::getTargetTime(int index, int type) {
    int weekday = New<MyDateTime>(Data().GetServerTime() / 1000, 1)->dayOfWeek();
    // On a Wednesday, weekday 3, two days come off.
    int64_t monday = MyDateTime::ServerMidnight() - (weekday - 1) * Day;
    // For 32 players, type 2 gives Friday 20:30, half an hour before the fights.
    for (const Round& round : rounds)
        if (round.players == index)
            return monday + (type == 1 ? round.betsOpen : type == 2 ? round.fought - 30 * Minute : round.fought);
    return 0;
}
