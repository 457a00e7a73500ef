#include "client/model/BossMeData.h"

void BossMeData::ReadHeros(Ref<Json> message) {
    JsonReader in(message);
    in.Refill("heroIds", heroIds);
    // A message that breaks off here leaves no numbers of other heroes.
    damages->Clear();
    recovers->Clear();
    in.Refill("damages", damages);
    in.Refill("recovers", recovers);
}

bool BossMeData::ChestDue() { return !todayReward && todayAttackTimes > 2; }
