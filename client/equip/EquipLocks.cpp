#include "client/equip/EquipLocks.h"

#include "client/core/OpenRequest.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

namespace {
OpenRequest request;

int LocksOf(const Ref<EquipVo>& piece) { return piece->suo + 2 * piece->strengSuo; }
}

bool EquipLocks::TryAsk(Ref<EquipVo> piece) {
    if (IsWaiting()) return false;
    awaitedPiece = piece->index;
    locksBefore = LocksOf(piece);
    request.Open();
    return true;
}

bool EquipLocks::IsWaiting() {
    if (awaitedPiece == 0 || !request.IsOpen()) return false;
    Ref<EquipVo> piece = Data().equipModel->GetEquipByIndex(awaitedPiece);
    for (const Ref<HeroVo>& hero : *Data().heroModel->cells)
        if (!piece) piece = hero->GetEquipByIndex(awaitedPiece);
    // A piece that is nowhere is still on its way from the appraisal into the bag.
    return !piece || LocksOf(piece) == locksBefore;
}
