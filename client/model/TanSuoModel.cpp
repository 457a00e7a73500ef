/*
 * Tells which exploration slots are open and which heroes are away.
 */
#include "client/model/TanSuoModel.h"

#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/prelude.h"

#include <limits>

int TanSuoVo::Gate(int slot) {
    constexpr int stages[] = {90, 399, 730};
    // An unknown slot gets a stage that no level can exceed, so it stays shut.
    return slot >= 1 && slot <= std::ssize(stages) ? stages[slot - 1] : std::numeric_limits<int>::max();
}

// Slot 1 opens at stage 91, once 90 is passed.
bool TanSuoVo::ifOpen() { return Data().fubenModel->guajiLevel > Gate(id); }

Ref<TanSuoVo> TanSuoModel::GetVo(int id) {
    return cells->Find([&](const Ref<TanSuoVo>& slot) { return slot->id == id; });
}

bool TanSuoModel::HaveHero(int index) {
    return cells->Find([&](const Ref<TanSuoVo>& slot) { return slot->heroIndexs->Contains(index); }) != nullptr;
}
