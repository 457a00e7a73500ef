/*
 * Reads the player's attack record first, then the lists told per hero.
 */
#include "client/model/BossHuoDongModel.h"

#include "engine/reflect/Records.h"

void BossHuoDongModel::UpdateMeData(Ref<Json> message) {
    ReadKeys<BossMeData>(this, message);
    ReadHeros(message);
}
