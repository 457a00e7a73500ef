/*
 * Boss messages set both hit point fields to the largest 64-bit number; the player's message fills
 * the base class's keys, then the second face's damage and the heroes.
 */
#include "client/model/ShuangMianBossHuoDongModel.h"

#include "engine/reflect/Records.h"

#include <limits>

void ShuangMianBossHuoDongModel::UpdateBossData(Ref<Json> message) {
    ReadKeys(this, message);
    nowHp = initHp = std::numeric_limits<int64_t>::max();
}

void ShuangMianBossHuoDongModel::UpdateMeData(Ref<Json> message) {
    ReadKeys<BossMeData>(this, message);
    JsonReader(message).Read("nowBossDamage2", nowBossDamage2);
    ReadHeros(message);
}
