/*
 * Answers questions about the six daily dungeons by type number. A table maps each type to its
 * three counters, and the getters read through it. The totals for today add up the types that
 * IsOpenToday lets through, so they depend on week and on the event window in ActiveXueJingModel.
 */
#include "client/model/FubenHuoDongModel.h"

#include "client/core/forms/ServerTime.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"

namespace {
using Model = FubenHuoDongModel;

struct Dungeon {
    int Model::*level;
    int Model::*times;
    int Model::*bought;
};
/// By type, from 1 on.
const Dungeon DUNGEONS[] = {
    {&Model::jinbiLevel, &Model::jinbiTimes, &Model::buyjinbiTimes},
    {&Model::expLevel, &Model::expTimes, &Model::buyexpTimes},
    {&Model::jibanLevel, &Model::jibanTimes, &Model::buyjibanTimes},
    {&Model::zuanshiLevel, &Model::zuanshiTimes, &Model::buyzuanshiTimes},
    {&Model::yaocaiLevel, &Model::yaocaiTimes, &Model::buyyaocaiTimes},
    {&Model::xuejingshiLevel, &Model::xuejingshiTimes, &Model::buyxuejingshiTimes},
};
const int TYPES = std::size(DUNGEONS);

// The counter picks the column and the type picks the row: type 2 with &Dungeon::times reads
// expTimes. A type outside 1 to 6 gives 0 instead of reading past the table.
int Of(const Model& model, int type, int Model::*Dungeon::*counter) {
    return type >= 1 && type <= TYPES ? model.*(DUNGEONS[type - 1].*counter) : 0;
}
}

int FubenHuoDongModel::GetTimeByType(int type) { return Of(*this, type, &Dungeon::times); }
int FubenHuoDongModel::GetLevelByType(int type) { return Of(*this, type, &Dungeon::level); }
int FubenHuoDongModel::GetBuyTimeByType(int type) { return Of(*this, type, &Dungeon::bought); }

bool FubenHuoDongModel::IsOpenToday(int type) {
    // With week at 4, type 3 is open because 3 + 1 is 4; the other types then depend on the event
    // window.
    if (week == 1 || week == type + 1) return true;
    Ref<ActiveXueJingModel> events = Data().activeXueJingModel;
    return ServerTime::IsBetween(events->fubenOpenStartTime, events->fubenOpenEndTime);
}

int FubenHuoDongModel::GetTodayTime() {
    int sum = 0;
    for (int type = 1; type <= TYPES; ++type)
        if (IsOpenToday(type)) sum += GetTimeByType(type);
    return sum;
}

int FubenHuoDongModel::GetTodayLevel() {
    int sum = 0;
    for (int type = 1; type <= TYPES; ++type)
        if (IsOpenToday(type)) sum += GetLevelByType(type);
    return sum;
}
