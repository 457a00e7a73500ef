/*
 * Takes in the achievement list and drops the tip at each message.
 */
#include "client/model/AchievementModel.h"

#include "engine/reflect/Records.h"

void AchievementModel::Update(Ref<Json> message) {
    tip = false;
    ReadKeys(this, message);
}
