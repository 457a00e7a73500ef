/*
 * Takes the battle of a pending bet off the server's count: 3 with a bet gives 2, and 0 stays 0.
 */
#include "client/model/MoNiZhanModel.h"

#include "engine/reflect/Records.h"

void MoNiZhanModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    battleTime = std::max(0, yazhuTime - (yazhuCamp != 0 ? 1 : 0));
}
