/*
 * Maps the types 1 to 3 of the special dungeons to their counters and adds these up over the types
 * whose gate stage is passed. The getters give 0 for other types.
 */
#include "client/model/FubenTeShuModel.h"

#include "client/prelude.h"
#include "client/stage/StageRules.h"

int FubenTeShuModel::getLevelByType(int type) {
    return type == 1 ? jgLevel : type == 2 ? wlLevel : type == 3 ? sqLevel : 0;
}

int FubenTeShuModel::getTimesByType(int type) {
    return type == 1 ? jgTimes : type == 2 ? wlTimes : type == 3 ? sqTimes : 0;
}

int FubenTeShuModel::getBuyTimesByType(int type) {
    return type == 1 ? buyjgTimes : type == 2 ? buywlTimes : type == 3 ? buysqTimes : 0;
}

// Whatever is neither 1 nor 2 gets the gate of type 3.
int FubenTeShuModel::Gate(int type) { return type == 1 ? 80 : type == 2 ? 750 : 201; }

int FubenTeShuModel::getTodayTime() {
    int sum = 0;
    // sqTimes starts at 3, so without the gate a player who has not passed stage 201 would be
    // credited with three attempts.
    for (int type = 1; type <= 3; ++type)
        if (StageRules::Passed(Gate(type))) sum += getTimesByType(type);
    return sum;
}

int FubenTeShuModel::getLevel() {
    int sum = 0;
    for (int type = 1; type <= 3; ++type)
        if (StageRules::Passed(Gate(type))) sum += getLevelByType(type);
    return sum;
}

// Both conditions must hold for the same type: an attempt in type 1 and a level in type 2 are not
// enough. The gates are not asked here.
bool FubenTeShuModel::CanSaoDang() {
    for (int type = 1; type <= 3; ++type)
        if (getTimesByType(type) >= 1 && getLevelByType(type) > 0) return true;
    return false;
}
