#pragma once

#include "engine/prelude.h"

class ZhenYingBiWuVo;

/// The 41 matches of the finals, on three evenings. The highest number of an evening fights first.
class Finals {
public:
    // The moments of a match, as `ZhenYingZhanJueZhanMainPanel::GetYaZhuTime` takes them.
    static constexpr int BetsOpen = 1;
    static constexpr int BetsClose = 2;
    static constexpr int EveningBegins = 3;
    static constexpr int Fought = 4;

    static constexpr int Matches = 41;
    static constexpr int Evenings = 3;

    /// From 1. Numbers beyond either end count to the nearest evening.
    static int EveningOf(int rank);
    static int FirstMatchOf(int evening);
    /// On the server's clock.
    static int64_t Moment(int rank, int type);
    static bool HasBet(Ref<ZhenYingBiWuVo> match);
    /// Its bets are open, and the player has placed none.
    static bool AwaitsBet(Ref<ZhenYingBiWuVo> match);
    /// None for a player who only watches.
    static Ref<ZhenYingBiWuVo> OwnMatch();
};
