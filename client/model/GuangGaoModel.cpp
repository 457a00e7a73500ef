/*
 * Keeps the video counters and works out the progress in the current round.
 */
#include "client/model/GuangGaoModel.h"

#include "engine/reflect/Records.h"

void GuangGaoModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // 320 videos with 2 rounds done leave 20.
    showNumLQ = totalSeeTimes - numCircle * 150;
}

bool GuangGaoModel::GetFiHadLingQu(int boxId) { return freeIds->Contains(boxId); }

bool GuangGaoModel::CouldGuanYing() { return seeTimes < 5; }
