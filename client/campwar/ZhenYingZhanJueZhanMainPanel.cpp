/*
 * Works out when a finals match's day, betting deadline and fight begin, from the match number and
 * the start of the war.
 */
#include "client/campwar/ZhenYingZhanJueZhanMainPanel.h"

#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/prelude.h"

namespace {
constexpr int64_t Minute = 60'000, Hour = 60 * Minute, Day = 24 * Hour;

/// Its matches are played from the highest number down.
struct FinalsDay {
    int firstMatch;
    int64_t sinceStart;
};
constexpr FinalsDay days[] = {{41, 5 * Day}, {24, 6 * Day}, {5, 7 * Day}};
}

int64_t ZhenYingZhanJueZhanMainPanel::GetYaZhuTime(int rank, int type) {
    FinalsDay day = days[0];
    // The last entry that still fits wins: match 10 is within 41 and 24 but not 5, so it falls on
    // the second day.
    for (const FinalsDay& later : days)
        if (rank <= later.firstMatch) day = later;
    int64_t midnight = Data().zhenYingModel->zhenYingData->startTime + day.sinceStart;
    int64_t evening = midnight + 20 * Hour;
    switch (type) {
        case 1: return midnight;
        case 2: return evening - 30 * Minute;
        case 3: return evening;
        // Matches follow each other every five minutes: number 39 is two after 41 and starts ten
        // minutes into the evening.
        case 4: return evening + (day.firstMatch - rank) * 5 * Minute;
        default: return 0;
    }
}
