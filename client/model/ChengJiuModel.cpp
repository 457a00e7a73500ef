#include "client/model/ChengJiuModel.h"

#include "engine/reflect/Records.h"

void ChengJiuVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // The server counts this one to 1 when it is claimed, its row wants 2.
    if (id == 10340 && hadGetReward) num = 2;
}

Ref<ChengJiuVo> ChengJiuModel::GetActive(int id) {
    return cells->Find([&](auto& achievement) { return achievement->id == id; });
}
