/*
 * Works out the moments of a match from times kept in the war model: the match number picks an
 * evening, and the type picks a point before, at or after its start.
 */
#include "client/planewar/WeiMianZhanYaZhuPanel.h"

#include "client/model/WeiMianZhanModel.h"
#include "client/prelude.h"

namespace {
/// Its matches are played from the highest number down.
struct Evening {
    int firstMatch;
    int64_t WeiMianZhanModel::*start;
};
constexpr Evening evenings[] = {{32, &WeiMianZhanModel::startTime2}, {26, &WeiMianZhanModel::startTime3},
                                {20, &WeiMianZhanModel::startTime4}, {15, &WeiMianZhanModel::startTime5},
                                {10, &WeiMianZhanModel::startTime6}, {5, &WeiMianZhanModel::startTime7}};
}

int64_t WeiMianZhanYaZhuPanel::GetYaZhuTime(int rank, int type) {
    Evening evening = evenings[0];
    // The limits fall, so the last entry that still covers the number wins: 18 passes 32, 26 and
    // 20 but not 15, which gives startTime4.
    for (const Evening& later : evenings)
        if (rank <= later.firstMatch) evening = later;
    WeiMianZhanModel& war = *Data().weiMianZhanModel;
    int64_t start = war.day1Time + war.*evening.start;
    switch (type) {
        case 1: return start - war.yazhuDuration;
        case 2:
        case 3: return start;
        // Counted down from the evening's first match: 20 starts at once, 18 two durations later.
        case 4: return start + war.juezhanDuration * (evening.firstMatch - rank);
        default: return 0;
    }
}
