#pragma once

#include "engine/prelude.h"

class MyDateTime;
class StaticZhenYingListVo;
class ZhenYingData;

/// The state and the calendar of the camp war, and the requests that several of its screens send.
class CampWar {
public:
    static constexpr int FightingHour = 20;

    // The days, as the server counts them.
    static constexpr int SignUpDay = 1;
    static constexpr int FirstRoadDay = 2;
    static constexpr int LastRoadDay = 4;
    static constexpr int RestDay = 5;
    static constexpr int FirstFinalsDay = 6;
    static constexpr int LastFinalsDay = 8;
    static constexpr int LastDay = 9;

    static constexpr int NoCamp = -1;

    // What it takes without a rebirth. The town calls nobody near the lowest level.
    static constexpr int OpeningStage = 600;
    static constexpr int LowestLevel = 50;
    static constexpr int CallLevel = 60;

    /// The player has come far enough to enter.
    static bool IsOpen();
    static Ref<ZhenYingData> State();
    /// None for a camp that the table lacks.
    static Ref<StaticZhenYingListVo> Camp(int id);
    /// All points of the first or the second camp, those of both roads included.
    static int64_t FirstCampTotal();
    static int64_t SecondCampTotal();
    /// When that day of the war begins, on the server's clock.
    static int64_t Midnight(int day);
    /// Now, in the server's time zone.
    static Ref<MyDateTime> LocalTime();
    /// The fights of that day of the war run now.
    static bool AreFighting(int day);
    /// Sets `clock` to now and tells the evening's next fight, "20:35"; empty outside the fighting hour.
    static std::string NextFight(Ref<MyDateTime> clock);

    static void AskForState();
    static void AskForRanking();
};
