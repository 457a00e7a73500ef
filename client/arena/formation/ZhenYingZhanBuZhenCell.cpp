/*
 * Lets the camp war's teams be arranged on the sign-up day and ignores input on other days. Slots
 * and list cells both ask `IsSignUpDay` at the moment of the touch, so a change of day takes
 * effect without a redraw.
 */
#include "client/arena/formation/ZhenYingZhanBuZhenCell.h"

#include "client/arena/formation/FillCells.h"
#include "client/arena/formation/WarTeams.h"
#include "client/campwar/CampWar.h"
#include "client/model/ZhenYingData.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
bool IsSignUpDay() { return CampWar::State()->day == CampWar::SignUpDay; }
}

void ZhenYingZhanBuZhenCellIcon::OnStart() {
    WarSlotIcon::OnStart();
    // The base's `OnDestroy` removes this along with everything else in `listening`.
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &ZhenYingZhanBuZhenCellIcon::UpdateBuZhen));
}

void ZhenYingZhanBuZhenCellIcon::UpdateBuZhen(Value) { Show(); }

bool ZhenYingZhanBuZhenCellIcon::Locked() { return !IsSignUpDay(); }

void ZhenYingZhanBuZhenCell::BtnClick(Ref<Node>) {
    // A list cell has no `Locked` to hold it back, so the day is tested here.
    if (IsSignUpDay()) OfferUnlessPlaced(WarTeams::CampWar(), "diqipi0023");
}

void ZhenYingZhanBuZhenBar::OnStart() {}

void ZhenYingZhanBuZhenBar::Create(Value data) {
    SelfScrollBar::Create(data);
    FillCells(data, cell1, cell2, cell3, cell4, cell5, cell6);
}
