#include "client/model/TanSuoModel.h"

#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/prelude.h"

namespace {
constexpr int UNLOCK_LEVELS[] = {90, 399, 730};  // a slot opens above its stage
}

bool TanSuoVo::ifOpen() { return id >= 1 && id <= 3 && Data().fubenModel->guajiLevel > UNLOCK_LEVELS[id - 1]; }

Ref<TanSuoVo> TanSuoModel::GetVo(int id) {
    return cells->Find([&](const Ref<TanSuoVo>& slot) { return slot->id == id; });
}

bool TanSuoModel::HaveHero(int index) {
    return cells->Find([&](const Ref<TanSuoVo>& slot) { return slot->heroIndexs->Contains(index); }) != nullptr;
}
