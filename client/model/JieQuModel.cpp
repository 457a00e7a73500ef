/*
 * Builds the decoration objects of a street's home from the lists just read, so ReadKeys must come
 * first, and finds homes by plot.
 */
#include "client/model/JieQuModel.h"

#include "engine/reflect/Records.h"

void JieQuRoleVo::Update(Ref<Json> message) {
    ReadKeys(this, message);
    JiaJuVo::Fill(useJiaJuList, useJiaJus, useJiaJuX, useJiaJuY, useJiaJuR);
}

RefList<JiaJuVo> JieQuRoleVo::GetUsedJiaJuVosByType(int type) { return JiaJuVo::OfType(useJiaJuList, type); }

Ref<JieQuRoleVo> JieQuModel::GetJieQuByPos(int pos) {
    return roleVos->Find([&](const Ref<JieQuRoleVo>& home) { return home->pos == pos; });
}
