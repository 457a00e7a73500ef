/*
 * Refills the per-hero lists from one message and tells whether the day's chest waits.
 */
#include "client/model/BossMeData.h"

void BossMeData::ReadHeros(Ref<Json> message) {
    JsonReader in(message);
    in.Refill("heroIds", heroIds);
    in.Refill("damages", damages);
    in.Refill("recovers", recovers);
}

bool BossMeData::ChestDue() { return !todayReward && todayAttackTimes > 2; }
